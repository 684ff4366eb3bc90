import type { Binding, Condition, DataSource, RelationSource, ValueSource } from './binding';
import type { ApiEndpointRef } from './schema';

export const NAVIGATION_BACK = 'navigation.back';

/** Screens of the runner itself; no screen id looks like these. */
export const TARGET_FORGOT_PASSWORD = 'runner.forgotPassword';
export const TARGET_RESET_PASSWORD = 'runner.resetPassword';

export type Transition =
  | 'TRANSITION_NONE'
  | 'TRANSITION_PUSH'
  | 'TRANSITION_MODAL'
  | 'TRANSITION_SLIDE_LEFT'
  | 'TRANSITION_SLIDE_RIGHT'
  | 'TRANSITION_SLIDE_UP'
  | 'TRANSITION_SLIDE_DOWN'
  | 'TRANSITION_FLOAT_LEFT'
  | 'TRANSITION_FLOAT_RIGHT'
  | 'TRANSITION_FLOAT_UP'
  | 'TRANSITION_FLOAT_DOWN';

/** Record ids under "<datasourceId>.<tableId>" and named values. */
export type RouteParams = Readonly<Record<string, unknown>>;

export interface Route {
  readonly target: string;
  readonly params?: RouteParams;
  readonly transition?: Transition | null;
}

export interface FieldAssignment {
  readonly fieldId: string;
  readonly source: ValueSource;
  readonly size?: number;
  readonly fileName?: string;
}

/** What any action may be told besides. */
export interface CommonOptions {
  /** Actions that share a condition, by its id, ask it once: before the first of them. */
  readonly conditional?: Condition | null;
  /** Of neighbours with this mark, either all happen or none. */
  readonly allOrNothing?: boolean;
}

/** What each type of action is told. */
export interface ActionOptions {
  navigate: {
    readonly target: string;
    readonly transition?: Transition;
    readonly params?: Readonly<Record<string, ValueSource>>;
    /** A record to hand over, whatever row was tapped. */
    readonly with?: DataSource | RelationSource;
  };
  createObject: {
    readonly datasourceId: string;
    readonly tableId: string;
    readonly fields: readonly FieldAssignment[];
  };
  updateObject: {
    readonly bindingId?: DataSource;
    /** Names the record outright; `bindingId` is then not asked. */
    readonly objectId?: number | string;
    readonly datasourceId?: string;
    readonly tableId?: string;
    readonly fields: readonly FieldAssignment[];
  };
  deleteObject: { readonly bindingId?: DataSource };
  createAssociation: AssociationOptions;
  deleteAssociation: AssociationOptions;
  externalLink: { readonly url: ValueSource; readonly useSystemBrowser?: boolean };
  authenticate: {
    readonly datasourceId: string;
    readonly authType?: 'email' | 'username';
    readonly errorMessage?: string;
  };
  signup: {
    readonly datasourceId: string;
    readonly tableId: string;
    readonly errorMessage?: string;
    readonly fields: readonly FieldAssignment[];
  };
  logout: object;
  forgotPassword: object;
  authenticateExternal: {
    readonly customActionId: string;
    readonly inputs?: Readonly<Record<string, ValueSource>>;
  };
  signupExternal: {
    readonly customActionId: string;
    readonly inputs?: Readonly<Record<string, ValueSource>>;
  };
  share: { readonly source?: ValueSource };
  setInputValue: { readonly inputId?: string; readonly source?: ValueSource };
  pushNotification: {
    readonly screenId: string | { readonly appId: string; readonly screenId: string };
    readonly title: ValueSource;
    readonly body: ValueSource;
    readonly audience: Binding;
    readonly params?: Readonly<Record<string, ValueSource>>;
    /** The list goes on only once the service has taken the message, which it can't if it is for nobody. */
    readonly confirmFirst?: boolean;
  };
  notificationPermission: object;
  callApi: {
    readonly datasourceId: string;
    readonly endpoint?: ApiEndpointRef;
    readonly params?: Readonly<Record<string, ValueSource>>;
  };
  authenticateApi: {
    readonly datasourceId: string;
    readonly params?: Readonly<Record<string, ValueSource>>;
  };
  signupApi: {
    readonly datasourceId: string;
    readonly params?: Readonly<Record<string, ValueSource>>;
  };
  custom: {
    readonly customActionId?: string;
    readonly source?: Readonly<Record<string, ValueSource>>;
  };
  locationPermission: object;
  /** The list goes on if the screen stays on top for so long, and else ends here. */
  pause: { readonly milliseconds: number };
  /** Shows the words for a moment: what has worked, or what is missing. */
  tell: { readonly text: string; readonly hasWorked: boolean };
  /** Ends the list. */
  stop: object;
}

interface AssociationOptions {
  readonly object1?: DataSource;
  readonly object2?: DataSource;
  readonly fieldId?: string;
  readonly objectId?: number | string;
}

export type ActionType = keyof ActionOptions;

export type ActionItem = {
  [T in ActionType]: {
    readonly id: string;
    readonly actionType: T;
    readonly options: ActionOptions[T] & CommonOptions;
  };
}[ActionType];

export interface ActionGroup {
  readonly type: 'action';
  readonly eventType: 'tap';
  /** Run strictly in this order. */
  readonly actions: readonly ActionItem[];
}

/** Names a group of the same object, or of the same screen for its `onVisit`. */
export interface ActionRef {
  readonly type: 'actionRef';
  readonly actionId: string;
}

export type ActionGroups = Readonly<Record<string, ActionGroup>>;
