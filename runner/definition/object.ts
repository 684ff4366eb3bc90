import type { ActionGroups, ActionRef, Route } from './action';
import type { Binding, Condition, TextTemplate, ValueSource } from './binding';
import type { DeviceClass } from './deviceClass';
import type { LibraryComponentManifest } from './kit';
import type { ImageValue, LocationValue } from './record';
import type { RelationFieldType, ScalarType } from './schema';
import type { BoxStyle, Color, TextStyle } from './style';

/** Where the design puts an object inside its parent, in points or percentages. */
export interface Placement {
  readonly top?: number;
  readonly bottom?: number;
  readonly left?: number | string;
  readonly right?: number;
  readonly width?: number | string;
  readonly height?: number | 'auto' | '100%';
  readonly marginLeft?: number;
  /** Only where objects stand in the flow. */
  readonly marginTop?: number;
  readonly marginBottom?: number;
  readonly zIndex?: number;
}

export interface Responsivity {
  readonly verticalScaling: 'FIXED' | 'VARIABLE_HEIGHT';
  readonly horizontalScaling: 'SCALES_WITH_PARENT' | 'FIXED';
  /**
   * FIXED_ON_SCROLL: a bar that stays in place while the body scrolls; with a top and a bottom it fills the
   * room between. CENTER: a body that is lower than the window stands in its middle.
   */
  readonly verticalPositioning: 'TOP' | 'CENTER' | 'FIXED_ON_SCROLL';
}

/** The end node sits `distance` points below the bottom of the start node and moves with it. */
export interface PushGraphEdge {
  readonly startNodeId: string;
  readonly endNodeId: string;
  readonly distance: number;
}

export interface PushGraph {
  /** The container's children from top to bottom. */
  readonly nodeIds: readonly string[];
  readonly edges: readonly PushGraphEdge[];
}

export interface CommonAttributes {
  readonly width: number;
  readonly height: number;
  /** The design position within the screen. */
  readonly y?: number;
  readonly name?: string;
  /** What assistive technology calls the object, where its own texts don't say it. */
  readonly accessibleName?: string;
  /** What is put in outlives the input, until the last open page of the screen has gone. */
  readonly isDraft?: boolean;
  /** What is put in never reaches the device's storage. Passwords don't need this. */
  readonly secret?: boolean;
  readonly hidden?: boolean;
  readonly opacity?: number;
  readonly visibility?: Condition | null;
  readonly deviceVisibility?: Readonly<Record<DeviceClass, boolean>>;
}

export interface LabelAttributes extends TextStyle {
  /** For assistive technology, which finds its way by headings: the screen's title is 1. */
  readonly headingLevel?: 1 | 2;
  readonly text: string | TextTemplate | Binding;
  readonly maxLength?: number | null;
  readonly multiline?: boolean;
  readonly selectable?: boolean;
}

export interface SectionAttributes extends BoxStyle {
  /** A container draws its image background like an image object. */
  readonly purpose?: 'container';
}

export interface ImageAttributes extends BoxStyle {
  readonly imageType: 'uploaded' | 'dynamic' | 'url';
  readonly filename1x?: ImageValue | string;
  readonly filename2x?: ImageValue | string;
  readonly filename3x?: ImageValue | string;
  readonly imageBinding?: Binding;
  readonly imageURL?: string | TextTemplate;
  readonly imageResize?: 'cover' | 'contain' | 'stretch' | 'center';
}

export interface ListAttributes {
  readonly rowMargin?: number;
  /** Exactly false: the rows of one grid line end at the same bottom. */
  readonly masonry?: boolean;
  readonly listType?: 'list' | 'grid';
  readonly columnCount?: number;
}

/** An e-mail input keeps the id of the users' e-mail field. */
export type InputType = 'default' | 'password' | 'email' | 'number' | 'lowercase';

export interface InputAttributes extends BoxStyle, TextStyle {
  readonly inputType?: InputType;
  readonly placeholder?: string;
  readonly placeholderColor?: Color;
  readonly multiline?: boolean;
  readonly maxLength?: number | null;
  readonly autoFocus?: boolean;
  readonly defaultValue?: ValueSource;
  readonly padding?: number;
  /** What a password manager fills in here. */
  readonly autoComplete?: 'username' | 'current-password';
  /** A form has refused the value. */
  readonly invalid?: boolean;
  /** The name that assistive technology reads; a form gives its field's label. */
  readonly accessibleName?: string;
}

