import type { PropsWithChildren } from 'react'
import Svg, { Circle, Path } from 'react-native-svg'

export const GOLD = '#AD7B00'

/** A medal on two ribbons. Children draw on its face, the circle that fills the top 32 units. */
export function LoyaltyMedal({ ribbon, children }: PropsWithChildren<{ ribbon: string }>) {
  return (
    <Svg aria-hidden width={32} height={40} viewBox="0 0 32 40">
      <Path d="M7 25 3 38l6-2 4 4 3-11 3 11 4-4 6 2-4-13Z" fill={ribbon} />
      <Circle cx={16} cy={16} r={14.5} fill="#F8EEDD" stroke="#E1BB77" strokeWidth={3} />
      {children}
    </Svg>
  )
}
