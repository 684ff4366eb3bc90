import type { IconName } from '../../ui/icons/iconProps';
import type {
  AutosaveFile,
  AutosaveValue,
  FormValue,
  KitAction,
  LibraryComponentManifest,
  LibraryComponentProps,
  ManifestProp,
  PickedFile,
  PropType,
  ResolvedFile,
  ResolvedImage,
  ResolvedListItem,
  ResolvedTextStyle,
  ResolvedVideo,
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
export type ValueType = Exclude<PropType, 'list'>;

export interface Prop<T extends ValueType = ValueType> {
  readonly type: T;
  /** How the text looks where the screen says nothing else. */
  readonly styles?: PropStyle;
}

/** A text with a fixed set of values. */
export interface ChoiceProp<Value extends string = string> extends Prop<'text'> {
  readonly options: readonly Value[];
}

/** A record of settings, handed over as it is. */
export interface ObjectProp<Value = unknown> extends Prop<'object'> {
  /** Only the compiler knows it. */
  readonly value?: Value;
}

/** What people can change through a kit. */
type Changeable = Prop<'text' | 'number' | 'boolean' | 'image' | 'file'>;

interface FormValueRole {
  readonly role: 'formValue';
}
export interface AutosaveRole {
  readonly role: 'autosaveInput';
}
export interface GlobalMark {
  readonly global: true;
}

/** One value, whatever its role. */
export type ValueProp = Prop & Partial<GlobalMark> & { readonly role?: 'formValue' | 'autosaveInput' };

/** What a record of a list can have of its own: neither settings, nor conditions, nor values of a form. */
type ItemValue = Prop<Exclude<ValueType, 'condition' | 'object'>> & {
  readonly global?: never;
} & Partial<AutosaveRole>;

type Members = { readonly [name: string]: ValueProp };
type ItemProps = { readonly [name: string]: ItemValue | GroupProp<{ readonly [name: string]: ItemValue }> };

/** Props that belong together: a child component of the manifest. */
export interface GroupProp<Declared = Members> {
  readonly type: 'group';
  readonly members: Declared;
}

/** A list of records; `item` holds the props that each record has of its own. */
export interface ListProp<Item = ItemProps> {
  readonly type: 'list';
  readonly item: Item;
}

export type Props = { readonly [name: string]: ValueProp | GroupProp | ListProp };

type Traits = Pick<LibraryComponentManifest, 'resizeY' | 'auth'>;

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
export const video = (): Prop<'video'> => ({ type: 'video' });
export const file = (): Prop<'file'> => ({ type: 'file' });
export const action = (): Prop<'action'> => ({ type: 'action' });
/** True while a test of the screen holds. */
export const condition = (): Prop<'condition'> => ({ type: 'condition' });
export const object = <Value>(): ObjectProp<Value> => ({ type: 'object' });

export const group = <const Declared extends Members>(members: Declared): GroupProp<Declared> => ({
  type: 'group',
  members,
});
/** Each record has its props beside those of the component, so no two may have the same name. */
export const list = <const Item extends ItemProps>(item: Item): ListProp<Item> => ({ type: 'list', item });

/** People can change it; what they gave is kept for the actions of the screen. */
export const formValue = <P extends Changeable>(prop: P): P & FormValueRole => ({
  ...prop,
  role: 'formValue',
});
/** People can change it, and the record that it comes from changes at once. */
export const autosaveInput = <P extends Changeable>(prop: P): P & AutosaveRole => ({
  ...prop,
  role: 'autosaveInput',
});
/** The app sets it once for all its screens. */
export const appWide = <P extends Prop>(prop: P): P & GlobalMark => ({ ...prop, global: true });

interface ReceivedAs {
  text: string;
  number: number;
  boolean: boolean;
  color: string;
  icon: IconName;
  image: ResolvedImage;
  video: ResolvedVideo;
  file: ResolvedFile;
  action: KitAction;
  condition: boolean;
  object: unknown;
}

type ReceivedValue<P> =
  P extends ChoiceProp<infer Value>
    ? Value
    : P extends ObjectProp<infer Value>
      ? Value
      : P extends Prop<infer T>
        ? ReceivedAs[T]
        : never;

/** What a component hands over when a person has changed the value. */
type Changed<P> = P extends Prop<'image' | 'file'> ? PickedFile : ReceivedValue<P>;

type Received<P> = P extends FormValueRole
  ? FormValue<ReceivedValue<P>, Changed<P>>
  : P extends AutosaveRole
    ? P extends Prop<'file'>
      ? AutosaveFile
      : AutosaveValue<ReceivedValue<P>, Changed<P>>
    : P extends GroupProp<infer Declared>
      ? ReceivedProps<Declared> & {
          readonly styles?: { readonly [M in keyof Declared]?: ResolvedTextStyle };
        }
      : P extends ListProp<infer Item>
        ? readonly (ResolvedListItem & ReceivedProps<Item>)[]
        : ReceivedValue<P>;

/** What people can change is there also while it has no value. */
type ReceivedProps<Declared> = {
  readonly [P in keyof Declared as Declared[P] extends FormValueRole | AutosaveRole ? P : never]: Received<
    Declared[P]
  >;
} & {
  readonly [P in keyof Declared as Declared[P] extends FormValueRole | AutosaveRole ? never : P]?:
    Received<Declared[P]> | undefined;
};

/** What a component receives of a group that `make` declares. */
export type GroupOf<Make extends () => GroupProp> = Received<ReturnType<Make>>;

/** The props that a kit component declares. */
export type OwnPropsOf<D> = D extends Declaration<infer Declared> ? ReceivedProps<Declared> : never;

/** The props of a kit component: those that it declares, and what the runner hands every one. */
export type PropsOf<D> = OwnPropsOf<D> & Omit<LibraryComponentProps, keyof OwnPropsOf<D>>;
