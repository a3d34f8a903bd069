import { COLORS } from '../../theme/colors'

const { brand } = COLORS.fill

/** By part of the emblem. They read on light and dark grounds alike. */
export const EMBLEM_COLOURS = { plate: brand, crust: '#FFC95C', slice: '#FFF6E0', toppings: brand }
