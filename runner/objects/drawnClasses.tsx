import { View, type ViewStyle } from 'react-native';
import type { BaseProps, ObjectClasses } from '../context/baseProps';
import { ActionWrapper } from './ActionWrapper';
import { LabelObject } from './LabelObject';
import { LayoutSection } from './LayoutSection';
import { SectionObject } from './SectionObject';

const sectionOrContainer = (props: BaseProps<'section'>) =>
  props.object.attributes.purpose === 'container' ? (
    <LayoutSection {...props} />
  ) : (
    <SectionObject {...props} />
  );

/** Has no look of its own. */
const container = ({ object, box, children }: BaseProps) => (
  <ActionWrapper object={object} box={box}>
    {children}
  </ActionWrapper>
);

const sideBySide: ViewStyle = { flexDirection: 'row' };
const row = ({ children, ...props }: BaseProps<'row'>) =>
  container({ ...props, children: <View style={[props.box, sideBySide]}>{children}</View> });

const round: ViewStyle = { borderRadius: '50%' };
const ellipse = (props: BaseProps<'ellipse'>) => <SectionObject {...props} shape={round} />;

/** Takes up room and shows nothing. */
const spacer = () => null;

/** The objects that are drawn by this folder alone. */
export const drawnClasses = {
  label: LabelObject,
  section: sectionOrContainer,
  line: SectionObject,
  shape: SectionObject,
  ellipse,
  group: container,
  wrapper: container,
  column: container,
  row,
  componentInstance: container,
  rowSpacer: spacer,
  columnSpacer: spacer,
} satisfies Partial<ObjectClasses>;
