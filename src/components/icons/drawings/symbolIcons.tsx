/*
 * Turns outlines from a generated JSON file into icon components. symbol draws the bare outline in
 * one colour; symbolOnDisc puts it on a filled circle. Both return a component that merges the
 * caller's props with the colour and size bound at the export. An icon is therefore added or
 * restyled in the export list alone.
 */
import Svg, { Circle, Path } from 'react-native-svg'
import { colours } from '#/theme/colours'
import { withDefaults, type Drawing } from './Drawing'
import symbols from './symbols.generated.json'

/**
 * Colours used once or twice, such as selectedStoreText, are read from colours directly in the
 * list.
 */
const { vantarosSlate, activeColor, delivery, pickup, defaultError, white } = colours

/**
 * The outlines lie above the baseline, with y running from -960 up to 0, which is why the viewBox
 * starts at -960. A viewBox starting at 0 would show none of that area.
 */
function symbol(outline: string, colour = vantarosSlate, size = 24): Drawing {
  return function SymbolIcon(props) {
    const { fill, width, height } = withDefaults(props, { fill: colour, width: size, height: size })
    return (
      <Svg width={width} height={height} viewBox="0 -960 960 960">
        <Path d={outline} fill={fill} />
      </Svg>
    )
  }
}

/** `fill` colours the disc and `stroke` the symbol on it. */
function symbolOnDisc(outline: string, colour: string, size = 30): Drawing {
  // The viewBox is centred on the symbol's own centre, 480, -480, and the disc's radius of 750
  // fills it. The 960 unit symbol thus takes 64% of the width: 19.2 of the default 30.
  return function DiscIcon(props) {
    const { fill, stroke, width, height } = withDefaults(props, {
      fill: colour,
      stroke: white,
      width: size,
      height: size,
    })
    return (
      <Svg width={width} height={height} viewBox="-270 -1230 1500 1500">
        <Circle cx={480} cy={-480} r={750} fill={fill} />
        <Path d={outline} fill={stroke} />
      </Svg>
    )
  }
}

/**
 * Without further arguments an icon is slate and 24 in size. Both are only defaults, which the
 * props can override.
 */
export const AccountIcon = symbol(symbols.accountCircle)
export const AccountNoNeckIcon = symbol(symbols.personFill)
export const AlertErrorIcon = symbol(symbols.warningFill, defaultError, 96)
export const BackIcon = symbol(symbols.arrowBackIosNew)
/**
 * The colour is the default one, named only because the size comes after it in the argument list.
 */
export const BackspaceIcon = symbol(symbols.backspace, vantarosSlate, 30)
/**
 * Uses the same outline as MapArrowIconSolid and differs only in its default colour.
 */
export const BlueMapArrowIcon = symbol(symbols.nearMeFill, activeColor)
export const ChangeIcon = symbol(symbols.swapHoriz)
export const Clock = symbol(symbols.schedule)
export const CopyIcon = symbol(symbols.contentCopy)
export const DeliveryIcon = symbol(symbols.mopedFill, delivery, 32)
export const ErrorIcon = symbol(symbols.errorFill, defaultError, 18)
export const ExclamationIcon = symbol(symbols.priorityHigh)
/**
 * The colour goes to the disc, and the symbol stays white unless a stroke is passed. At 96 the
 * symbol is about 61 across.
 */
export const ForceUpdateIcon = symbolOnDisc(symbols.mobileArrowDown, delivery, 96)
export const GlobalIcon = symbol(symbols.language, delivery, 56)
export const InfoIcon = symbol(symbols.info, activeColor, 22)
export const InfoIconSolid = symbol(symbols.infoFill, activeColor, 22)
export const ListIcon = symbol(symbols.formatListBulleted, activeColor)
export const LockedIcon = symbol(symbols.lockFill)
export const LogoutIcon = symbol(symbols.logout)
/**
 * Takes the unfilled arrow outline on a disc, unlike the two bare icons that use nearMeFill.
 */
export const MapArrowIcon = symbolOnDisc(symbols.nearMe, activeColor)
export const MapArrowIconSolid = symbol(symbols.nearMeFill)
export const MapIcon = symbol(symbols.map, activeColor)
export const MarkerIcon = symbolOnDisc(symbols.locationOnFill, pickup, 96)
export const MenuIcon = symbol(symbols.menuBook)
export const MoreIcon = symbol(symbols.moreHoriz)
export const MyOrderIcon = symbol(symbols.receiptLong)
export const NoLocationIcon = symbol(symbols.locationOff, vantarosSlate, 30)
export const NotificationIcon = symbolOnDisc(symbols.notificationsActiveFill, delivery, 72)
export const OffersIcon = symbol(symbols.sellFill)
export const OutsideDeliveryAreaIcon = symbol(symbols.wrongLocation, vantarosSlate, 30)
export const PickUpIcon = symbol(symbols.shoppingBag, pickup, 32)
export const PinIcon = symbol(symbols.locationOnFill, pickup, 30)
export const QuestionIcon = symbol(symbols.help, activeColor)
export const RewardsNavIcon = symbol(symbols.workspacePremium)
export const SearchResultIcon = symbol(symbols.search)
export const SelectedStoreIcon = symbol(symbols.whereToVoteFill, colours.selectedStoreText)
/**
 * Shares its outline with DeliveryIcon, so a change to that entry in the JSON file shows in both.
 */
export const StoreDetailsDelivery = symbol(symbols.mopedFill, colours.storeDetailsIconColor, 30)
export const StoreDetailsPickUp = symbol(symbols.storefrontFill, pickup, 30)
export const VoucherIcon = symbol(symbols.confirmationNumber)
