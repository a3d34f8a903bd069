/*
 * Renders one text of a button in the font and colour of its variant.
 */
import { Text, type StyleProp, type TextStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { BUTTON_SIZES, buttonContentColor, type ButtonVariant } from './buttonVariants'

export type ButtonWeight = 'default' | 'strong'

type Variant = ButtonVariant & { weight?: ButtonWeight }
type Props = Variant & { label?: string; style?: StyleProp<TextStyle> }

export function ButtonLabel({ label, style, ...variant }: Props) {
  const styles = useStyles(variant)
  return (
    <Text selectable={false} style={[styles.label, style]}>
      {label}
    </Text>
  )
}

/**
 * `size` falls back to 'medium' because the font lookup needs an entry, so a button without a size
 * still gets 'md' text. Only 'strong' selects the heading font. The rest, type and disabled,
 * decides the colour.
 */
const useStyles = createUseStyles((theme, { size = 'medium', weight, ...variant }: Variant) => {
  const { text } = BUTTON_SIZES[size]
  return {
    label: {
      ...(weight === 'strong' ? theme.text.heading[text].extraBold : theme.text.label[text].demi),
      color: buttonContentColor(theme, variant),
    },
  }
})
