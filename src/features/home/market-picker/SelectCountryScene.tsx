/*
 * Asks the customer which market to order from. A tap only marks a row in local state; Continue
 * then applies that choice to the configuration and goes back. Until a row is chosen, the button
 * is disabled. The home screen opens this one whenever it is in front and no country is set, so
 * leaving without a choice would bring it up again.
 */
import { useNavigation } from '@react-navigation/native'
import { Fragment, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { svgIcons } from '#/components/icons/svgIcons'
import { Checkbox } from '#/components/inputs/Checkbox'
import { ScreenSheet } from '#/components/screen/ScreenSheet'
import { useConfig } from '#/services/market/ConfigContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { TaiwanFlagIcon } from './TaiwanFlagIcon'

/**
 * `code` is the value handed to `changeCountry` and also the row's key and test id, so it must be
 * unique. `nameKey` gives both the visible name and the check box's label. The array order is the
 * order on screen.
 */
const MARKETS = [
  { code: 'AU', nameKey: 'Australia', Flag: svgIcons.flagAustralia },
  { code: 'SG', nameKey: 'Singapore', Flag: svgIcons.flagSingapore },
  { code: 'MY', nameKey: 'Malaysia', Flag: svgIcons.flagMalaysia },
  { code: 'TW', nameKey: 'Taiwan', Flag: TaiwanFlagIcon },
]

const FLAG_SIZE = 36

export function SelectCountryScene() {
  const { t } = useTranslation('home')
  const styles = useStyles()
  const navigation = useNavigation()
  const { changeCountry } = useConfig()
  // Undefined means that nothing is chosen yet. Choosing another row replaces the code, so at most
  // one is selected, and tapping the chosen row again does not clear it.
  const [chosen, setChosen] = useState<string>()

  function confirm() {
    if (!chosen) return
    // The market is set before going back, because home prompts again if it comes to the front
    // without one.
    changeCountry(chosen)
    navigation.goBack()
  }

  // `backHandler` returns true, React Native's sign that a back press has been handled. The row
  // and its check box set the same code, so a tap on either has the same effect. Separators start
  // at the second row, giving three lines between four markets.
  return (
    <ScreenSheet
      screenName="select-country"
      screenClass="select-country-scene"
      backHandler={() => true}
      containerStyles={styles.sheet}
    >
      <Text role="heading" style={styles.title}>
        {t('select_country_title', "Find your Vantaro's")}
      </Text>
      <svgIcons.globalIcon />
      <Text style={styles.description}>
        {t(
          'select_country_description',
          'Let us get your Pizza to you hot and fresh!\nWhere are you ordering from?',
        )}
      </Text>
      <ScrollView style={styles.fullWidth}>
        {MARKETS.map(({ code, nameKey, Flag }, position) => (
          <Fragment key={code}>
            {position > 0 && <View style={styles.separator} />}
            {/* The check box speaks for the row, so that a screen reader meets each market once. */}
            <Pressable
              testID={`select-country-${code}`}
              accessible={false}
              tabIndex={-1}
              onPress={() => setChosen(code)}
              style={[styles.row, code === chosen && styles.chosenRow]}
            >
              <Flag width={FLAG_SIZE} height={FLAG_SIZE} />
              <Text aria-hidden style={styles.name}>
                {t(nameKey)}
              </Text>
              <Checkbox
                accessibilityLabel={t(nameKey)}
                selected={code === chosen}
                onSelect={() => setChosen(code)}
              />
            </Pressable>
          </Fragment>
        ))}
      </ScrollView>
      <ActionButton
        testID="select-country-continue"
        text={t('select_country_continue', 'Continue')}
        disabled={!chosen}
        onPress={confirm}
        containerStyle={styles.fullWidth}
      />
    </ScreenSheet>
  )
}

/**
 * `fullWidth` stretches the list and the button across the sheet, whatever alignment its other
 * children get. `flex: 1` on the name takes the spare width and pushes the check box to the end of
 * the row.
 */
const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  sheet: { gap: spacing.extraLarge },
  title: { ...textStyle(fontSizes.heading, 'bold').text, textAlign: 'center' },
  description: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  fullWidth: { alignSelf: 'stretch' },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: colours.flatListItemBorderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraLarge, padding: spacing.large },
  chosenRow: { backgroundColor: colours.deemphasisedBlue },
  name: { ...textStyle(fontSizes.cardTitle, 'semibold').text, flex: 1 },
}))
