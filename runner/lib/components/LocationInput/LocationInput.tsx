/*
 * Draws a text field whose value is a place, with a list of suggestions in an overlay. What is
 * typed lives in local state and goes to the place search; the form's value changes when a choice
 * is taken or the field is emptied. The visible text is therefore either the typed text or the
 * stored place's address, and leaving the field drops the former. Focus stays in the text input
 * while the list is open, so arrow keys, Enter and Escape are handled there and only move a marked
 * index.
 */
import equal from 'fast-deep-equal';
import { useId, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import type { IconName } from '../../../../ui/icons/iconProps';
import { pressedLook } from '../../../../ui/tap/pressedLook';
import type { BaseProps } from '../../../context/baseProps';
import { Overlay } from '../../../context/overlay';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { useBoundValue } from '../../../context/useBoundValue';
import { useStoreState } from '../../../context/useStoreState';
import { isRecord } from '../../../data/pure/recordPaths';
import { getCurrentLocation } from '../../../data/store/location';
import { DEVICE_LOCATION_UNAVAILABLE } from '../../../data/store/privateTypes';
import { triggerToast } from '../../../data/store/toasts';
import type { LocationValue } from '../../../definition/record';
import { ActionWrapper } from '../../ActionWrapper';
import { FieldFrame, fieldText, inFrame } from '../../inputs/FieldFrame';
import { useInput } from '../../inputs/useInput';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { currentLocationMessages, removeMessages } from '../../../messages/otherMessages';
import { withoutOutline } from './browserProps';
import { getDefaultPlace } from './getDefaultPlace';
import { getChoiceId, Suggestions, type Choice } from './Suggestions';
import { usePlaceSearch } from './usePlaceSearch';
import { useRoomBelow } from './useRoomBelow';

/** A field for a place. While a person types, it suggests some; the first is always where the device is. */
export function LocationInput({ object, box }: BaseProps<'locationInput'>) {
  const { attributes } = object;
  const { placeholderColor = '#a9a9a9', errorColor = '#b3261e', icon } = attributes;
  const { accessibleName: name = attributes.placeholder } = attributes;
  const { getStore } = useRunnerContext();
  const { topScreen } = useScreenActivity();
  // The device's location as the store has it now; it may be missing, which `takeHere` has to
  // handle.
  const here = useStoreState(state => getCurrentLocation(state).location);
  const preset = useBoundValue(getDefaultPlace, attributes.defaultValue);
  const { value, change } = useInput(object, { preset });
  /** What is being typed; null: the field shows its place, which counts until another one is chosen. */
  const [typed, setTyped] = useState<string | null>(null);
  // Null as soon as something is typed, even though the form still holds the earlier place. That
  // is why the list can open over a stored value, and why the clear button goes while typing.
  const place = typed === null && isRecord(value) ? (value as LocationValue) : null;
  const [isFocused, setFocused] = useState(false);
  const [isClosed, setClosed] = useState(false);
  // Index into `choices`; -1 means that none is marked, so Enter keeps its usual effect.
  const [marked, setMarked] = useState(-1);
  const search = usePlaceSearch();
  const field = useRef<View>(null);
  const input = useRef<TextInput>(null);
  const listId = useId();
  const makeRoom = useRoomBelow(field);

  const text = typed ?? (place ? place.fullAddress || place.name : '');
  // A stored place keeps the list closed on focus; an empty field opens it at once, with just the
  // device's location. `isClosed` remembers Escape until the next typing or focus.
  const isOpen = isFocused && topScreen && !place && !isClosed;

  // The single way to settle on a value. The typed text has to go first of all from the state, or
  // it would keep hiding the new place. The keyboard is dismissed for a real place only: after
  // clearing, the person goes on typing.
  const take = (chosen: LocationValue | null | '') => {
    search.clear();
    setTyped(null);
    setMarked(-1);
    change(chosen);
    if (chosen) Keyboard.dismiss();
  };
  const type = (next: string) => {
    setTyped(next);
    setClosed(false);
    setMarked(-1);
    // Emptying the field is the one edit that changes the form's value directly; other texts leave
    // the stored place alone until a choice is made.
    if (next === '') {
      search.clear();
      change(null);
    } else if (place) void search.search(next);
    else search.searchSoon(next);
  };
  // Without a known location the field ends up with no place, and a toast tells why.
  const takeHere = () => {
    // A place that was found counts, whatever failed before or since.
    take(here ?? '');
    if (!here) getStore().dispatch(triggerToast(DEVICE_LOCATION_UNAVAILABLE));
  };

  // Results of an earlier search are ignored once the field is empty.
  const suggestions = text === '' ? [] : (search.found?.suggestions ?? []);
  const choices: readonly Choice[] = [
    { icon: 'near-me', text: getLocalizedText(currentLocationMessages).body, choose: takeHere },
    ...suggestions.map(suggestion => ({
      icon: 'location-on' as const,
      text: suggestion.primaryText,
      more: suggestion.secondaryText,
      // The suggestion itself is no place yet: the search has to fetch it first. If that yields
      // nothing, the typed text and the form's value stay as they are.
      choose: () => void search.choose(suggestion).then(chosen => chosen && take(chosen)),
    })),
  ];
  // Tells "searched and found nothing" from "not searched yet", where `found` is still null, and
  // from a search under way.
  const isNothing = text !== '' && !search.isLoading && search.found !== null && suggestions.length === 0;

  /** The focus stays in the field while the keyboard goes through the list. */
  const steer = (event: { readonly nativeEvent: { readonly key: string }; preventDefault(): void }) => {
    // Keys that don't concern the list return before `preventDefault`, so typing and an Enter
    // without a marked choice work as usual.
    const { key } = event.nativeEvent;
    const step = { ArrowDown: 1, ArrowUp: -1 }[key];
    if (!isOpen || !(step || key === 'Escape' || (key === 'Enter' && marked >= 0))) return;
    event.preventDefault();
    // Wraps round at both ends. With 3 choices and none marked, down gives (-1 + 1 + 3) % 3 = 0,
    // the first. Up raises -1 to 0 beforehand and gives (0 - 1 + 3) % 3 = 2, the last; without
    // that raise it would land on 1.
    if (step) setMarked((Math.max(marked, step < 0 ? 0 : -1) + step + choices.length) % choices.length);
    else if (key === 'Escape') setClosed(true);
    else if (!search.isLoading) choices[marked]?.choose();
  };

  return (
    <View ref={field} style={box}>
      <FieldFrame attributes={attributes} box={box} focused={isFocused}>
        <ActionWrapper object={object} box={inFrame}>
          <View style={styles.row}>
            {icon && (
              <View style={styles.icon}>
                <Icon
                  name={place && equal(place, here) ? 'near-me' : (icon.replaceAll('_', '-') as IconName)}
                  size={20}
                  color={place ? '#757575' : placeholderColor}
                />
              </View>
            )}
            <TextInput
              ref={input}
              role="combobox"
              aria-label={name}
              aria-expanded={isOpen}
              {...{
                'aria-controls': listId,
                'aria-autocomplete': 'list',
                'aria-activedescendant': isOpen && marked >= 0 ? getChoiceId(listId, marked) : undefined,
                'aria-invalid': attributes.invalid,
              }}
              autoFocus={attributes.autoFocus ?? false}
              autoComplete="off"
              maxLength={attributes.maxLength || undefined}
              returnKeyType="done"
              placeholder={attributes.placeholder}
              placeholderTextColor={placeholderColor}
              underlineColorAndroid="transparent"
              value={text}
              onChangeText={type}
              onKeyPress={steer}
              onFocus={() => {
                // Focusing again reopens a list that Escape had closed.
                setFocused(true);
                setClosed(false);
                makeRoom();
              }}
              onBlur={() => {
                // Losing the focus also closes the list, so a press on a choice must not take the
                // focus away before it counts.
                setFocused(false);
                // A text isn't a place yet.
                search.clear();
                // Back to null, the field shows the stored place again, or nothing if there is
                // none.
                setTyped(null);
                setMarked(-1);
              }}
              style={[fieldText(attributes), styles.text, withoutOutline]}
            />
            {search.isLoading ? (
              <View style={styles.end}>
                <ActivityIndicator color="#999999" />
              </View>
            ) : (
              place && (
                <Pressable
                  role="button"
                  aria-label={[name, getLocalizedText(removeMessages).body].filter(Boolean).join(': ')}
                  onPress={() => {
                    // `take(null)` leaves the keyboard up, and the focus returns to the field,
                    // where the list opens since no place is left.
                    take(null);
                    input.current?.focus();
                  }}
                  style={({ pressed }) => [styles.end, pressed && pressedLook]}
                >
                  <Icon name="close" size={20} color="#757575" />
                </Pressable>
              )
            )}
          </View>
        </ActionWrapper>
      </FieldFrame>
      {isOpen && (
        <Overlay>
          <Suggestions
            field={field}
            id={listId}
            choices={choices}
            marked={marked}
            isLoading={search.isLoading}
            notice={search.found?.error ?? (isNothing ? 'No Results' : undefined)}
            colors={{
              text: attributes.color ?? '#222222',
              background: attributes.backgroundColor ?? '#ffffff',
              notice: search.found?.error ? errorColor : '#757575',
            }}
          />
        </Overlay>
      )}
    </View>
  );
}

/**
 * The text gives up its own background so that the frame's shows through, and grows to fill the
 * row between the icon and the 44 wide end.
 */
const styles = StyleSheet.create({
  row: { ...inFrame, flexDirection: 'row', alignItems: 'center' },
  icon: { paddingLeft: 12 },
  text: { flex: 1, width: 'auto', height: '100%', backgroundColor: 'transparent' },
  end: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
