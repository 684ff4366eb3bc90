import { StyleSheet } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles, textStyles } from '../../../branding/styles';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { TableAttributes, TableColumn } from '../../../definition/object';
import type { ScalarType } from '../../../definition/schema';

/** A finger needs as much. */
const MIN_ROW_HEIGHT = 48;

const widths: { readonly [T in ScalarType]?: number } = { boolean: 72, number: 88, image: 80, date: 148 };

/** Narrower than this, a column can't be read. */
const getLeastWidth = ({ type, width }: TableColumn) => width ?? widths[type] ?? 128;

/** Where a column's cells stand: in every row at the same place. */
export const columnStyle = onceForEach((column: TableColumn) => ({
  flexBasis: getLeastWidth(column),
  flexGrow: column.width === undefined ? 1 : 0,
  flexShrink: 0,
  minWidth: 0,
}));

export type TableLook = ReturnType<typeof lookOf>;

/** How the parts of a table look: quiet lines on the table's own ground. */
export const lookOf = onceForEach((attributes: TableAttributes) => {
  const { color = '#222222', backgroundColor = '#ffffff' } = attributes;
  const { headerColor = '#616161', headerBackgroundColor = '#f5f5f5' } = attributes;
  const border = { borderColor: '#e0e0e0', borderWidth: 1, borderRadius: 8, ...attributes };
  const leastWidth = attributes.columns.reduce((width, column) => width + getLeastWidth(column), 0);
  return {
    textColor: color,
    headerColor,
    ...StyleSheet.create({
      table: {
        ...borderStyles(border),
        ...backgroundStyles({ ...attributes, backgroundColor }),
        ...shadowStyles(attributes),
        overflow: 'hidden',
      },
      // Without a width of their own the columns would be as wide as their longest text.
      rows: { flexGrow: 1, width: leastWidth },
      row: { flexDirection: 'row', minHeight: MIN_ROW_HEIGHT, borderTopWidth: 1, borderTopColor: '#e8e8e8' },
      cell: { justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 10, backgroundColor },
      frozen: { borderRightWidth: 1, borderRightColor: '#e0e0e0' },
      hovered: { backgroundColor: '#f5f5f5' },
      text: { ...textStyles({ fontSize: 14, color }), lineHeight: 20 },
      header: { flexDirection: 'row', minHeight: 40 },
      headerCell: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 4,
        paddingHorizontal: 12,
        backgroundColor: headerBackgroundColor,
      },
      headerText: {
        ...textStyles({ fontSize: 12, fontWeight: '600', color: headerColor }),
        flexShrink: 1,
      },
    }),
  };
});
