/*
 * Draws the picture that the input holds, or an invitation to choose one, and starts the choice on
 * a tap. The input's value in the store drives it all: usePictureChoice gets the input's id, and
 * what useInput reads is either a stored picture or a pending upload, which brings the spinner.
 * The wide form adds a second place to tap below the picture, with the same action.
 */
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/runnerContext';
import { isPendingUpload } from '../../../data/store/formInputs';
import { FieldFrame } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { changePhotoMessages, choosePhotoMessages } from '../../../messages/pictureMessages';
import { storedSource } from '../Image/imageSource';
import { usePictureChoice } from './usePictureChoice';

/** Takes a picture: a tile, or a field as wide as its form that also says in words what a tap does. */
export function ImageUpload({ object, box }: BaseProps<'imageUpload'>) {
  const { attributes } = object;
  const { inputId, value } = useInput(object);
  const choose = usePictureChoice(inputId);
  const isPending = isPendingUpload(value);
  // A pending upload is no picture itself: its preview is shown, or the previous picture as long
  // as there is no preview. With neither, the field looks empty apart from the spinner.
  const source = storedSource(isPending ? value.preview || value.previous : value, useRunnerContext());

  const isWide = attributes.imageUploadType === 'fullWidth';
  // One text serves as the visible link and as the end of the button's label, so both change
  // together once there is a picture.
  const action = getLocalizedText(source ? changePhotoMessages : choosePhotoMessages).body;
  // The colour stands before the attributes, which may replace it; size and weight stand after
  // them and are fixed.
  const link = (
    <Text style={textStyles({ color: '#06f', ...attributes, fontSize: 14, fontWeight: '500' })}>
      {action}
    </Text>
  );
  return (
    <View style={box}>
      <FieldFrame attributes={attributes} box={isWide ? wide : box} focused={false}>
        <Pressable
          role="button"
          aria-label={[attributes.accessibleName, action].filter(Boolean).join(': ')}
          aria-busy={isPending}
          onPress={choose}
          style={({ pressed }) => [
            styles.middle,
            (source !== undefined || !isWide) && styles.grey,
            pressed && pressedLook,
          ]}
        >
          {source ? (
            <Image source={source} resizeMode="contain" style={[styles.picture, isPending && styles.faded]} />
          ) : isWide ? (
            link
          ) : (
            <Icon name="image" size={36} color="#bbbbbb" />
          )}
          {isPending && <ActivityIndicator color="#999999" />}
        </Pressable>
      </FieldFrame>
      {isWide && source && (
        // The picture above says the same to assistive technology.
        <Pressable
          aria-hidden
          tabIndex={-1}
          disabled={isPending}
          onPress={choose}
          style={[styles.below, isPending && styles.hidden]}
        >
          {link}
        </Pressable>
      )}
    </View>
  );
}

/**
 * In the wide form the outer view already takes the box, so the frame only fills its width.
 */
const wide = { width: '100%' } as const;

/**
 * The picture is placed absolutely, so it takes no room and the spinner stays centred over it. The
 * link below is hidden by opacity while an upload runs: it keeps its room, and what follows
 * doesn't jump.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grey: { backgroundColor: '#f5f2ec' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  faded: { opacity: 0.5 },
  below: {
    alignSelf: 'center',
    minHeight: 44,
    marginBottom: -12,
    paddingHorizontal: 16,
    justifyContent: 'center',
  },
  hidden: { opacity: 0 },
});
