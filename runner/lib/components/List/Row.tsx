import { memo, useLayoutEffect, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { DrawnRow, RenderChildren } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/runnerContext';
import type { DrawnBox } from '../../../definition/drawnBox';
import type { LayoutObjectOf } from '../../../definition/object';
import { Frame } from '../../../objects/placing/Frame';
import { ActionWrapper } from '../../ActionWrapper';
import { RecordScope } from './RecordScope';

/** A row has a place where the screen lays out its objects; else the rows follow one another. */
interface Props extends DrawnRow, Partial<DrawnBox> {
  readonly pushId: string;
  readonly list: LayoutObjectOf<'list'>;
  readonly renderChildren: RenderChildren;
}

/** One record in its place; the layout hears that it is drawn. What is inside finds the record through its scope. */
export const Row = memo(function Row({ pushId, list, renderChildren, record, index, y, height }: Props) {
  const { setHeight } = useRunnerContext();
  useLayoutEffect(() => setHeight(pushId, 0), [pushId, setHeight]);

  const children = useMemo(
    () => renderChildren(list.children ?? [], { record, index }),
    [index, list, record, renderChildren],
  );

  const style =
    y === undefined
      ? { marginBottom: list.attributes.rowMargin }
      : { top: y, height, ...sidesOf(list, index) };
  return (
    <RecordScope of={list} record={record}>
      <ActionWrapper object={list} box={style} hitSlop={0}>
        {place => <Frame style={place}>{children}</Frame>}
      </ActionWrapper>
    </RecordScope>
  );
});

/** The columns of a grid stand as far apart as its rows. */
function sidesOf({ attributes }: LayoutObjectOf<'list'>, index: number): ViewStyle {
  const { listType, columnCount = 1, rowMargin = 0 } = attributes;
  const columns = listType === 'grid' ? columnCount : 1;
  const before = (index % columns) / columns;
  const after = 1 - 1 / columns - before;
  return {
    position: 'absolute',
    left: `${before * 100}%`,
    right: `${after * 100}%`,
    marginLeft: before * rowMargin,
    marginRight: after * rowMargin,
  };
}
