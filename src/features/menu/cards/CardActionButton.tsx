/*
 * Chooses the wording, look and test id of a card's button from the upgrade style and the
 * product's surcharge, and leaves the drawing to CardButton.
 */
import { useTranslation } from 'react-i18next'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { CardButton } from './CardButton'
import { useUpgradeStyle } from './useUpgradeStyle'

type Props = { name: string; filtered: boolean; extraSurcharge?: number; onPress: () => void }

/** "Add"; in a voucher menu it can tell the products that cost extra from those that do not. */
export function CardActionButton({ name, filtered, extraSurcharge, onPress }: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const upgradeStyle = useUpgradeStyle(filtered)

  // The order of the checks matters. Style 'none' gives Add whatever the surcharge; next, a
  // surcharge of 0 or undefined gives Select. Past that the product costs extra: 'word' gives
  // Upgrade, and the remaining style shows the amount, so 2.5 becomes +$2.50.
  function describe() {
    if (upgradeStyle === 'none') return { id: 'add', look: 'add', text: t('ADD') } as const
    if (!extraSurcharge) return { id: 'select', look: 'add', text: t('Select') } as const
    if (upgradeStyle === 'word') return { id: 'upgrade', look: 'upgrade', text: t('Upgrade') } as const
    return {
      id: 'upgrade',
      look: 'surcharge',
      text: `+${getFormattedPrice(extraSurcharge, locale)}`,
    } as const
  }

  const { id, look, text } = describe()
  return <CardButton testID={`${name}-${id}-button`} look={look} text={text} about={name} onPress={onPress} />
}
