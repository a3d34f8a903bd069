/*
 * Draws the menu category icons as line art. The constants hold path data on a shared 24 by 24
 * grid, some built from circlePath, starPath or another constant. foodIcon turns one or two of
 * them into a component, and the exports at the end bind each icon name to its drawing. Nothing is
 * filled, so lines that cross or lie behind others stay visible.
 */
import Svg, { Path } from 'react-native-svg'
import { colours } from '#/theme/colours'
import { withDefaults, type Drawing } from './Drawing'
import { circlePath, ROUND_LINE, starPath } from './shapes'

// Line drawings on a 24 by 24 grid.
const PIZZA = `M3 6q9-6 18 0l-9 16zM4.6 8.8q7.4-4.8 14.8 0${circlePath(10, 10.5, 1.2)}${circlePath(13, 14.5, 1.1)}`
const FRIES = 'M5 10q7 6 14 0l-2 12H7zM7 11L6 4l2.7-.4L10 12M10.5 12.5V2h3v10.5M14 12l1.3-8.4L18 4l-1 7'
const DRINK = 'M5 7h14M6 7l1.5 15h9L18 7M12 16l1.5-13L17 2M6.7 12.5q2.6-1.5 5.3 0t5.3 0'
const CAKE = `M3 12h18v9H3zM3 16.5h18M3 12l9-6M16.5 6.5Q20 8 21 12${circlePath(14.2, 5.5, 2)}M14.5 3.5l1-1.8`
/**
 * Shared by PASTA, SALAD and SOUP, with its rim at y 13. It ends by closing the path, so what is
 * appended has to start with an absolute move.
 */
const BOWL = 'M2.5 13h19q-.5 5-5.5 7v1.5H8V20q-5-2-5.5-7z'
const PASTA = `${BOWL}M4 13a4.5 4.5 0 0 1 8-2.5M7 13a2 2 0 0 1 3.5-1M13 13V4M16 13V4M19 13V4M8 4h14`
const SALAD = `${BOWL}M5 13Q2 8 7 8q0-5 5-3.5Q14 5 14 8M12 13q0-8 9-8 0 6-3 8M14 13l4-5M10 13L9 9.5`
/**
 * Three equal wisps of steam, 5 units apart and ending at y 10, 3 above the rim.
 */
const SOUP = `${BOWL}M7 3c-2 2.5 2 4 0 7M12 3c-2 2.5 2 4 0 7M17 3c-2 2.5 2 4 0 7`
const DRUMSTICK =
  'M8 13Q8 3 15.5 2.5a6 6 0 0 1 6 6Q21 16 11 16zM9.5 14.5l-3 3a2 2 0 1 0-2.3 2.3 2 2 0 1 0 2.3-2.3M16 6q2 .3 2.3 2.3'
const BUCKET =
  'M4 11h16l-2 11H6zM4.8 15h14.4M6 11a3.5 3.5 0 1 1 6-3M11 11a4 4 0 1 1 7.5 0M17 5.5L19 3M18 2l2 2'
/**
 * The strokes of length .1 at the end appear as round dots, because ROUND_LINE gives them round
 * caps. TAG and PLATE use the same trick.
 */
const BURGER =
  'M3 10c0-8.5 18-8.5 18 0zM2.5 13.5q2.4-2 4.75 0t4.75 0 4.75 0 4.75 0M3 17h18q0 4-4 4H7q-4 0-4-4zM9 7h.1M12 6h.1M15 7h.1'
/**
 * The wavy layer is one curve followed by smooth ones that mirror the bend before, so it swings up
 * and down in turn. Four steps of 5 take it from x 2 to 22.
 */
const SANDWICH = 'M2 12L16 4l6 8zM2 12v2.5h20V12M2 17q2.5-1.6 5 0t5 0 5 0 5 0M2 19.5V21h20v-1.5'
const PIZZA_SANDWICH = `M2 14a10 10 0 0 1 20 0zM2 16.8q2.5-1.6 5 0t5 0 5 0 5 0M3 20h18${circlePath(8, 10.5, 1.1)}${circlePath(12.5, 7.5, 1.1)}${circlePath(16, 11, 1.1)}`
const CALZONE =
  'M2 18c0-16 20-16 20 0zM5 18c0-12 14-12 14 0M3.5 11.5L6 13M7.5 7.2L9 9.8M12 6v3M16.5 7.2L15 9.8M20.5 11.5L18 13M10.5 15l.5-2M13.5 15l.5-2'
const ROLL =
  'M3 12a9 9 0 1 1 9 9 7.5 7.5 0 0 1-7.5-7.5A7 7 0 0 1 12 7a5 5 0 0 1 5 5 4.5 4.5 0 0 1-5 5 3.3 3.3 0 0 1-3.3-3.5A3 3 0 0 1 12 11'
const SHAKE =
  'M6 10h12l-2.5 9h-7zM12 19v3M8.5 22h7M7 10a2.5 2.5 0 0 1 2-4 3 3 0 0 1 6 0 2.5 2.5 0 0 1 2 4M15 6l2.5-4H20'
const COOKIE = `M12 3a9 9 0 1 0 9 9q-4 0-4-4-5 0-5-5z${circlePath(8.5, 10, 0.7)}${circlePath(9.5, 16, 0.7)}${circlePath(14.5, 14.5, 0.7)}`
const CLOCHE = 'M2 19h20M3.5 16a8.5 8.5 0 0 1 17 0zM12 7.5V5M10 5h4M7 13q1-2.5 3.5-3'
/**
 * The plate spans x 7 to 18, which leaves room for the fork at 2 to 5 and the knife at 20 to 22.
 */
