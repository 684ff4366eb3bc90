import { fireEvent, screen } from '@testing-library/react-native';
import { DEBOUNCE_TIME } from '../../../data/pure/schedule';
import { restoreSlices } from '../../../data/services/savedSlices';
import { changeValue, getValue, markDraft, resetValue } from '../../../data/store/formInputs';
import type { CommonAttributes, InputAttributes } from '../../../definition/object';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { acceptText } from './acceptText';
import { Input } from './Input';

test.each([
  ['no more than fits', { maxLength: 5 }, 'abcdef', null],
  ['any length without a limit', { maxLength: 0 }, 'abcdef', 'abcdef'],
  ['a number', { inputType: 'number' }, '-12.5', '-12.5'],
  ['what can become a number', { inputType: 'number' }, '-', '-'],
  ['digits of a Japanese keyboard', { inputType: 'number' }, '１２', '12'],
  ['a price as people write it', { inputType: 'number' }, '￥1,005,500', '1005500'],
  ['a price in full width', { inputType: 'number' }, '５，５００円', '5500'],
  ['no comma that parts no thousands', { inputType: 'number' }, '5,5', null],
  ['no letters in a number', { inputType: 'number' }, '12a', null],
  ['nothing at all', { inputType: 'number' }, '', ''],
  ['a number among blanks', { inputType: 'number' }, ' 42 ', '42'],
  ['small letters', { inputType: 'lowercase' }, 'ABC', 'abc'],
  ['an address as keyboards suggest it', { inputType: 'email' }, 'ａ＠example.com ', 'a@example.com'],
] as const)('a field takes %s', (_, attributes: InputAttributes, text, taken) =>
  expect(acceptText(text, attributes)).toBe(taken),
);

type Attributes = InputAttributes & Partial<CommonAttributes>;

async function openInput(attributes: Attributes = {}, row: readonly number[] = []) {
  const input = objectOf('input', 0, 48, {
    type: 'input',
    attributes: { accessibleName: 'Name', ...attributes },
  });
  const drawn = await drawScreen(screenOf([input]), {
    classes: { input: Input },
    context: { getBindingsList: () => row },
  });
  const { store, settle } = drawn;
  const field = () => screen.getByLabelText('Name');
  return {
    ...drawn,
    type: (text: string) => settle(() => fireEvent(field(), 'change', { nativeEvent: { text } })),
    leaveField: () => settle(() => fireEvent(field(), 'blur')),
    pause: (time = DEBOUNCE_TIME + 20) => settle(() => new Promise(resolve => setTimeout(resolve, time))),
    shown: () => field().props.value as string,
    stored: (key = 'input') => getValue(store.getState(), key),
  };
}

test('typed text is stored after a pause, or at once when the field is left', async () => {
  const input = await openInput();
  await input.type('a');
  expect([input.shown(), input.stored()]).toEqual(['a', undefined]);
  await input.pause();
  expect(input.stored()).toBe('a');
  await input.type('ab');
  await input.leaveField();
  expect(input.stored()).toBe('ab');
});

test('what others store shows, unless the person is typing', async () => {
  const input = await openInput({ defaultValue: 'preset' });
  expect([input.shown(), input.stored()]).toEqual(['preset', 'preset']);
  await input.settle(() => input.store.dispatch(changeValue('input', 12)));
  expect(input.shown()).toBe('12');
  await input.type('123');
  await input.pause(DEBOUNCE_TIME / 2);
  await input.settle(() => input.store.dispatch(changeValue('input', 'late')));
  // It doesn't put off the saving: a form may be waiting for that.
  await input.pause(DEBOUNCE_TIME / 2);
  expect([input.shown(), input.stored()]).toEqual(['123', '123']);
  // The record that it was typed for exists now: the next one begins anew.
  await input.settle(() => input.store.dispatch(resetValue('input')));
  expect([input.shown(), input.stored()]).toEqual(['preset', 'preset']);
});

test('a number in full width stays as it is typed, and is read as a number', async () => {
  const input = await openInput({ inputType: 'number' });
  for (const text of ['１', '１２']) {
    await input.type(text);
    expect(input.shown()).toBe(text);
    await input.pause();
    expect(input.shown()).toBe(text);
  }
  expect(input.stored()).toBe('12');
  await input.settle(() => input.store.dispatch(changeValue('input', 120)));
  expect(input.shown()).toBe('120');
});

test('what others store is written as the field writes it', async () => {
  const input = await openInput({ inputType: 'lowercase' });
  await input.settle(() => input.store.dispatch(changeValue('input', 'ABC')));
  expect(input.shown()).toBe('abc');
  await input.pause();
  expect(input.stored()).toBe('abc');
});

test.each<[string, Attributes]>([
  ['a password', { inputType: 'password' }],
  ['a code that the staff type', { inputType: 'number', secret: true }],
])('%s never reaches the storage, nor comes back after its screen is closed', async (_, attributes) => {
  const input = await openInput(attributes);
  const { dispatch } = input.store;
  await input.settle(() => dispatch(restoreSlices()));
  await input.type('55667788');
  await input.pause();
  // As in a draft, which is kept.
  for (const key of ['input', 'other']) dispatch(markDraft(key, 'screen'));
  await input.settle(() => dispatch(changeValue('other', 'open')));
  const saved = await dispatch((_dispatch, _getState, { storage }) => storage.read('root'));
  expect(saved).toContain('open');
  expect(saved).not.toContain('55667788');

  await input.type('556677889');
  await input.unmount();
  await new Promise(resolve => setTimeout(resolve, DEBOUNCE_TIME + 20));
  expect(input.stored()).toBeUndefined();
});

test('what is typed in the row of a list stays with its record', async () => {
  const input = await openInput({}, [4]);
  await input.type('a');
  await input.pause();
  await input.unmount();
  expect(input.stored('4.input')).toBe('a');
});
