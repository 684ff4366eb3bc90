import { View, type ViewStyle } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { ActionWrapper } from '../../ActionWrapper';

type Props = BaseProps<'group' | 'wrapper' | 'column' | 'row' | 'componentInstance'>;

/** Holds its children and has no look of its own. A row puts them side by side. */
export const Group = ({ object, box, children }: Props) => (
  <ActionWrapper object={object} box={box}>
    {object.type === 'row' ? <View style={[box, sideBySide]}>{children}</View> : children}
  </ActionWrapper>
);

const sideBySide: ViewStyle = { flexDirection: 'row' };
