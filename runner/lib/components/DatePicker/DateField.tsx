import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import { formatDate } from '../../../data/bindings/formats';
import { toMoment, toStoredDateText, toStoredDayText } from '../../../data/pure/dates';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { removeMessages } from '../../../messages/otherMessages';
import type { DateFieldProps } from './dateFieldProps';

/** Shows the date; a tap opens Android's calendar, and then its clock where the time counts. */
export function DateField({ name, value, hasTime, onPick, placeholder, style, ...focus }: DateFieldProps) {
  const moment = toMoment(value);
  const isGiven = !Number.isNaN(moment);

  const open = async () => {
    focus.onFocus();
    const day = await ask('date', new Date(isGiven ? moment : Date.now()));
    const picked = day && hasTime ? await ask('time', day) : day;
    focus.onBlur();
    if (picked === null) onPick(null);
    else if (picked) onPick((hasTime ? toStoredDateText : toStoredDayText)(picked.getTime()));
  };

  const shown = isGiven ? String(formatDate(value, { type: 'absoluteDatetime' })) : placeholder;
  return (
    <Pressable role="button" aria-label={name} aria-valuetext={shown} onPress={open} style={styles.row}>
      <Text style={[style, styles.text, !isGiven && styles.placeholder]} numberOfLines={1}>
        {shown}
      </Text>
      <Icon name="event" size={24} color="#767676" />
    </Pressable>
  );
}

/** Null: the person takes the date away. Undefined: all stays as it is. */
const ask = (mode: 'date' | 'time', value: Date) =>
  new Promise<Date | null | undefined>(resolve =>
    DateTimePickerAndroid.open({
      mode,
      value,
      ...(mode === 'date' && { neutralButton: { label: getLocalizedText(removeMessages).body } }),
      onChange: ({ type }, picked) =>
        resolve(type === 'set' ? picked : type === 'neutralButtonPressed' ? null : undefined),
    }),
  );

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  text: { width: 'auto', flexShrink: 1 },
  placeholder: { color: '#767676' },
});
