/*
 * Builds the single-line text field on top of TextFieldCore, which handles focus, reporting and
 * the frame. This layer adds the props that only a single line needs, gathered into inputProps,
 * and an optional clear button passed as the child drawn after the input.
 */
import type { TextInputProps } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'
import { FIELD_SIZES, type FieldSize } from '../field/fieldStyles'
import { TextFieldCore, type TextFieldCoreProps } from './TextFieldCore'

type Props = TextFieldCoreProps &
  Pick<TextInputProps, 'secureTextEntry' | 'textContentType' | 'keyboardType' | 'inputMode'> & {
    mask?: string
    /**
     * The button appears only when this is given. Pressing it changes no text here, so the caller
     * has to empty the value itself.
     */
    onClear?: () => void
  }

export function TextField({
  mask,
  onClear,
  secureTextEntry,
  textContentType,
  keyboardType,
  inputMode,
  ...field
}: Props) {
  const { t } = useTranslation()
  // The size may be absent, and the style factory needs a real key to look up FIELD_SIZES.
  const styles = useStyles(field.size ?? 'default')

  return (
    <TextFieldCore
      {...field}
      component="TextField"
      boxStyle={styles.container}
      inputProps={{ mask, secureTextEntry, textContentType, keyboardType, inputMode, style: styles.input }}
    >
      {onClear && (
        <ButtonIcon
          trackingId={`${field.trackingId}.clear`}
          type="tertiary"
          size="small"
          icon="cancel"
          accessibilityLabel={t('clear')}
          disabled={field.disabled}
          onPress={onClear}
          style={styles.clearBtn}
        />
      )}
    </TextFieldCore>
  )
}

/**
 * The box fixes the height and the input fills it; the side padding sits on the input, so the text
 * is inset while the input still spans the box.
 */
const useStyles = createUseStyles(({ size }, fieldSize: FieldSize) => ({
  container: { height: size[FIELD_SIZES[fieldSize].height] },
  input: { height: '100%', paddingHorizontal: size[FIELD_SIZES[fieldSize].padding] },
  clearBtn: { marginRight: size[400] },
}))
