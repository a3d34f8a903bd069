import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

/** What all tiles share: the ring and the name take the highlight colour when selected. */
export const useTileStyles = createUseThemedStyles(({ colours }, { selected }: { selected: boolean }) => {
  const color = selected ? colours.highlightColor : colours.vantarosSlate
  return {
    ring: { alignItems: 'center', borderColor: color, justifyContent: 'center' },
    name: { color, marginTop: 3, textAlign: 'center' },
    price: { color: colours.priceAndEnergyText, textAlign: 'center' },
  }
})
