import { ScrollView, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import type { SidewaysProps } from './sidewaysProps';

/** The browser's own mark would be cut off at the table's edges, and covered by the next row. */
const focusMark = `
  .table-row > :focus-visible { outline: none; }
  .table-row > :focus-visible::after {
    content: ''; position: absolute; inset: 0; z-index: 2; border: 2px solid; pointer-events: none;
  }
`;
document.head.append(Object.assign(document.createElement('style'), { textContent: focusMark }));

/** Shows on which row the keyboard is. */
export const RowPlace = ({ children }: SidewaysProps) => <div className="table-row">{children}</div>;

/** What is wider than the window scrolls sideways. */
export const Sideways = ({ children }: SidewaysProps) => (
  <ScrollView horizontal contentContainerStyle={styles.content}>
    {children}
  </ScrollView>
);

/** Keeps its place at the left edge while the rest scrolls. */
export const Staying = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[style, staying as ViewStyle]} />
);

const staying = { position: 'sticky', left: 0, zIndex: 1 };

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
