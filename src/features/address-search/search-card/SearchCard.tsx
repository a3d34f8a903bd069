import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { SearchBar } from '#/components/inputs/SearchBar'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

export type SearchCardHeading = {
  testID: string
  title: string
  /** Drawn at the right end of the title row. */
  titleButton?: ReactNode
  placeholder: string
}

type Props = SearchCardHeading &
  Pick<ComponentProps<typeof SearchBar>, 'value' | 'onChangeText' | 'onClear' | 'searchIcon'> & {
    children: ReactNode
  }

/** A titled search field over its results. It shrinks to the room it has, so that long results scroll. */
export function SearchCard({ testID, title, titleButton, children, ...field }: Props) {
  const styles = useStyles()

  return (
    <View testID={`generic-card.${testID}`} style={styles.card}>
      <View style={styles.titleRow}>
        <GenericCardTitle testID={`${testID}.title`} title={title} styles={styles.title} />
        {titleButton}
      </View>
      <SearchBar
        {...field}
        testID={`${testID}.searchBar`}
        autoCorrect={false}
        containerStyle={styles.field}
        inputStyle={styles.input}
      />
      {children}
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => ({
  card: { ...cardStyles(theme).shadowContainer, flexShrink: 1, padding: theme.spacing.large },
  titleRow: { alignItems: 'center', flexDirection: 'row', gap: theme.spacing.medium },
  title: { flex: 1 },
  field: { marginTop: theme.spacing.small, padding: 0 },
  input: { fontSize: 17 },
}))
