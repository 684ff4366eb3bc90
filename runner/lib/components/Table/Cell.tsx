import { Image, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { useRunnerContext } from '../../../context/runnerContext';
import { useBoundValue } from '../../../context/useBoundValue';
import { toText } from '../../../data/bindings/conditions';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import { isRecord } from '../../../data/pure/recordPaths';
import type { TableColumn } from '../../../definition/object';
import { storedSource } from '../Image/imageSource';
import type { TableLook } from './tableLook';

interface Props {
  readonly column: TableColumn;
  readonly look: TableLook;
}

/** What the row's record holds for a column, as the type of the field asks. */
export function Cell({ column: { type, binding, label }, look }: Props) {
  const value = useBoundValue(evaluateBinding, binding);
  const runner = useRunnerContext();
  const text = (shown: unknown, lines?: number) => (
    <Text style={look.text} numberOfLines={lines}>
      {toText(shown)}
    </Text>
  );
  switch (type) {
    case 'text':
      return text(value, linesOf(binding.format?.textLength));
    case 'number':
    case 'date':
    case 'dateOnly':
      return text(value);
    case 'location':
      return text(isRecord(value) ? value.fullAddress || value.name : '', 1);
    case 'file':
      return text(isRecord(value) ? value.filename : '', 1);
    case 'image': {
      const source = storedSource(value, runner);
      return source && <Image source={source} resizeMode="cover" style={styles.picture} />;
    }
    case 'boolean':
      return (
        value === true && (
          <View role="img" aria-label={label}>
            <Icon name="check" size={24} color={look.textColor} />
          </View>
        )
      );
    case 'password':
      throw new Error(`Attempted to render table cell of unsupported type: ${type}`);
  }
}

function linesOf(length: 'singleLine' | 'multiLine' | 'noMax' = 'singleLine'): number | undefined {
  return { singleLine: 1, multiLine: 2, noMax: undefined }[length];
}

const styles = StyleSheet.create({
  picture: { width: 40, height: 40, borderRadius: 4, marginVertical: -4 },
});
