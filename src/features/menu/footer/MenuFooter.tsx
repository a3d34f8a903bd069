import { StyleSheet, View } from 'react-native'
import { standardBottomPanelHeight } from '#/components/screen/BottomPanel'
import { useHasOrderBar } from '#/features/offers/useHasOrderBar'
import { useAppSelector } from '#/state/hooks'
import { getMenuLegends } from '#/state/selectors/menuSelectors'
import { spacing } from '#/theme/standardTheme'
import { Disclaimers } from './Disclaimers'
import { MenuLegend } from './MenuLegend'

type Props = { allowsCheckout: boolean }

/** The end of every category list. It leaves room for the checkout bar while that shows. */
export function MenuFooter({ allowsCheckout }: Props) {
  const menuLegends = useAppSelector(getMenuLegends)
  const hasBar = useHasOrderBar() && allowsCheckout

  return (
    <View style={styles.footer}>
      <MenuLegend menuLegends={menuLegends} />
      <Disclaimers
        containerStyle={{ marginBottom: spacing.extraLarge + (hasBar ? standardBottomPanelHeight : 0) }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { gap: spacing.large, paddingHorizontal: spacing.large, paddingTop: spacing.extraLarge },
})
