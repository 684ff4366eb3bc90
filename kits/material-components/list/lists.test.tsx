import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { records } from '../../examples/records';
import { runnerProps } from '../../examples/runnerProps';
import { CardList } from '../CardList/CardList';
import { SimpleList } from '../SimpleList/SimpleList';

const rows = (count: number) =>
  records(...Array.from({ length: count }, (_, index) => ({ firstLine: { text: `Row ${index}` } })));

test('an empty list shows nothing, and parts that are off are not drawn', () => {
  const silent = { title: 'No List Items', textTitleDisplay: 'noText' } as const;
  render(<SimpleList {...runnerProps} items={records()} listEmptyState={silent} />);
  expect(screen.queryByText(/./)).toBeNull();

  const card = { title: { enabled: true, text: 'Title' }, subtitle: { enabled: false, text: 'Subtitle' } };
  render(<CardList {...runnerProps} items={records(card)} />);
  expect(screen.getByText('Title')).toBeTruthy();
  expect(screen.queryByText('Subtitle')).toBeNull();
});

test('rows far from the window are drawn when they come near', () => {
  let near = { top: 0, bottom: 600 };
  const listeners = new Set<() => void>();
  const nearWindow = {
    read: () => near,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  render(<SimpleList {...runnerProps} items={rows(500)} _nearWindow={nearWindow} />);
  expect(screen.getByText('Row 0')).toBeTruthy();
  expect(screen.queryByText('Row 400')).toBeNull();

  act(() => {
    near = { top: 25_600, bottom: 26_200 };
    listeners.forEach(tell => tell());
  });
  expect(screen.queryByText('Row 0')).toBeNull();
  expect(screen.getByText('Row 400')).toBeTruthy();
});

test('a search finds words in any case, outlasts a wait, and says when there are none', () => {
  const list = (items?: ReturnType<typeof rows>) => (
    <SimpleList {...runnerProps} {...(items && { items })} searchBar={{ enabled: true }} />
  );
  render(list(rows(3)));
  const field = () => screen.getByPlaceholderText('Search...');
  fireEvent.changeText(field(), 'ROW 2');
  expect(screen.getAllByText(/^Row/)).toHaveLength(1);

  screen.rerender(list());
  expect(screen.UNSAFE_getByType(ActivityIndicator)).toBeTruthy();
  screen.rerender(list(rows(4)));
  expect(field()).toHaveDisplayValue('ROW 2');
  expect(screen.getAllByText(/^Row/)).toHaveLength(1);
  fireEvent.changeText(field(), 'nobody');
  expect(screen.getByText('No Results')).toBeTruthy();
});
