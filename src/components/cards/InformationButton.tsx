import { useTranslation } from 'react-i18next'
import { Touchable } from '../buttons/Touchable'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'

export function InformationButton({ onPress, testID }: { onPress: () => void; testID?: string }) {
  const { t } = useTranslation('menu')

  return (
    // A link rather than a button: it sits inside the card's title button, and buttons cannot nest.
    <Touchable
      testID={testID}
      role="link"
      aria-label={t('More information', 'More information')}
      hitSlop={12}
      onPress={() => onPress()}
    >
      <StaticSvgIcon name="infoIcon" isUnstyled />
    </Touchable>
  )
}
