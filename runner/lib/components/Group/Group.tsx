import type { ViewStyle } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { Frame } from '../../../objects/placing/Frame';
import { ActionWrapper } from '../../ActionWrapper';

type Props = BaseProps<'group' | 'wrapper' | 'column' | 'row' | 'componentInstance'>;

/** Holds its children and has no look of its own. A row puts them side by side. */
export const Group = ({ object, box, children }: Props) => (
  <ActionWrapper object={object} box={box}>
    {place => <Frame style={object.type === 'row' ? { ...place, ...sideBySide } : place}>{children}</Frame>}
  </ActionWrapper>
);

const sideBySide: ViewStyle = { flexDirection: 'row' };
