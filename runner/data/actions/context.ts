import type { Route } from '../../definition/action';
import type { ScreenComponent } from '../../definition/screen';
import type { BindingEvalContext, RecordIdMap } from '../bindings/context';
import type { Reply } from '../pure/reply';
import type { AppStore } from '../store/dispatch';

/** What a component that can run actions hands to `executeAction`. */
export interface ActionContext extends Omit<
  BindingEvalContext,
  'getCreatedObject' | 'getCustomActionOutput' | 'now'
> {
  readonly getStore: () => AppStore;
  readonly getBaseURL: () => string;
  readonly getNotificationsURL: () => string;
  readonly navigate: (route: Route) => void;
  /** Somebody looks at the screen. Aborted when another one covers it, or when it closes. */
  readonly getVisit: () => AbortSignal;
  /** Tells the person on the screen what becomes of something that must be confirmed. */
  readonly attend: (sending: Promise<Reply>) => void;
  readonly getComponent: () => ScreenComponent | undefined;
  /** The device's push token, once it is known. */
  readonly getDeviceId: () => string | undefined;
  readonly isPreviewer: boolean;
  readonly appVersion: string;
  readonly disableAnalytics: boolean;
}

/** An `ActionContext` for the length of one run. */
export interface ActionRunContext extends ActionContext {
  /** During which the run began. */
  readonly visit: AbortSignal;
  readonly createdObjects: RecordIdMap;
  readonly getCreatedObject: NonNullable<BindingEvalContext['getCreatedObject']>;
  readonly getCustomActionOutput: NonNullable<BindingEvalContext['getCustomActionOutput']>;
}

/** How a run ended. */
export interface ActionRunResult {
  /** No action failed. */
  readonly completed: boolean;
}
