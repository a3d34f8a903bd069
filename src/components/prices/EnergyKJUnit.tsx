/*
 * Shows a product's energy, with an optional divider in front, as nested texts that flow on within
 * the paragraph around them. The divider lives here so that it disappears together with the
 * energy.
 */
import { useTranslation } from 'react-i18next'
import { Text } from 'react-native'
import { useFeatureBool } from '#/services/flags/useFeature'
import { suffixedId } from '../testIds'

type Props = { kj?: number | null; divider?: string; showEnergyUnitDivider?: boolean; testID?: string }

export function EnergyKJUnit({ kj, divider, showEnergyUnitDivider = true, testID }: Props) {
  const { t } = useTranslation('menu')
  const showsEnergy = useFeatureBool('ProductKJ')
  // A value of 0 counts as unknown, like null. The hooks stay above this return because they must
  // run in every render.
  if (!kj || !showsEnergy) return null

  return (
    <Text>
      {showEnergyUnitDivider && (
        <EnergyKJUnitDivider testID={suffixedId(testID, '.divider')} divider={divider} />
      )}
      <Text testID={testID}>{`${kj}${t('energyKJ-unit', 'kJ')}^`}</Text>
    </Text>
  )
}

function EnergyKJUnitDivider({ divider = '', testID }: Pick<Props, 'divider' | 'testID'>) {
  return <Text testID={testID}>{divider}</Text>
}
