/*
 * Draws a whole screen body as one `FlatList`, whose rows are the records of the single list among
 * the object's children. The children before that list become the header and those after it the
 * footer, so they scroll along and stay when there are no rows. Records come from the list's
 * binding and are replaced by an empty array while the list is hidden or has none. Pulling down
 * marks the screen dirty, and the spinner runs until the screen reports that it has loaded.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, RefreshControl, StyleSheet, View, type ScrollView } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { useBodyScroll } from '../../../context/bodyScroll';
import { useRunnerContext } from '../../../context/runnerContext';
import { useBoundValue } from '../../../context/useBoundValue';
import { getObjectBinding } from '../../../data/bindings/evaluate';
import type { LayoutObjectOf } from '../../../definition/object';
import type { StoredRecord } from '../../../definition/record';
import { getRowPushId } from '../../../layout/pushIds';
import { isListObject } from '../../../objects/listScreen';
import { getVisibility } from '../../../objects/visibility';
import { Row } from '../List/Row';

/** A screen that is one long list: what stands above and below the list scrolls with its rows. */
export function ListBody({ object, renderChildren }: BaseProps<'listBody'>) {
  const { children = [] } = object;
  // The object must contain a list: with -1 here, `list` would be undefined and reading its
  // `dataBinding` below would throw. The index also splits the children into header and footer.
  const place = children.findIndex(isListObject);
  const list = children[place] as LayoutObjectOf<'list'>;
  const found = useBoundValue(getObjectBinding, list);
  const isShown = useBoundValue(getVisibility, list) !== 'gone';
  const { setView, scrolling, above, below } = useBodyScroll();
  const refresh = useRefresh();

  const isBound = list.dataBinding?.bindingType === 'list';
  // `found` stays undefined until there is a value, which the footer shows as a spinner; here that
  // simply gives no rows.
  const records = isShown && isBound && Array.isArray(found) ? (found as readonly StoredRecord[]) : none;
  return (
    <FlatList
      ref={list => setView((list?.getScrollResponder() ?? null) as ScrollView | null)}
      {...scrolling}
      data={records}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item: record, index }) => (
        <Row
          pushId={getRowPushId(list.id, record.id)}
          list={list}
          renderChildren={renderChildren}
          record={record}
          index={index}
        />
      )}
      ListHeaderComponent={
        <View style={{ paddingTop: above, marginBottom: list.layout.marginTop }}>
          {renderChildren(children.slice(0, place))}
        </View>
      }
      ListFooterComponent={
        <View style={{ paddingBottom: below, paddingTop: list.layout.marginBottom }}>
          {isShown && found === undefined && <ActivityIndicator color="#999999" style={styles.waiting} />}
          {renderChildren(children.slice(place + 1))}
        </View>
      }
      refreshControl={<RefreshControl {...refresh} progressViewOffset={above} />}
    />
  );
}

/** Pulled down, the list has its screen fetch everything again. */
function useRefresh() {
  const { setDirty, whenLoaded } = useRunnerContext();
  const [refreshing, setRefreshing] = useState(false);
  // `whenLoaded` returns the function that ends the subscription, which the effect passes on as
  // its cleanup.
  useEffect(() => whenLoaded(() => setRefreshing(false)), [whenLoaded]);
  const onRefresh = () => {
    setRefreshing(true);
    setDirty();
  };
  return { refreshing, onRefresh };
}

/**
 * One shared array, so that `data` keeps its identity between renders while there are no rows.
 */
const none: readonly StoredRecord[] = [];

const styles = StyleSheet.create({ waiting: { padding: 10 } });
