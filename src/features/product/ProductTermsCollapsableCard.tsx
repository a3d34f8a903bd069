/*
 * Shows the terms and conditions from the menu translations in a card that starts collapsed, so
 * the text takes up little room on the product screen until the customer opens it.
 */
import { useTranslation } from 'react-i18next'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale } from '#/theme/typography'

export function ProductTermsCollapsableCard({ testID }: { testID: string }) {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  return (
    <CollapsableTitledCard testID={testID} primaryTitle={t('TermsAndConditionsTitle')} startCollapsed>
      <StandardText text={t('TermsAndConditionsBody')} fontSize={fontSizeScale.m} style={styles.body} />
    </CollapsableTitledCard>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  body: { color: colours.darkGrey, margin: spacing.medium },
}))
