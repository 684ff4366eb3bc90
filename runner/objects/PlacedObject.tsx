import { useCallback, useMemo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { useRunnerContext } from '../context/RunnerContextLayer';
import { getNode } from '../data/store/pushTreeMap';
import type { StoreState } from '../data/store/state';
import type { LayoutObject } from '../definition/object';
import type { DesignNode } from '../layout/screenDesign';
import { ObjectContent, type DrawnInstance } from './ObjectContent';
import { placeStyle } from './placeStyle';
import { useScreenPlan } from './screenPlan';
import { useMeasuredHeight } from './useMeasuredHeight';

interface Props {
  readonly instance: DrawnInstance;
  /** The object keeps its room but can't be seen or touched. */
  readonly isBlank?: boolean;
}

/** Puts an object where the layout says; one that isn't part of the screen's layout stands in the flow. */
export function PlacedObject({ instance, isBlank = false }: Props) {
  const node = useScreenPlan()?.design.nodes.get(instance.object.id);
  if (node) return <PushedObject instance={instance} isBlank={isBlank} node={node} />;
  const { layout, attributes } = instance.object;
  return (
    <View style={[layout as ViewStyle, { opacity: attributes.opacity }, isBlank && styles.blank]}>
      <ObjectContent instance={instance} />
    </View>
  );
}

/** An object that others push down and pull up. */
function PushedObject({ instance, isBlank, node }: Required<Props> & { readonly node: DesignNode }) {
  const { screenKey, getLayoutGuides } = useRunnerContext();
  const place = useSelector((state: StoreState) => getNode(state, screenKey, instance.pushId));
  const reach = node.reachesUp ? getLayoutGuides().top + topBorder(instance.object) : 0;
  // The object itself isn't drawn again when it only moves.
  const content = useMemo(
    () => <ObjectContent instance={instance} node={node} reach={reach} />,
    [instance, node, reach],
  );

  const style = [styles.place, placeStyle(node, place, reach), isBlank && styles.blank];
  if (node.sizing !== 'content') return <View style={style}>{content}</View>;
  return (
    <MeasuredView pushId={instance.pushId} style={style}>
      {content}
    </MeasuredView>
  );
}

interface MeasuredViewProps {
  readonly pushId: string;
  readonly style: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

function MeasuredView({ pushId, style, children }: MeasuredViewProps) {
  const { setHeight } = useRunnerContext();
  const measured = useMeasuredHeight(
    useCallback((height: number) => setHeight(pushId, height), [pushId, setHeight]),
  );
  return (
    <View {...measured} style={style}>
      {children}
    </View>
  );
}

/** A border that would show at the window's edge goes beyond it. */
function topBorder({ type, attributes }: LayoutObject): number {
  if (type !== 'section') return 0;
  const { borderWidth = 0, borderStyle } = attributes;
  return borderStyle === 'none' ? 0 : borderWidth;
}

const styles = StyleSheet.create({
  /** Touches beside what the object draws go to what lies beneath. */
  place: { pointerEvents: 'box-none' },
  blank: { opacity: 0, pointerEvents: 'none' },
});
