import clamp from 'lodash/clamp'
import { CARD_MAX_WIDTH } from '../../components/Card'
import type { AddressViewMode } from '../../core/address'

type Size = { width: number; height: number }

const SIDE_MARGINS = 60
const HEADER_HEIGHT = 53
const SMALL_WINDOW_AREA = 250_000

function barAllowance({ width, height }: Size): number {
  const share = width * height < SMALL_WINDOW_AREA ? 0.05 : 0.06
  return clamp(Math.floor(height * share), 30, 60)
}

/** The dialog of a wide screen fits its content, and a map has no size of its own. */
export function getWideModalSceneSize(
  viewMode: AddressViewMode,
  safeArea: Size | undefined,
  window: Size,
): Partial<Size> {
  if (viewMode === 'List') return { width: CARD_MAX_WIDTH }
  if (!safeArea) return { width: 0, height: 0 }
  return {
    width: safeArea.width - SIDE_MARGINS,
    height: safeArea.height - HEADER_HEIGHT - barAllowance(window),
  }
}
