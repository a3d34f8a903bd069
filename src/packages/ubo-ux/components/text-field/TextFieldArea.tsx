/*
 * Builds the multi-line text field on TextFieldCore, with a character counter under the input when
 * a limit is set.
 */
import { Text } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { FIELD_SIZES, type FieldSize } from '../field/fieldStyles'
import { TextFieldCore, type TextFieldCoreProps } from './TextFieldCore'

type Props = TextFieldCoreProps & {
  /** The most characters that the text may hold. */
  length?: number
}

/**
 * A length of 0 counts as no limit: maxLength becomes undefined and no counter is drawn. The
 * double negation matters, since a bare 0 would be rendered as text outside a Text element. The
 * count reads the value prop, so without a value it shows 0.
 */
export function TextFieldArea({ length, ...field }: Props) {
  const styles = useStyles(field.size ?? 'default')

  return (
    <TextFieldCore
      {...field}
      component="TextFieldArea"
      boxStyle={styles.container}
      inputProps={{ multiline: true, maxLength: length || undefined, style: styles.input }}
    >
      {!!length && <Text style={styles.countText}>{`${field.value?.length ?? 0}/${length}`}</Text>}
    </TextFieldCore>
  )
}

/**
 * The padding is on the box, so that input and counter line up; the input's own side padding is
 * therefore zero.
 */
const useStyles = createUseStyles(({ colors, size, text }, fieldSize: FieldSize) => ({
  container: {
    flexDirection: 'column',
    alignItems: 'stretch',
    height: fieldSize === 'slim' ? size.getSize(3000) : size[4000],
    padding: size[FIELD_SIZES[fieldSize].padding],
  },
  input: { width: '100%', paddingHorizontal: 0, textAlignVertical: 'top' },
  countText: {
    ...text.label.sm.book,
    marginTop: size[100],
    color: colors.content.secondary,
    textAlign: 'right',
  },
}))
