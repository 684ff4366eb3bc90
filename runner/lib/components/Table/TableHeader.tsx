import { Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import type { SortSpec } from '../../../definition/binding';
import type { LayoutObjectOf, TableColumn } from '../../../definition/object';
import { Staying } from './Sideways';
import { columnStyle, type TableLook } from './tableLook';

interface Props {
  readonly table: LayoutObjectOf<'table'>;
  readonly look: TableLook;
}

/** Names the columns, and marks the one by which the records are sorted. */
export function TableHeader({ table: { attributes, dataBinding }, look }: Props) {
  const { sort } = (dataBinding?.source ?? {}) as { readonly sort?: SortSpec | null };
  return (
    <View role="row" style={look.header}>
      {attributes.columns.map((column, index) => {
        const isFrozen = index === 0 && attributes.freezeFirstColumn === true;
        const Place = isFrozen ? Staying : View;
        const direction = sort && getFieldId(column) === sort.fieldId ? (sort.direction ?? 'asc') : undefined;
        return (
          <Place
            key={column.binding.id}
            role="columnheader"
            {...(direction && { 'aria-sort': direction === 'asc' ? 'ascending' : 'descending' })}
            style={[look.headerCell, columnStyle(column), isFrozen && look.frozen]}
          >
            <Text style={look.headerText} numberOfLines={2}>
              {column.label}
            </Text>
            {direction && (
              <Icon
                name={direction === 'asc' ? 'arrow-upward' : 'arrow-downward'}
                size={16}
                color={look.headerColor}
              />
            )}
          </Place>
        );
      })}
    </View>
  );
}

/** The field of the listed record that the column shows; none for one behind a relation. */
function getFieldId({ binding: { source } }: TableColumn): string | undefined {
  return source.type === 'field' && source.source.type === 'data' ? source.fieldId : undefined;
}
