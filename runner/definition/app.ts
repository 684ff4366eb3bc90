import type { LibraryComponentManifest } from './kit';
import type { Datasource } from './schema';
import type { ScreenComponent } from './screen';
import type { Color } from './style';

export interface BrandingFont {
  readonly family: string;
}

export interface Branding {
  readonly text: Color;
  readonly primary: Color;
  readonly secondary: Color;
  readonly background: Color;
  readonly fonts: { readonly body: BrandingFont; readonly heading: BrandingFont };
}

interface TokenSetting {
  readonly formattedKey: string;
}

interface ExternalUserSettings {
  readonly authToken: TokenSetting;
  readonly id?: TokenSetting;
}

export interface AppDefinition {
  readonly id: string;
  readonly name: string;
  readonly branding?: Branding;
  /** The first one names the sessions of log-out, pushes and kits. */
  readonly datasources: Readonly<Record<string, Datasource>>;
  /** Every screen by its id. */
  readonly components: Readonly<Record<string, ScreenComponent>>;
  /** The first screen of a member with a session. */
  readonly launchComponentId: string;
  /** The first screen of everybody else. */
  readonly authComponentId?: string;
  /** By library name, then by component name. */
  readonly libraryComponentManifests: Readonly<
    Record<string, Readonly<Record<string, LibraryComponentManifest>>>
  >;
  readonly libraryGlobals?: Readonly<
    Record<string, Readonly<Record<string, Readonly<Record<string, unknown>>>>>
  >;
  readonly externalUsers?: {
    readonly login?: ExternalUserSettings;
    readonly signup?: ExternalUserSettings;
  };
  readonly associatedApps?: readonly { readonly id: string; readonly name: string }[];
  readonly Organization?: { readonly id: string };
  readonly primaryPlatform?: 'web' | 'mobile';
}
