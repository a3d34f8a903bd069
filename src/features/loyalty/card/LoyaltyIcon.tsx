import { Path } from 'react-native-svg'
import { GOLD, LoyaltyMedal } from './LoyaltyMedal'

const STAR = 'M16 7.5l2.6 5.5 6 .8-4.4 4.1 1.1 5.9-5.3-2.9-5.3 2.9 1.1-5.9-4.4-4.1 6-.8Z'

function LoyaltyIcon({ ribbon }: { ribbon: string }) {
  return (
    <LoyaltyMedal ribbon={ribbon}>
      <Path d={STAR} fill={GOLD} />
    </LoyaltyMedal>
  )
}

export const LoyaltyIconDefault = () => <LoyaltyIcon ribbon="#E41837" />
export const LoyaltyIconNL = () => <LoyaltyIcon ribbon="#F07C1B" />
export const LoyaltyIconFR = () => <LoyaltyIcon ribbon="#23489B" />
export const LoyaltyIconDE = () => <LoyaltyIcon ribbon="#212121" />
