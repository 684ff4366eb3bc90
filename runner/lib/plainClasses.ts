import type { ObjectClasses } from '../context/baseProps';
import { Group } from './components/Group/Group';
import { Label } from './components/Label/Label';
import { Section } from './components/Section/Section';
import { Shape } from './components/Shape/Shape';
import { Spacer } from './components/Spacer/Spacer';

/** The objects that need neither a phone nor a kit, so that every test can draw them. */
export const plainClasses = {
  label: Label,
  section: Section,
  shape: Shape,
  line: Shape,
  ellipse: Shape,
  group: Group,
  wrapper: Group,
  column: Group,
  row: Group,
  componentInstance: Group,
  columnSpacer: Spacer,
  rowSpacer: Spacer,
} satisfies Partial<ObjectClasses>;
