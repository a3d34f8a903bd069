/*
 * Renders the fallback search button or nothing, calling the button's hook even while hidden,
 * because React hooks must not be called conditionally.
 */
import { type FallbackSearchProps, useFallbackSearchComponent } from '../errors/fallbackSearch'
import { ButtonsContainer } from './ButtonsContainer'

type Props = FallbackSearchProps & { show: boolean; testID: string }

export function FallbackSearchButtonArea({ show, testID, ...search }: Props) {
  const button = useFallbackSearchComponent(search)
  return show && <ButtonsContainer leftButton={{ ...button, testID: `${testID}.fallbacksearch` }} />
}