export interface SelectAttributes extends BoxStyle, TextStyle {
  /** The choices; `options.labelField` names the field shown. */
  readonly select?: Binding;
  readonly defaultValue?: Binding;
  readonly placeholder?: string;
  readonly placeholderColor?: Color;
  readonly padding?: number;
  readonly invalid?: boolean;
  readonly accessibleName?: string;
}

export interface CheckboxAttributes extends TextStyle {
  readonly activeColor?: Color;
  readonly inactiveColor?: Color;
  /** Stands beside the box; a tap on it counts as well. */
  readonly label?: string;
  readonly accessibleName?: string;
}

export interface DatePickerAttributes extends InputAttributes {
  /** "dateOnly": a calendar day; otherwise a moment. */
  readonly datePickerStyle?: 'date' | 'dateOnly';
}

export interface ImageUploadAttributes extends BoxStyle, TextStyle {
  readonly imageUploadType?: 'fullWidth';
  readonly accessibleName?: string;
}

export interface FileUploadAttributes extends BoxStyle, TextStyle {
  readonly accessibleName?: string;
}

/** The place that a field begins with: one that the definition names, or one that is looked up. */
type PlaceDefault =
  | { readonly defaultType: 'custom'; readonly value: LocationValue }
  | {
      readonly defaultType?: 'binding';
      readonly value: Binding;
      readonly hasFallback?: boolean;
      readonly fallbackValue?: LocationValue;
    };

export interface LocationInputAttributes extends Omit<
  InputAttributes,
  'inputType' | 'multiline' | 'defaultValue' | 'autoComplete'
> {
  readonly defaultValue?: PlaceDefault;
  readonly errorColor?: Color;
  /** Stands at the beginning of the field. */
  readonly icon?: string;
}

export interface VideoAttributes
  extends BoxStyle, Pick<ImageAttributes, 'imageURL' | 'imageBinding' | 'imageResize'> {
  readonly videoType: 'url';
  readonly videoURL: string | TextTemplate | Binding;
  /** Plays at once, and then without sound. */
  readonly videoAutoPlay?: boolean;
  /** Exactly false: it plays at once, without sound and without anything to press. */
  readonly videoControls?: boolean;
  readonly videoMuted?: boolean;
  readonly videoLoop?: boolean;
  /** How the thumbnail is given, as for an image object. */
  readonly imageType?: ImageAttributes['imageType'];
  /** Its options name the picture that shows if the video can't be played. */
  readonly videoBinding?: Binding;
}

export interface TableColumn {
  readonly label: string;
  readonly type: ScalarType;
  /** Reads the row's record; its format says how the value looks. */
  readonly binding: Binding;
  /** In points; without it the columns share the room, but none gets too narrow to be read. */
  readonly width?: number;
}

export interface TableAttributes extends BoxStyle {
  readonly columns: readonly TableColumn[];
  /** Rows on a page; 10 if left out. */
  readonly pageSize?: number;
  /** The first column stays in sight while the others scroll sideways. */
  readonly freezeFirstColumn?: boolean;
  readonly color?: Color;
  readonly headerColor?: Color;
  readonly headerBackgroundColor?: Color;
  readonly emptyStateTitleText?: string | TextTemplate;
  readonly emptyStateBodyText?: string | TextTemplate;
}

type PropValues = Readonly<Record<string, unknown>>;

/** What the posts show stands under the names of the runner's own manifest for them. */
export interface SocialMediaListAttributes {
  readonly items: Binding;
  readonly background?: PropValues;
  readonly header?: PropValues;
  readonly content?: PropValues;
  readonly bottomText?: PropValues;
  readonly buttons?: PropValues;
}

export interface WebViewAttributes {
  readonly uri: string | TextTemplate;
}

export interface FormFieldEntry {
  readonly fieldId: string;
  readonly type: ScalarType | RelationFieldType;
  readonly label: string;
  /** What the field is called if its label is empty. */
  readonly accessibleName?: string;
  readonly placeholder?: string;
  readonly required?: boolean;
  readonly requiredText?: string;
  readonly multiline?: boolean;
  /** The choices of a belongs-to field. */
  readonly binding?: Binding;
  /** Stands at the beginning of a field for a place. */
  readonly icon?: string;
  /** How a calendar day is picked. */
  readonly datePickerStyle?: DatePickerAttributes['datePickerStyle'];
}

export interface HiddenFieldEntry {
  readonly fieldId: string;
  readonly value: ValueSource;
  /** Written only if this field of the form is left empty. */
  readonly ifEmpty?: string;
}

