import type { ComponentType } from 'react';
import type { DeviceClass } from './deviceClass';
import type { FileValue, RecordId, RecordMeta, StoredRecord } from './record';
import type { TextStyle } from './style';

export type PropType =
  | 'text'
  | 'number'
  | 'boolean'
  | 'color'
  | 'icon'
  | 'image'
  | 'video'
  | 'file'
  | 'action'
  | 'list'
  | 'object'
  | 'condition';

export type PropRole = 'formValue' | 'autosaveInput' | 'listItem';

export interface ManifestProp {
  readonly name: string;
  readonly type: PropType;
  readonly role?: PropRole | readonly PropRole[];
  /** With the role "listItem": the list prop whose items this one belongs to. */
  readonly reference?: string;
  /** The value comes from the app's settings for the library, not from the object. */
  readonly global?: boolean;
  readonly styles?: TextStyle;
}

export interface ManifestChildComponent {
  readonly name: string;
  readonly role?: 'listItem';
  readonly reference?: string;
  readonly props: readonly ManifestProp[];
}

/** What the runner knows of a kit component. */
export interface LibraryComponentManifest {
  readonly displayName: string;
  /** The component takes the height that the screen gives it; else its content decides. */
  readonly resizeY?: boolean;
  readonly auth?: {
    readonly config: Readonly<Record<string, unknown>>;
    readonly mapping: Readonly<Record<string, string>>;
  };
  readonly props: readonly ManifestProp[];
  readonly childComponents?: readonly ManifestChildComponent[];
}

/** Runs the action of a prop. Never rejects: it says whether nothing failed. */
export type KitAction = (...args: unknown[]) => Promise<boolean>;

/** An image prop, ready to be the source of an image view: an address, or a picture built into the app. */
export type ResolvedImage = { readonly uri: string } | number;

/** One record of a list prop, with the item's own props beside these. */
export interface ResolvedListItem {
  readonly id: RecordId;
  readonly _meta: RecordMeta & { readonly record: StoredRecord };
  readonly [prop: string]: unknown;
}

/** A video prop, ready to be the source of a player. */
export interface ResolvedVideo {
  readonly uri: string;
}

/** A file prop, with its whole address. */
export type ResolvedFile = FileValue;

/** A file that a person has picked: its content in base64, or else where it lies on the device. */
export interface PickedFile {
  readonly filename: string;
  readonly data?: string;
  readonly uri?: string;
}

/** A value that people can change, kept for the actions of the screen. Pictures and files are changed by picked ones. */
export interface FormValue<T = unknown, Changed = T> {
  readonly value: T | undefined;
  readonly initial: T | undefined;
  readonly onChange: (value: Changed) => Promise<void>;
}

/** A value that people can change, written into the record that it comes from. */
export interface AutosaveValue<T = unknown, Changed = T> {
  readonly value: T | undefined;
  /** Says whether the record has taken the value. */
  readonly onChange: (value: Changed) => Promise<boolean>;
}

/** The same for a file, whose members stand beside the function. */
export interface AutosaveFile extends Partial<ResolvedFile> {
  readonly onChange: (value: PickedFile) => Promise<boolean>;
}

export type FontWeight = '100' | '200' | '300' | '400' | '500' | '600' | '700' | '800' | '900';

/** The font, colour and weight that a kit draws a text prop with, tokens resolved. */
export interface ResolvedTextStyle {
  readonly fontFamily?: string;
  readonly fontSize?: number;
  readonly fontWeight?: FontWeight;
  readonly fontStyle?: 'normal' | 'italic';
  readonly color?: string;
  readonly textAlign?: 'left' | 'center' | 'right';
}

export interface LayoutGuides {
  readonly top: number;
  readonly bottom: number;
}

/** Which stretch of a component's own height is on show or nearly so. */
export interface NearWindow {
  /** Answers the same object until it has changed. */
  readonly read: () => { readonly top: number; readonly bottom: number };
  readonly subscribe: (listener: () => void) => () => void;
}

/** A component of a kit. Some have code of their own that can be loaded before anybody goes to their screen. */
export type KitComponent = ComponentType<never> & {
  readonly foresee?: (props: Readonly<Record<string, unknown>>) => void;
};

/** What the runner hands every kit component beside the props of its manifest. */
export interface LibraryComponentProps {
  readonly appId: string;
  /** The screen is on top and has its data. */
  readonly active: boolean;
  readonly topScreen: boolean;
  /** The member's session, for the payment kit alone. */
  readonly authToken: string | null;
  readonly styles?: Readonly<Record<string, ResolvedTextStyle>>;
  readonly oauth?: (
    token: string,
    clientId: string,
    hostedDomain?: string | null,
    user?: unknown,
  ) => Promise<unknown>;
  readonly getFlags: () => Readonly<Record<string, unknown>>;
  readonly isResponsiveComponent: boolean;
  readonly isPreviewer: boolean;
  readonly _fonts: { readonly body: string; readonly heading: string };
  readonly _width: number;
  readonly _height: number;
  /** How wide the component is drawn, where that is known beforehand. */
  readonly _drawnWidth?: number | undefined;
  /** The page shows that it waits for its data: the component needn't. */
  readonly _pageWaits?: boolean;
  readonly _getUserValue: (key: string) => Promise<unknown>;
  /** Rejects when the value could not be kept. */
  readonly _setUserValue: (key: string, value: unknown) => Promise<unknown>;
  readonly _setScrollEnabled: (enabled: boolean) => void;
  /** Until the work has ended, all other taps on the screen rest. If it takes long, people read so, and may leave. */
  readonly _attend: (work: Promise<unknown>) => Promise<unknown>;
  readonly _deviceType: DeviceClass;
  readonly _screenWidth: number;
  readonly _screenHeight: number;
  readonly _layoutGuides: LayoutGuides;
  /** Lets a long list draw what is near the window; absent: all of it is. */
  readonly _nearWindow?: NearWindow;
}