const PLACE_SETTING = `${circlePath(12.5, 12, 5.5)}M2 4v4a1.5 1.5 0 0 0 3 0V4M3.5 4v16M22 20V4q-2.5 3-2 8h2`
const BOXES = 'M2 16h20v5H2zM2 11h20v5H2zM2 11l4-7h12l4 7M10 13.5h4M10 18.5h4'
const LEAF = 'M5 17Q2 4 21 3q1 18-14 16M3 22Q7 13 15 9'
const BOTTLE =
  'M7 12q0-3 2-4h6q2 1 2 4v9a1 1 0 0 1-1 1H8a1 1 0 0 1-1-1zM9.5 8V6h5v2M11 6l1-4 1 4M12 13q-3.5 5 0 5t0-5z'
const TAG = `M3 3h8.5L22 13.5 13.5 22 3 11.5z${circlePath(7, 7, 1)}M10.5 15.5l5-5M10.8 10.8h.1M15.2 15.2h.1`
const PHONE = `M8 2h8a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM11 19h2${starPath(12, 10.5, 3.6, 1.7)}`
/**
 * The star sits inside the circle, and the ribbon starts at y 15.5, near the circle's lower edge
 * at 16.5.
 */
const MEDAL = `${circlePath(12, 9.5, 7)}${starPath(12, 9.7, 3.8, 1.8)}M8 15.5V22l4-2 4 2v-6.5`
const PLATE = `M8 3h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5zM7 8.5q5-3 10 0L12 18zM12 11h.1`

/**
 * In grid units, so at the default size of 28 a line is 1.5 × 28 / 24 = 1.75 wide.
 */
const LINE_WIDTH = 1.5
/**
 * Shrinks each dish of a pair to 24 × 0.58 = 13.92 units. The first sits at the upper left and the
 * second starts at 10.5 across and 10 down, so their boxes overlap a little in the middle.
 */
const PAIR_SCALE = 0.58

/** One dish, or two side by side at a smaller size. */
function foodIcon(dish: string, secondDish?: string): Drawing {
  // The fill passed by the caller colours the lines; a stroke prop has no effect. With no second
  // dish the transform is undefined and the drawing fills the grid.
  return function FoodIcon(props) {
    const { fill, width, height } = withDefaults(props, {
      fill: colours.vantarosSlate,
      width: 28,
      height: 28,
    })
    // The scale of a pair thins its lines too, so they start thicker: 1.5 × 1.3 × 0.58 gives about
    // 1.13 units, where 1.5 × 0.58 would give only 0.87.
    const line = { ...ROUND_LINE, stroke: fill, strokeWidth: secondDish ? LINE_WIDTH * 1.3 : LINE_WIDTH }
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24">
        <Path d={dish} transform={secondDish && `translate(-.7 0) scale(${PAIR_SCALE})`} {...line} />
        {secondDish && (
          <Path d={secondDish} transform={`translate(10.5 10) scale(${PAIR_SCALE})`} {...line} />
        )}
      </Svg>
    )
  }
}

/**
 * The factory runs once per icon when the module loads, which keeps each component's identity
 * stable. Calling it during a render would make a new component type each time, and React would
 * remount the icon.
 */
export const AppOnlyIcon = foodIcon(PHONE)
export const BundleIcon = foodIcon(BOXES)
export const BurgerIcon = foodIcon(BURGER)
export const CalzoneIcon = foodIcon(CALZONE)
export const ChickenIcon = foodIcon(DRUMSTICK)
export const ChickenPiecesIcon = foodIcon(BUCKET)
export const CondimentsIcon = foodIcon(BOTTLE)
export const DessertIcon = foodIcon(CAKE)
/**
 * The order of the arguments sets the places: the drink goes to the upper left, the cake to the
 * lower right.
 */
export const DrinksAndDessertsIcon = foodIcon(DRINK, CAKE)
export const DrinksIcon = foodIcon(DRINK)
export const EntreesIcon = foodIcon(CLOCHE)
export const ForOneIcon = foodIcon(PLACE_SETTING)
export const PastaIcon = foodIcon(PASTA)
export const PizzaIcon = foodIcon(PIZZA)
export const PizzaRollsIcon = foodIcon(ROLL)
export const PizzaSandwichIcon = foodIcon(PIZZA_SANDWICH)
export const PromoIcon = foodIcon(TAG)
export const SaladAndSoupIcon = foodIcon(SALAD, SOUP)
export const SaladIcon = foodIcon(SALAD)
export const SandwichIcon = foodIcon(SANDWICH)
export const SetMenuIcon = foodIcon(PIZZA, DRINK)
export const ShakeIcon = foodIcon(SHAKE)
export const SideIcon = foodIcon(FRIES)
export const SidesAndDessertsIcon = foodIcon(FRIES, CAKE)
export const SignatureIcon = foodIcon(MEDAL)
export const SnacksIcon = foodIcon(COOKIE)
export const SnacksSaladIcon = foodIcon(COOKIE, SALAD)
export const TileIcon = foodIcon(PLATE)
export const VeganIcon = foodIcon(LEAF)