export interface FormButtonAttributes extends Pick<BoxStyle, 'shadow'> {
  readonly text?: string;
  readonly action?: ActionRef | null;
  readonly backgroundColor?: Color;
  readonly color?: Color;
  readonly borderColor?: Color;
  readonly borderWidth?: number;
  readonly borderRadius?: number;
  readonly fontSize?: number;
  readonly fontWeight?: string | number;
  readonly fontFamily?: string;
  readonly padding?: number;
}

export interface FormInputStyles extends BoxStyle, TextStyle {
  readonly padding?: number;
  readonly placeholderColor?: Color;
  readonly accentColor?: Color;
  readonly errorColor?: Color;
}

export interface FormAttributes {
  readonly fields: readonly FormFieldEntry[];
  readonly hiddenFields?: readonly HiddenFieldEntry[];
  /** What the form does: create, log in, sign up, or edit the record of its `dataBinding`. */
  readonly reference: 'new' | 'login' | 'signup' | 'record';
  readonly collection: { readonly datasourceId: string; readonly tableId: string };
  readonly submitButton: FormButtonAttributes & { readonly errorMessage?: string };
  readonly secondaryButton?: FormButtonAttributes & { readonly enabled?: boolean };
  readonly fieldStyles?: {
    readonly inputs?: FormInputStyles;
    readonly labels?: TextStyle;
    readonly fontFamily?: string;
  };
}

export interface ComponentInstanceAttributes {
  readonly componentId: string;
}

/** A kit component's own props stand beside these, under the names of its manifest. */
export interface LibraryComponentAttributes {
  readonly libraryName: string;
  readonly componentName: string;
  readonly [prop: string]: unknown;
}

/** The attributes of each type of object, beside the common ones. */
export interface ObjectAttributes {
  label: LabelAttributes;
  section: SectionAttributes;
  line: BoxStyle;
  ellipse: BoxStyle;
  shape: BoxStyle;
  image: ImageAttributes;
  group: object;
  wrapper: object;
  row: object;
  column: object;
  rowSpacer: object;
  columnSpacer: object;
  list: ListAttributes;
  form: FormAttributes;
  input: InputAttributes;
  select: SelectAttributes;
  checkbox: CheckboxAttributes;
  datePicker: DatePickerAttributes;
  imageUpload: ImageUploadAttributes;
  fileUpload: FileUploadAttributes;
  locationInput: LocationInputAttributes;
  video: VideoAttributes;
  table: TableAttributes;
  socialMediaList: SocialMediaListAttributes;
  /** The whole body of a screen that is one long list, with what stands above and below it. */
  listBody: object;
  'web-view': WebViewAttributes;
  componentInstance: ComponentInstanceAttributes;
  libraryComponent: LibraryComponentAttributes;
}

export type ObjectType = keyof ObjectAttributes;

/** What a device class has of its own, where `shared` says that it doesn't use the base values. */
export interface DeviceOverride {
  readonly layout?: Placement;
  readonly attributes?: Readonly<Record<string, unknown>>;
  readonly responsivity?: Partial<Responsivity>;
  readonly pushGraph?: PushGraph;
}

export interface LayoutObjectOf<T extends ObjectType> {
  readonly id: string;
  readonly type: T;
  readonly layout: Placement;
  readonly attributes: CommonAttributes & ObjectAttributes[T];
  readonly responsivity: Responsivity;
  /** A list's children are its row template. */
  readonly children?: readonly LayoutObject[];
  /** The children's graph, on containers. */
  readonly pushGraph?: PushGraph;
  readonly actions: ActionGroups;
  /** Dotted paths to the attributes that hold an `ActionRef`. */
  readonly actionRefs?: readonly string[];
  /** The records of a list, the record of a form. */
  readonly dataBinding?: Binding | null;
  /** An image's own picture is built into the app under this name, once for each density of pixels. */
  readonly imageId?: string;
  readonly hidden?: boolean;
  readonly link?: Route | null;
  readonly shared?: Readonly<Record<DeviceClass, boolean>>;
  readonly mobile?: DeviceOverride;
  readonly tablet?: DeviceOverride;
  readonly desktop?: DeviceOverride;
  /** A manifest that the object brings itself. */
  readonly libraryComponentManifest?: LibraryComponentManifest;
}

export type LayoutObject = { [T in ObjectType]: LayoutObjectOf<T> }[ObjectType];
