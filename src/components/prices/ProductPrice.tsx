/*
 * Draws a price as nested text, either plain or struck through. The struck-through form wraps the
 * plain one, so both get the asterisk under the same flag. Each part derives its test ID from the
 * one it is given.
 */
import { Text } from 'react-native'
import { useFeatureBool } from '#/services/flags/useFeature'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontFace } from '#/theme/typography'
import { suffixedId } from '../testIds'
import { StrikeThrough } from '../text/StrikeThrough'

type Props = { price?: string | null; testID?: string }

export function ProductPrice({
  price,
  variant = 'default',
  testID,
}: Props & { variant?: 'default' | 'promo' }) {
  const styles = useStyles()

  return (
    <Text testID={testID} style={styles[variant]}>
      <PriceValue testID={suffixedId(testID, '.value')} price={price} />
      <Asterisk testID={suffixedId(testID, '.asterisk')} />
    </Text>
  )
}

export function StrikeThroughPrice({ price, testID }: Props) {
  return (
    <StrikeThrough
      testID={suffixedId(testID, '-price')}
      text={<ProductPrice testID={suffixedId(testID, '.price')} price={price} />}
    />
  )
}

function PriceValue({ price, testID }: Props) {
  return <Text testID={testID}>{price}</Text>
}

/**
 * The asterisk depends on the flag alone and not on the price, so whoever draws a price has to
 * leave the whole element out when there is none.
 */
function Asterisk({ testID }: { testID?: string }) {
  return useFeatureBool('MenuCardAsterisk') ? <Text testID={testID}>*</Text> : null
}

/**
 * The default variant adds no style, so its text inherits the font and colour of the text around
 * it.
 */
const useStyles = createUseThemedStyles(({ colours }) => ({
  default: {},
  promo: { ...fontFace('bold'), color: colours.actionPriority },
}))
