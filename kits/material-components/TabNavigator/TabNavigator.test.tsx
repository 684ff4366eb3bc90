import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runnerProps } from '../../examples/runnerProps';
import { TabNavigator } from './TabNavigator';

const labels = () => screen.getAllByRole('tab').map(tab => tab.props.accessibilityLabel);

test('tabs that are off leave no gap, and a press never moves the light', async () => {
  const open = jest.fn(async () => true);
  render(
    <TabNavigator
      {...runnerProps}
      tab0={{ label: 'ホーム', enabled: false }}
      tab1={{ label: 'クーポン', enabled: true, action: open }}
      tab2={{ label: 'メニュー', enabled: true }}
      tab3={{ label: 'お知らせ', enabled: false }}
      tab4={{ label: 'マイページ', enabled: true }}
      activeTab="tab0"
    />,
  );
  const tabs = screen.getAllByRole('tab');
  expect(labels()).toEqual(['ホーム', 'クーポン', 'メニュー', 'マイページ']);

  await act(async () => {
    fireEvent.press(tabs[1]!);
    fireEvent.press(tabs[1]!);
  });
  expect(open).toHaveBeenCalledTimes(2);
  expect(screen.getByRole('tab', { selected: true })).toBe(tabs[0]);
});

test('a bar that says nothing of its first tab leads home', () => {
  render(<TabNavigator {...runnerProps} />);
  expect(labels()).toEqual(['Home']);
});
