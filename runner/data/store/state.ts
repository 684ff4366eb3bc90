import type { Route } from '../../definition/action';
import type { DrawnBoxes, Reports } from '../../definition/drawnBox';
import type { LocationValue, RecordId, StoredRecord } from '../../definition/record';

/** What list fetches brought for one binding and one set of route parameters. */
export interface CollectionEntry {
  /** What was asked for last; an answer to anything else comes too late. */
  readonly question: string;
  /** Until then the records are those that an earlier question brought. */
  readonly isAnswered: boolean;
  /** When the records were asked for; an older answer comes too late as well. */
  readonly askedAt: number;
  readonly tableId: string;
  /** In the service's order, page after page. */
  readonly ids: readonly RecordId[];
  /** The entry holds numbers worked out by the service instead of records. */
  readonly isAggregate: boolean;
}

export type TableRecords = Readonly<Record<RecordId, StoredRecord>>;

export interface DataState {
  readonly tables: Readonly<Record<string, TableRecords>>;
  /** By binding id, then by the key of the route parameters. */
  readonly collections: Readonly<Record<string, Readonly<Record<string, CollectionEntry>>>>;
  /** Records that were asked for and not found, by "<tableId>.<id>": nothing needs to wait for them. */
  readonly missing: Readonly<Record<string, true>>;
  /** Why the service blocks navigations and links; null while it doesn't. */
  readonly actionsBlockedMessage: string | null;
}

export interface AuthState {
  readonly tokens: Readonly<Record<string, string>>;
  /** The saved sessions have been read back from the device. */
  readonly restartComplete: boolean;
  readonly userUsedTemporaryLogin: boolean;
}

/** What was to be written, by the key under which the service remembers it. */
export type AttemptsState = Readonly<
  Record<string, { readonly content: string; readonly startedAt: number }>
>;

export interface BannerContent {
  readonly title: string;
  readonly body: string;
}

export interface NotificationsState {
  readonly current: {
    readonly id: number;
    readonly content: BannerContent;
    readonly route: Route;
  } | null;
}

export interface FormInputsState {
  readonly values: Readonly<Record<string, unknown>>;
  /** What readers get for a key while nothing has been chosen for it. */
  readonly defaults: Readonly<Record<string, unknown>>;
  /** Keys of passwords: their values never reach the device's storage. */
  readonly secrets: Readonly<Record<string, true>>;
  /** The screens of the keys whose values outlive their inputs. */
  readonly drafts: Readonly<Record<string, string>>;
}

export interface ToastMessage {
  readonly id: number;
  readonly body: string;
  /** It tells of a success. */
  readonly hasWorked: boolean;
}

export interface ToastsState {
  readonly toast: ToastMessage | null;
  /** How many toasts there have been; it tells two with the same text apart. */
  readonly raised: number;
}

/** Random numbers follow from these seeds, so a screen shows the same ones until it is reset. */
export interface RandomState {
  readonly seed: number;
  readonly screens: Readonly<Record<string, number>>;
}

export interface LocationState {
  readonly location?: LocationValue;
  readonly code?: number;
  readonly message?: string;
}

/** Where the objects of one open screen stand, and what they told for it. */
export interface ScreenPushTree {
  readonly dataMap: Reports;
  readonly nodes: DrawnBoxes;
}

export type PushTreeMapState = Readonly<Record<string, ScreenPushTree>>;

export type ImagesState = Readonly<Record<string, true>>;

export interface StoreState {
  readonly data: DataState;
  readonly attempts: AttemptsState;
  readonly auth: AuthState;
  readonly notifications: NotificationsState;
  readonly formInputs: FormInputsState;
  readonly toasts: ToastsState;
  readonly random: RandomState;
  readonly location: LocationState;
  readonly pushTreeMap: PushTreeMapState;
  readonly images: ImagesState;
  /** The open screens, by their keys, on which something is under way that must come to its end first. */
  readonly resting: readonly string[];
}
