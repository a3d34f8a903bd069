/*
 * Shows one side of a half-and-half pizza, either the chosen product or a drawing that invites a
 * choice, above an action button. Whether an item is present decides the content, the background
 * and the button's text. The card keeps no state and passes presses to its parent.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { Touchable } from '#/components/buttons/Touchable'
import { svgIcons } from '#/components/icons/svgIcons'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import type { Side } from '../routeParams'
import { HalfProduct } from './HalfProduct'

type Props = { item?: ProductMenuItemOld; side: Side; onEditPress: () => void; onActionPress: () => void }

export function HalfCard({ item, side, onEditPress, onActionPress }: Props) {
  const { t } = useTranslation('half-n-half')
  const styles = useStyles()
  const testID = `half.card-${side}`

  // In an empty card the drawing and the button do the same thing. Once filled, the product part
  // leads to editing and the button to choosing another pizza.
  return (
    <View style={[styles.card, !item && styles.empty]}>
      {item ? (
        <HalfProduct testID={`${testID}.product`} item={item} onEditPress={onEditPress} />
      ) : (
        <HalfEmptyView testID={`${testID}.empty`} side={side} onPress={onActionPress} />
      )}
      <HalfActionButton
        testID={`${testID}.action`}
        text={item ? t('Change Pizza') : t('Select Pizza')}
        onPress={onActionPress}
      />
    </View>
  )
}

/**
 * The whole drawing is the button, so its label has to say which half it selects.
 */
function HalfEmptyView({ side, onPress, testID }: { side: Side; onPress: () => void; testID: string }) {
  const { t } = useTranslation('half-n-half')
  const styles = useStyles()
  const Drawing = side === 'left' ? svgIcons.halfEmptyLeft : svgIcons.halfEmptyRight

  // The test ID wraps the one passed in: the left card gives
  // "half.empty.view-half.card-left.empty.touch".
  return (
    <Touchable
      testID={`half.empty.view-${testID}.touch`}
      role="button"
      aria-label={side === 'left' ? t('Select First Half') : t('Select Second Half')}
      onPress={() => onPress()}
      style={styles.drawing}
    >
      <Drawing />
    </Touchable>
  )
}

/**
 * This adds its own suffix, so the left card's button ends up as
 * "half.card-left.action.action-button".
 */
function HalfActionButton({ text, onPress, testID }: { text: string; onPress: () => void; testID: string }) {
  const styles = useStyles()
  return (
    <ActionButton
      testID={`${testID}.action-button`}
      text={text}
      onPress={onPress}
      containerStyle={styles.action}
    />
  )
}

/**
 * Space between the children pushes the action button to the bottom of the card, however short the
 * product above it is. In an empty card the drawing stretches to fill that space instead.
 */
const useStyles = createUseThemedStyles((theme) => ({
  card: { ...cardStyles(theme).shadowContainer, flex: 1, justifyContent: 'space-between' },
  empty: { backgroundColor: '#dddddd' },
  drawing: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  action: { margin: 10 },
}))
