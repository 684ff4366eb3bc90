import { useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { LibraryComponentProps } from '../../../runner/definition/kit';
import type { GroupOf } from '../../shared/manifest';
import { EmptyState } from './EmptyState';
import type { emptyState, listHeader, searchBar } from './manifest';
import { SearchBar } from './SearchBar';

interface Props<Item> extends Pick<LibraryComponentProps, 'getFlags' | '_height' | '_pageWaits'> {
  /** Absent while they load. */
  readonly items?: readonly Item[] | undefined;
  /** What the search looks at, in a list that has one. */
  readonly textsOf?: (item: Item) => readonly (string | undefined)[];
  readonly listHeader?: GroupOf<typeof listHeader> | undefined;
  readonly searchBar?: GroupOf<typeof searchBar> | undefined;
  readonly listEmptyState?: GroupOf<typeof emptyState> | undefined;
  readonly children: (found: readonly Item[]) => ReactNode;
}

/** What all lists of records share: waiting, nothing to show, a search and a header. */
export function ListFrame<Item>({ items, textsOf = () => [], children, ...parts }: Props<Item>) {
  const [query, setQuery] = useState('');
  if (!items) {
    const isShown = parts.getFlags().hasUpdatedLoadingStates && !parts._pageWaits;
    return isShown ? (
      <View style={[styles.waiting, { height: parts._height }]}>
        <ActivityIndicator color="#999999" />
      </View>
    ) : null;
  }
  if (parts.listEmptyState && items.length === 0) return <EmptyState {...parts.listEmptyState} />;

  const words = query.toLowerCase();
  const matches = (item: Item) => textsOf(item).some(text => text?.toLowerCase().includes(words));
  const shown = query ? items.filter(matches) : items;
  const header = parts.listHeader?.enabled && parts.listHeader.header;
  return (
    <View>
      {parts.searchBar?.enabled && (
        <SearchBar
          {...parts.searchBar}
          query={query}
          onFilterElement={setQuery}
          notFound={shown.length === 0}
        />
      )}
      {header && (
        <Text numberOfLines={1} style={[styles.header, parts.listHeader?.styles?.header]}>
          {header}
        </Text>
      )}
      {children(shown)}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { justifyContent: 'center' },
  header: { paddingHorizontal: 16, paddingVertical: 8 },
});
