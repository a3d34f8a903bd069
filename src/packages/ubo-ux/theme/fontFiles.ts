import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold'
import { BarlowCondensed_800ExtraBold } from '@expo-google-fonts/barlow-condensed/800ExtraBold'
import { Jost_400Regular } from '@expo-google-fonts/jost/400Regular'
import { Jost_500Medium } from '@expo-google-fonts/jost/500Medium'
import { FONT_FAMILY } from './fonts'

/** The faces that the host must load before it draws text, by family name. */
export const FONT_FILES = {
  [FONT_FAMILY.book]: Jost_400Regular,
  [FONT_FAMILY.demi]: Jost_500Medium,
  [FONT_FAMILY.bold]: BarlowCondensed_700Bold,
  [FONT_FAMILY.extraBold]: BarlowCondensed_800ExtraBold,
}
