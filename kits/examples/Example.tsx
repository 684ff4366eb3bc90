/*
 * Looks a component up in the registry by the library and name of its declaration, and draws it
 * under a small caption. Its props are laid over one another: the fixed runner props, then the
 * member's, then the sizes, and last the example's own, so that later ones win. Before that,
 * addTextStyles reads the manifest to learn which props have text styles and adds these to copies,
 * so the example data stay as they were written.
 */
import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { defaultBranding } from '../../runner/branding/defaultBranding';
import { normalizeStyles } from '../../runner/branding/normalizeStyles';
import type { LibraryComponentProps, ManifestProp } from '../../runner/definition/kit';
import { libraries } from '../registry';
import type { Declaration, OwnPropsOf } from '../shared/manifest';
import { manifestOf } from '../shared/manifestOf';
import { runnerProps, usePhoneWidth } from './runnerProps';

interface Props<D extends Declaration> {
  readonly of: D;
  /** What is special here. */
  readonly title: string;
  /**
   * Absent: the component is told the phone's width, while the box around it gets no width of its
   * own.
   */
  readonly width?: number;
  /**
   * Always handed on as _height, with 0 when absent. The box itself takes it only if the
   * declaration has resizeY or the example is cut; otherwise the content decides.
   */
  readonly height?: number;
  /** Shows only what lies within the frame. */
  readonly isCut?: boolean;
  readonly props: OwnPropsOf<D>;
  /** What the runner hands it of the member who is signed in. */
  readonly member?: Pick<LibraryComponentProps, 'authToken' | '_getUserValue' | '_setUserValue'>;
}

type Values = Readonly<Record<string, unknown>>;
type Components = Readonly<Record<string, Readonly<Record<string, ComponentType<LibraryComponentProps>>>>>;

/** A kit component as a screen shows it, without a runner. */
export function Example<D extends Declaration>({ of, title, width, height, isCut, props, member }: Props<D>) {
  // The cast lets plain strings index the registry. With `?.` an unknown library ends in the error
  // below, just as an unknown name does.
  const Component = (libraries as unknown as Components)[of.library]?.[of.name];
  if (!Component) throw new Error(`${of.name} isn't in the registry.`);
  const phoneWidth = usePhoneWidth();
  return (
    <View style={styles.example}>
      <Text style={styles.title}>
        {of.name}: {title}
      </Text>
      <View style={[{ width, height: of.resizeY || isCut ? height : undefined }, isCut && styles.cut]}>
        <Component
          {...runnerProps}
          {...member}
          _width={width ?? phoneWidth}
          _screenWidth={phoneWidth}
          _height={height ?? 0}
          {...addTextStyles(of, props)}
        />
      </View>
    </View>
  );
}

/** Text styles stand beside the texts that they are for. */
function addTextStyles(declaration: Declaration, given: Values): Values {
  const { props, childComponents = [] } = manifestOf(declaration);
  // Gathers the styles of one level under a single `styles` key, by prop name: a styled prop
  // `title` gives { ...values, styles: { title: … } }. This replaces a `styles` already there, but
  // normalizeStyles still gets the values that hold the old one.
  const add = (values: Values, styled: readonly ManifestProp[]): Values => {
    const textStyles = styled.flatMap(prop =>
      prop.styles ? [[prop.name, normalizeStyles(prop, values, defaultBranding)]] : [],
    );
    return textStyles.length ? { ...values, styles: Object.fromEntries(textStyles) } : values;
  };
  // Groups without a reference belong to the component itself, those with one to the items of the
  // list prop of that name. A group that the values leave out stays out.
  const addToGroups = (values: Values, reference: string | undefined): Values => {
    const groups = childComponents.filter(group => group.reference === reference && values[group.name]);
    return {
      ...values,
      ...Object.fromEntries(
        groups.map(({ name, props: styled }) => [name, add(values[name] as Values, styled)]),
      ),
    };
  };
  const lists = props.filter(({ type, name }) => type === 'list' && given[name]);
  // The lists come last, so that their finished items replace the raw ones copied by add().
  return {
    ...addToGroups(add(given, props), undefined),
    ...Object.fromEntries(
      lists.map(({ name }) => [name, (given[name] as Values[]).map(item => addToGroups(item, name))]),
    ),
  };
}

const styles = StyleSheet.create({
  example: { gap: 8 },
  cut: { overflow: 'hidden' },
  title: { paddingHorizontal: 16, fontSize: 11, color: '#9a9a9a' },
});
