export type PictureKind = 'products' | 'ingredients' | 'pages' | 'vouchers' | 'offers' | 'banners' | 'legends'

/** Where a picture lies below the ordering site. */
export const picturePath = (kind: PictureKind, code: string) => `/images/${kind}/${code}.svg`
