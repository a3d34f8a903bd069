/*
 * Picks the title and body text for an outage from its issue type. The offline wording comes from
 * tOffline, the rest from t. The 'detour-full' type has no case of its own, so it gets the default
 * texts, as 'all' does.
 */
import type { TFunction } from 'i18next'
import type { IssueType } from './useIssueType'

export function getOopsTitle(issueType: IssueType, t: TFunction, tOffline: TFunction): string {
  switch (issueType) {
    case 'upgrade':
      return t('OopsUpdate', 'Time to\nupdate')
    case 'internet':
      // Puts each word on its own line: 'No internet' would become 'No', a line break, then
      // 'internet'.
      return tOffline('NoInternetHeadingBold').replaceAll(' ', '\n')
    case 'detour':
      return t('OopsDetour', 'System Upgrading')
    default:
      return t('SorryAboutThis')
  }
}

/**
 * 'app' has its own body here, although getOopsTitle gives it the default title.
 */
export function getOopsDescription(issueType: IssueType, t: TFunction, tOffline: TFunction): string {
  switch (issueType) {
    case 'upgrade':
      return t(
        'OopsUpdateBody',
        'We’ve rolled out a very important update.\n\nTo continue, you’ll need to install the latest version of our app.',
      )
    case 'internet':
      return tOffline('NoInternetBodyText')
    case 'detour':
      return t(
        'OopsDetourBody',
        "The Vantaro's APP is being upgraded. Please visit the official website to place an order or contact customer service for inquiries.",
      )
    case 'app':
      return t('OopsAppError')
    default:
      return t('OopsAllError')
  }
}
