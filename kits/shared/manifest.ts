import type { IconName } from '../../ui/icons/iconProps';
import type {
  KitAction,
  LibraryComponentManifest,
  LibraryComponentProps,
  ManifestChildComponent,
  ManifestProp,
  PropType,
  ResolvedImage,
  ResolvedListItem,
  ResolvedTextStyle,
} from '../../runner/definition/kit';

/*
 * A kit component declares its props once, in the `manifest.ts` beside it:
 *
 *   export const Button = component(library, 'Button', { text: text(), action: action() });
 *
 * From this follow what the runner knows of it (`manifestOf`), the props that the component receives
 * (`PropsOf<typeof Button>`) and what a screen may give it (the builders in `authoring`).
 */

export type PropStyle = NonNullable<ManifestProp['styles']>;

export interface Prop<T extends PropType = PropType> {
  readonly type: T;
  /** How the text looks where the screen says nothing else. */
  readonly styles?: PropStyle;
}

/** A text with a fixed set of values. */
export interface ChoiceProp<Value extends string = string> extends Prop<'text'> {
  readonly options: readonly Value[];
}

/** Props that belong together: a child component of the manifest. */
export interface GroupProp<Members = Props> {
  readonly type: 'group';
  readonly members: Members;
}

/** A list of records; `item` holds the props that each record has of its own. */
export interface ListProp<Item = Props> extends Prop<'list'> {
  readonly item: Item;
}

export type AnyProp = Prop | GroupProp | ListProp;
export type Props = { readonly [name: string]: AnyProp };

interface Traits {
  /** The component takes the height that the screen gives it; else its content decides. */
  readonly resizeY?: boolean;
}

export interface Declaration<Declared = Props> extends Traits {
  readonly library: string;
  readonly name: string;
  readonly props: Declared;
}

export const component = <const Declared extends Props>(
  library: string,
  name: string,
  props: Declared,
  traits: Traits = {},
): Declaration<Declared> => ({ library, name, props, ...traits });

export const text = (styles?: PropStyle): Prop<'text'> =>
  styles ? { type: 'text', styles } : { type: 'text' };
export const choice = <const Value extends string>(...options: Value[]): ChoiceProp<Value> => ({
  type: 'text',
  options,
});
export const number = (): Prop<'number'> => ({ type: 'number' });
export const boolean = (): Prop<'boolean'> => ({ type: 'boolean' });
export const color = (): Prop<'color'> => ({ type: 'color' });
export const icon = (): Prop<'icon'> => ({ type: 'icon' });
export const image = (): Prop<'image'> => ({ type: 'image' });
export const action = (): Prop<'action'> => ({ type: 'action' });
export const group = <const Members extends Props>(members: Members): GroupProp<Members> => ({
  type: 'group',
  members,
});
export const list = <const Item extends Props>(item: Item): ListProp<Item> => ({ type: 'list', item });

interface ReceivedAs {
  text: string;
  number: number;
  boolean: boolean;
  color: string;
  icon: IconName;
  image: ResolvedImage;
  action: KitAction;
}

type Received<P> =
  P extends ChoiceProp<infer Value>
    ? Value
    : P extends GroupProp<infer Members>
      ? ReceivedProps<Members> & { readonly styles?: { readonly [M in keyof Members]?: ResolvedTextStyle } }
      : P extends ListProp<infer Item>
        ? readonly (ResolvedListItem & ReceivedProps<Item>)[]
        : P extends Prop<infer T extends keyof ReceivedAs>
          ? ReceivedAs[T]
          : never;

type ReceivedProps<Declared> = { readonly [P in keyof Declared]?: Received<Declared[P]> | undefined };

/** What a component receives of a group that `make` declares. */
export type GroupOf<Make extends () => GroupProp> = Received<ReturnType<Make>>;

/** The props that a kit component declares. */
export type OwnPropsOf<D> = D extends Declaration<infer Declared> ? ReceivedProps<Declared> : never;

/** The props of a kit component: those that it declares, and what the runner hands every one. */
export type PropsOf<D> = OwnPropsOf<D> & Omit<LibraryComponentProps, keyof OwnPropsOf<D>>;

/** What the runner knows of the component. */
export function manifestOf({ name, props, resizeY }: Declaration): LibraryComponentManifest {
  const own = splitGroups(props);
  const perRecord = Object.entries(props).flatMap(([listName, prop]) =>
    'item' in prop ? [splitGroups(prop.item, { role: 'listItem', reference: listName })] : [],
  );
  return {
    displayName: name,
    ...(resizeY && { resizeY }),
    props: [own, ...perRecord].flatMap(part => part.props),
    childComponents: [own, ...perRecord].flatMap(part => part.childComponents),
  };
}

type Belonging = Pick<ManifestChildComponent, 'role' | 'reference'>;

function splitGroups(declared: Props, belonging: Belonging = {}) {
  const props: ManifestProp[] = [];
  const childComponents: ManifestChildComponent[] = [];
  for (const [name, prop] of Object.entries(declared)) {
    if (prop.type === 'group') {
      childComponents.push({ name, ...belonging, props: splitGroups(prop.members).props });
    } else {
      props.push({ name, type: prop.type, ...(prop.styles && { styles: prop.styles }), ...belonging });
    }
  }
  return { props, childComponents };
}
