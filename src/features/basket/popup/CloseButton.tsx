import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'

type Props = { onPress: () => void; style?: StyleProp<ViewStyle>; testID: string }

export function CloseButton({ onPress, style, testID }: Props) {
  const { t } = useTranslation('basket')

  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={t('Close')}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <StaticSvgIcon name="crossClose" />
    </Pressable>
  )
}

const styles = StyleSheet.create({ button: { height: 44, width: 44 } })
