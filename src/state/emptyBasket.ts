import type { Basket } from '#/ordering/basket/basketRecords'

export const EMPTY_BASKET = { id: '', lines: [], surcharges: [], total: 0, totalDiscount: 0 } satisfies Basket
