import { memo, useState } from 'react';
import { View } from 'react-native';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { LayoutObjectOf } from '../../../definition/object';
import type { StoredRecord } from '../../../definition/record';
import { ActionWrapper, isTappable } from '../../ActionWrapper';
import { RecordScope } from '../List/RecordScope';
import { Cell } from './Cell';
import { RowPlace, Staying } from './Sideways';
import { columnStyle, type TableLook } from './tableLook';

interface Props {
  readonly table: LayoutObjectOf<'table'>;
  readonly record: StoredRecord;
  readonly look: TableLook;
}

const wide = { width: '100%' } as const;

/** One record, field by field. A tap anywhere on it runs the table's actions for this record. */
export const TableRow = memo(function TableRow({ table, record, look }: Props) {
  const { columns, freezeFirstColumn } = table.attributes;
  const [isHovered, setHovered] = useState(false);
  // A row that can be tapped is a button, and its cells are its name.
  const isButton = isTappable(table);
  return (
    <RecordScope of={table} record={record}>
      <RowPlace>
        <ActionWrapper object={asTapped(table)} box={wide} hitSlop={0}>
          <View
            role={isButton ? undefined : 'row'}
            style={look.row}
            onPointerEnter={({ nativeEvent }) => setHovered(nativeEvent.pointerType === 'mouse')}
            onPointerLeave={() => setHovered(false)}
          >
            {columns.map((column, index) => {
              const isFrozen = index === 0 && freezeFirstColumn === true;
              const Place = isFrozen ? Staying : View;
              return (
                <Place
                  key={column.binding.id}
                  role={isButton ? undefined : 'cell'}
                  style={[look.cell, columnStyle(column), isFrozen && look.frozen, isHovered && look.hovered]}
                >
                  <Cell column={column} look={look} />
                </Place>
              );
            })}
          </View>
        </ActionWrapper>
      </RowPlace>
    </RecordScope>
  );
});

/** The table's own name isn't that of its rows. */
const asTapped = onceForEach(({ actions, link, attributes }: LayoutObjectOf<'table'>) => {
  const { accessibleName: _, ...others } = attributes;
  return { actions, link: link ?? null, attributes: others };
});
