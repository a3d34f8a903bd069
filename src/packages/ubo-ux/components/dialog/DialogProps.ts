import type { StyleProp, ViewStyle } from 'react-native'
import type { DialogBodyProps } from './DialogBody'
import type { DialogHeaderProps } from './DialogHeader'
import type { DialogWindowProps } from './DialogWindow'
import type { FooterProps } from './ModalFooter'

/** What `Modal` and `Sheet` both take. */
export type DialogProps = DialogWindowProps &
  DialogHeaderProps &
  DialogBodyProps &
  FooterProps & { style?: StyleProp<ViewStyle> }
