import { StyleSheet, Text, View } from 'react-native';
import { normalizeStyles } from '../../../branding/normalizeStyles';
import { textStyles } from '../../../branding/styles';
import { useRunnerContext } from '../../../context/runnerContext';
import { useBoundValue } from '../../../context/useBoundValue';
import { toText } from '../../../data/bindings/conditions';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import type { ManifestProp } from '../../../definition/kit';
import type { LayoutObjectOf } from '../../../definition/object';

const title = {
  name: 'emptyStateTitleText',
  type: 'text',
  styles: { fontSize: 18, fontWeight: '500', fontFamily: '@heading', color: '#656565' },
} as const satisfies ManifestProp;

const body = {
  name: 'emptyStateBodyText',
  type: 'text',
  styles: { fontSize: 12, fontWeight: '300', fontFamily: '@body', color: '#757575' },
} as const satisfies ManifestProp;

/** What a table without records says. */
export const EmptyState = ({ table }: { readonly table: LayoutObjectOf<'table'> }) => (
  <View style={[styles.place, { minHeight: table.attributes.height }]}>
    <Line table={table} prop={title} />
    <Line table={table} prop={body} />
  </View>
);

interface LineProps {
  readonly table: LayoutObjectOf<'table'>;
  readonly prop: typeof title | typeof body;
}

function Line({ table: { attributes }, prop }: LineProps) {
  const { branding } = useRunnerContext().getApp();
  const text = toText(useBoundValue(evaluateBinding, attributes[prop.name]));
  if (!text) return null;
  const style = normalizeStyles(prop, attributes as unknown as Readonly<Record<string, unknown>>, branding);
  return <Text style={[textStyles({}), style, styles.text]}>{text}</Text>;
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { textAlign: 'center' },
});
