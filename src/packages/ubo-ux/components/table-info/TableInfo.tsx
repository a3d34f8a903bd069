/*
 * Stacks rows of paired texts, with a divider below the header and another above the footer.
 * `size` and `padding` go unchanged to every row, while the fill is worked out here from a row's
 * position.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Divider } from '../divider/Divider'
import { TableRow, type RowLook, type RowTexts } from './TableRow'

type Props = Pick<RowLook, 'size' | 'padding'> & {
  rows: readonly (RowTexts & Pick<RowLook, 'type'>)[]
  header?: RowTexts
  footer?: RowTexts
  fillType?: 'striped' | 'all' | 'none'
}

export function TableInfo({ rows, header, footer, fillType = 'striped', ...look }: Props) {
  const styles = useStyles()
  // Striping fills odd indexes, so of three rows only the second is filled. The footer counts as
  // the next row, here index 3, and is filled as well. The header is filled only for `all`.
  const isFilled = (index: number) => fillType === 'all' || (fillType === 'striped' && index % 2 === 1)

  return (
    <View style={styles.table}>
      {header && (
        <>
          <TableRow {...header} {...look} type="demi" filled={fillType === 'all'} />
          <Divider />
        </>
      )}
      {rows.map((row, index) => (
        <TableRow key={index} {...row} {...look} filled={isFilled(index)} />
      ))}
      {footer && (
        <>
          <Divider />
          <TableRow {...footer} {...look} type="demi" filled={isFilled(rows.length)} />
        </>
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ table: { width: '100%', gap: size[50] } }))
