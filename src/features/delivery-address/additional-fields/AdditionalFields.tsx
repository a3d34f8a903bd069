/*
 * Picks the extra address fields for the customer's market. It keeps no state: the address and the
 * callbacks pass straight through to the layout, whose fields report to the owner directly. New
 * Zealand and markets without an entry use the Australian layout, and Germany uses the Belgian
 * one.
 */
import { View } from 'react-native'
import { CountryToggle } from '#/components/market/CountryToggle'
import { suffixedId } from '#/components/testIds'
import { styles } from '../form/styles'
import { AdditionalFieldsLayoutMy } from './AdditionalFieldsLayoutMy'
import {
  AdditionalFieldsLayoutAu,
  AdditionalFieldsLayoutBe,
  AdditionalFieldsLayoutFr,
  AdditionalFieldsLayoutJp,
  AdditionalFieldsLayoutNl,
} from './additionalFieldsLayouts'
import { AdditionalFieldsLayoutSg } from './AdditionalFieldsLayoutSg'
import type { AdditionalFieldsProps } from './FieldSet'

/** Asks for what a map cannot know of an address, such as the unit and the floor. */
export function AdditionalFields({ testID, ...props }: AdditionalFieldsProps) {
  // The suffix keeps the test IDs of markets apart even where they share a layout, as AU and NZ
  // do. The other props are the same for each market.
  const propsFor = (suffix: string) => ({ ...props, testID: suffixedId(testID, suffix) })

  return (
    <View testID={testID} style={styles.fields}>
      <CountryToggle
        AU={<AdditionalFieldsLayoutAu {...propsFor('.au')} />}
        NZ={<AdditionalFieldsLayoutAu {...propsFor('.nz')} />}
        NL={<AdditionalFieldsLayoutNl {...propsFor('.nl')} />}
        FR={<AdditionalFieldsLayoutFr {...propsFor('.fr')} />}
        BE={<AdditionalFieldsLayoutBe {...propsFor('.be')} />}
        DE={<AdditionalFieldsLayoutBe {...propsFor('.de')} />}
        JP={<AdditionalFieldsLayoutJp {...propsFor('.jp')} />}
        SG={<AdditionalFieldsLayoutSg {...propsFor('.sg')} />}
        MY={<AdditionalFieldsLayoutMy {...propsFor('.my')} />}
        default={<AdditionalFieldsLayoutAu {...propsFor('.default')} />}
      />
    </View>
  )
}
