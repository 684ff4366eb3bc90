import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import type { StoredRecord } from '../../../definition/record';
import { isTappable } from '../../ActionWrapper';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { notLoadedMessages, tryAgainMessages } from '../../../messages/loadingMessages';
import { PAGE_BUTTONS_HEIGHT, PageButtons } from '../List/PageButtons';
import { usePages } from '../List/usePages';
import { EmptyState } from './EmptyState';
import { Sideways } from './Sideways';
import { TableHeader } from './TableHeader';
import { lookOf } from './tableLook';
import { TableRow } from './TableRow';

const PAGE_SIZE = 10;

/** Shows records in rows and columns, one page at a time. On a phone, further columns are a swipe away. */
export function Table({ object, component, box, bindingData }: BaseProps<'table'>) {
  const { attributes } = object;
  const records = Array.isArray(bindingData) ? (bindingData as readonly StoredRecord[]) : undefined;
  const { shown, pages } = usePages(object, component, records, attributes.pageSize || PAGE_SIZE);
  const [rowsHeight, setRowsHeight] = useState(0);
  const look = lookOf(attributes);
  const retry = pages?.retry;
  return (
    <View style={box}>
      <View
        role={isTappable(object) ? undefined : 'table'}
        aria-label={attributes.accessibleName}
        style={look.table}
      >
        <Sideways>
          <View style={look.rows}>
            <TableHeader table={object} look={look} />
            {/* The last page may be shorter: the buttons below stay where they are. */}
            <View
              style={pages && pages.count > 1 && { minHeight: rowsHeight }}
              onLayout={({ nativeEvent }) => setRowsHeight(Math.max(rowsHeight, nativeEvent.layout.height))}
            >
              {shown?.map(record => (
                <TableRow key={record.id} table={object} record={record} look={look} />
              ))}
            </View>
          </View>
        </Sideways>
        {!shown && !retry && <ActivityIndicator color="#999999" style={styles.waiting} />}
        {shown?.length === 0 && !retry && <EmptyState table={object} />}
      </View>
      {pages && (
        <View style={styles.controls}>
          <PageButtons {...pages} />
        </View>
      )}
      {retry && <NotLoaded retry={retry} />}
    </View>
  );
}

const NotLoaded = ({ retry }: { readonly retry: () => void }) => (
  <View role="alert" style={styles.notice}>
    <Text style={styles.text}>{getLocalizedText(notLoadedMessages).body}</Text>
    <Pressable role="button" onPress={retry} style={({ pressed }) => [styles.retry, pressed && pressedLook]}>
      <Text style={[styles.text, styles.link]}>{getLocalizedText(tryAgainMessages).body}</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  waiting: { paddingVertical: 40 },
  controls: { height: PAGE_BUTTONS_HEIGHT },
  notice: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: textStyles({ fontSize: 14, color: '#222222' }),
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  link: { textDecorationLine: 'underline' },
});
