import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { toText } from '../../../data/bindings/conditions';
import { isRecord } from '../../../data/pure/recordPaths';
import { isPendingUpload } from '../../../data/store/formInputs';
import { FieldFrame } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { chooseFileMessages } from '../../../messages/fileMessages';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { removeMessages } from '../../../messages/otherMessages';
import { useFileChoice } from './useFileChoice';

/** Takes a file of any kind. */
export function FileUpload({ object, box }: BaseProps<'fileUpload'>) {
  const { attributes } = object;
  const { inputId, value, change } = useInput(object);
  const choose = useFileChoice(inputId);
  const isPending = isPendingUpload(value);
  const name = isPending ? value.preview : isRecord(value) ? toText(value.filename) || toText(value.url) : '';
  const nameOf = (action: string) => [attributes.accessibleName, action].filter(Boolean).join(': ');

  const chooseFile = getLocalizedText(chooseFileMessages).body;
  const remove = getLocalizedText(removeMessages).body;
  return (
    <FieldFrame attributes={attributes} box={box} focused={false}>
      {name ? (
        <View style={styles.middle}>
          <Text
            style={[textStyles({ ...attributes, textAlignment: 'center' }), isPending && styles.faded]}
            numberOfLines={1}
          >
            {name}
          </Text>
          {isPending ? (
            <ActivityIndicator color="#999999" />
          ) : (
            <Pressable
              role="button"
              aria-label={nameOf(`${remove} ${name}`)}
              onPress={() => change(null)}
              style={({ pressed }) => [styles.remove, pressed && pressedLook]}
            >
              <Text style={styles.removeText}>{remove}</Text>
            </Pressable>
          )}
        </View>
      ) : (
        <Pressable
          role="button"
          aria-label={nameOf(chooseFile)}
          onPress={choose}
          style={({ pressed }) => [styles.middle, pressed && pressedLook]}
        >
          <Text style={textStyles({ color: '#06f', ...attributes, fontSize: 14, fontWeight: '500' })}>
            {chooseFile}
          </Text>
        </Pressable>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  faded: { opacity: 0.5 },
  // As high as a finger, though it stands close below the name.
  remove: { minHeight: 44, marginBottom: -12, paddingHorizontal: 16, justifyContent: 'center' },
  removeText: textStyles({ fontSize: 12, fontWeight: '500', color: '#6f6f6f' }),
});
