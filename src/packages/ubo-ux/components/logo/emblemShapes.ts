/** The emblem on a 32 by 32 grid: a slice that makes the V of the name, on a rounded plate. */
export const EMBLEM_SHAPES = {
  plate: 'M9 0h14a9 9 0 0 1 9 9v14a9 9 0 0 1-9 9H9a9 9 0 0 1-9-9V9a9 9 0 0 1 9-9z',
  crust: 'M6.9 7.6Q16 2.6 25.1 7.6a1.9 1.9 0 0 1-1.8 3.3Q16 6.9 8.7 10.9a1.9 1.9 0 0 1-1.8-3.3z',
  slice: 'M8.9 12.4Q16 8.5 23.1 12.4L16.9 27.3a1 1 0 0 1-1.8 0z',
  toppings: [
    'M11.9 14.3a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0z',
    'M17 15.8a1.4 1.4 0 1 0 2.8 0a1.4 1.4 0 1 0-2.8 0z',
    'M14.1 20.2a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0-3 0z',
  ].join(''),
}

/** The emblem as one path, for drawing it in a single colour with the even-odd fill rule. */
export const EMBLEM_PATH = Object.values(EMBLEM_SHAPES).join('')
