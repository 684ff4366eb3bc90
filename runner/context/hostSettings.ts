import type { Route } from '../definition/action';
import type { DeviceClass } from '../definition/deviceClass';
import type { LayoutGuides } from '../definition/kit';

/** What a host may ask of the runner besides: a preview in an editor, say. An app that stands alone asks for nothing. */
export interface HostSettings {
  /** Where all uploads lie, if files and pictures have no addresses of their own. */
  readonly uploadsBaseURL?: string;
  /** Where the app's pictures lie, if the host doesn't look them up itself. */
  readonly assetsBaseURL?: string;
  /** Screens come and go as on this platform. */
  readonly transitionStyle?: string;
  /** Opens over the first screen. */
  readonly initialRoute?: Route;
  /** Told of every screen that a person goes to; not of those that links and pushes open. */
  readonly onRoute?: (screen: { readonly componentId: string }) => void;
  /** The device's push token, where the host knows it. */
  readonly deviceId?: string;
  /** The host receives the push messages. */
  readonly skipNotifications?: boolean;
  /** What the push service of a page is set up with. */
  readonly webNotificationConfig?: Readonly<Record<string, unknown>>;
  /** The room to keep clear at the window's edges; the device isn't asked then. */
  readonly layoutGuides?: Partial<LayoutGuides>;
  /** In a wider window the app stands in a column of this width. */
  readonly maxWidth?: number;
  /** Free below the app. */
  readonly marginBottom?: number;
  /** How far down the host's page the app begins. */
  readonly offsetTop?: number;
  /** The app runs in its editor. */
  readonly previewer?: boolean;
  /** What the editor previews: "web", where the screens end with their last object, "responsive" or "mobile". */
  readonly previewType?: string;
  readonly disableAnalytics?: boolean;
  /** The class of device that the host shows the app for. */
  readonly activeDevice?: DeviceClass;
}
