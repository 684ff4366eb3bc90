import { normalizeFontFamily } from '../../../branding/fonts';
import type { RunnerContext } from '../../../context/runnerContext';
import { onceForEach } from '../../../data/pure/onceForEach';
import { answered } from '../../../data/pure/reply';
import { getSessionToken } from '../../../data/services/tokenCache';
import { getUserValue, oauth, setUserValue } from '../../../data/services/userValues';
import type { AppDefinition } from '../../../definition/app';
import type { LibraryComponentManifest, LibraryComponentProps } from '../../../definition/kit';
import type { KitObject } from './getDeclaredProps';

const PAYMENT_KIT = '@tavren/stripe-kit';

/** The member's session as it is now, for the payment kit alone. */
export const getAuthToken = ({ attributes }: KitObject, app: AppDefinition): string | null =>
  attributes.libraryName === PAYMENT_KIT ? (getSessionToken(app) ?? null) : null;

type Services = Pick<
  LibraryComponentProps,
  | 'appId'
  | 'oauth'
  | 'getFlags'
  | 'isPreviewer'
  | '_fonts'
  | '_getUserValue'
  | '_setUserValue'
  | '_setScrollEnabled'
  | '_attend'
>;

const fontsOf = onceForEach(({ branding }: AppDefinition) => ({
  body: normalizeFontFamily('@body', branding),
  heading: normalizeFontFamily('@heading', branding),
}));

/** What the runner offers a kit component whatever it shows. */
export function kitServices(
  { attributes: { libraryName } }: KitObject,
  { auth }: LibraryComponentManifest,
  runner: RunnerContext,
): Services {
  const app = runner.getApp();
  const { dispatch } = runner.getStore();
  return {
    appId: app.id,
    ...(auth && {
      oauth: (token, clientId, hostedDomain = null, user = null) => {
        const { config, mapping } = auth;
        return dispatch(oauth({ token, clientId, hostedDomain, ...config, mapping, user }, runner));
      },
    }),
    getFlags: runner.getFlags,
    isPreviewer: runner.isPreviewer,
    _fonts: fontsOf(app),
    _getUserValue: key => getUserValue(app, runner.getBaseURL(), libraryName, key),
    _setUserValue: async (key, value) => {
      const reply = await setUserValue(app, runner.getBaseURL(), libraryName, key, value);
      if (!reply.ok) throw new Error('The value was not kept.', { cause: reply.failure });
      return reply.data;
    },
    _setScrollEnabled: runner.setScrollEnabled,
    _attend(work) {
      runner.attend(work.then(answered));
      return work;
    },
  };
}
