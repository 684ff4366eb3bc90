import { render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { Picture } from './Picture';

test.each([
  ['https://images/hana.jpg?orient', `&w=64&h=48&fit=crop&dpr=${PixelRatio.get()}`],
  ['https://elsewhere/hana.jpg', ''],
])('%s is asked for in the size that is drawn, if its host can do that', (uri, asked) => {
  render(<Picture source={{ uri }} style={{ width: 63.5, height: 48 }} />);
  expect(screen.root.props.source).toMatchObject({ uri: uri + asked });
});
