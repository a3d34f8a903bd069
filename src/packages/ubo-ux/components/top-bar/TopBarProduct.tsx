import type { StyleProp, ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'
import { TopBarFrame } from './TopBarFrame'
import { TopBarTitle } from './TopBarTitle'

type Props = {
  /** Also the base of the bar's test ids. */
  trackingId: string
  productTitle?: string
  onClose?: () => void
  /** For a bar that lies over the product's picture: only the close button shows. */
  isOverlay?: boolean
  style?: StyleProp<ViewStyle>
}

export function TopBarProduct({ trackingId, productTitle, onClose, isOverlay, style }: Props) {
  const { t } = useTranslation()
  const styles = useStyles()

  return (
    <TopBarFrame role="heading" aria-label={productTitle} isOverlay={isOverlay} bandStyle={style}>
      <ButtonIcon
        trackingId={`${trackingId}.close`}
        testID={`${trackingId}.close-button`}
        type={isOverlay ? 'overlay' : 'tertiary'}
        size="small"
        icon="close"
        accessibilityLabel={t('close')}
        onPress={onClose}
      />
      {/* The row is the heading here. */}
      <TopBarTitle role={undefined} style={[styles.title, isOverlay && styles.invisible]}>
        {productTitle}
      </TopBarTitle>
    </TopBarFrame>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  title: { marginRight: size[900] },
  invisible: { color: 'transparent' },
}))
