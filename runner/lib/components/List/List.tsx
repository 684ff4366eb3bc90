import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/runnerContext';
import type { StoredRecord } from '../../../definition/record';
import { getRowPushId } from '../../../layout/pushIds';
import { WaitingSign } from '../../WaitingSign';
import { usePlacedRows } from './usePlacedRows';
import { PAGE_BUTTONS_HEIGHT, PageButtons } from './PageButtons';
import { Row } from './Row';
import { usePages } from './usePages';

const none: readonly StoredRecord[] = [];

/** Shows the same objects for every record. Only the rows near the window are drawn. */
export function List(props: BaseProps<'list'>) {
  const { object, component, pushId, box, bindingData } = props;
  const isBound = object.dataBinding?.bindingType === 'list';
  const records = Array.isArray(bindingData) ? (bindingData as readonly StoredRecord[]) : undefined;
  const { shown, pages } = usePages(object, component, isBound ? records : none);
  const hasPageButtons = pages !== null && pages.count > 1;

  const { setHeight, setListItems } = useRunnerContext();
  useLayoutEffect(() => {
    const ids = shown?.map(({ id }) => id);
    setListItems(pushId, ids);
  }, [pushId, setListItems, shown]);
  useLayoutEffect(
    () => setHeight(pushId, hasPageButtons ? PAGE_BUTTONS_HEIGHT : 0),
    [hasPageButtons, pushId, setHeight],
  );

  const placed = usePlacedRows(pushId, shown ?? none);
  if (!shown) {
    return (
      <View style={styles.waiting}>
        <WaitingSign />
      </View>
    );
  }
  const rows = props.isResponsiveComponent ? placed : shown.map((record, index) => ({ record, index }));
  return (
    <View style={box} pointerEvents="box-none">
      {rows.map(row => (
        <Row
          key={row.record.id}
          pushId={getRowPushId(pushId, row.record.id)}
          list={object}
          renderChildren={props.renderChildren}
          {...row}
        />
      ))}
      {hasPageButtons && <PageButtons {...pages} total={pages.count} />}
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { height: 40 } });
