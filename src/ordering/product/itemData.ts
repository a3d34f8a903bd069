/** One choice on a picker card. */
export type PickerElement = {
  code: string
  name: string
  /** Sizes only: the place by price, from 0. */
  index?: number
  /** For a size, the difference from the default size; for a crust, its own price. */
  price?: number
  imageUri?: string
  color?: string
}

/** What a picker card shows; without elements it hides. */
export type ItemData = { elements: PickerElement[]; selected?: PickerElement; defaultItem?: PickerElement }

export const emptyItemData = (): ItemData => ({ elements: [] })
