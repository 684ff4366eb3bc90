import { expandLazily } from '../authoring/expansion/expandLazily';
import { libraryComponentManifests } from '../kits/manifests';
import type { AppDefinition } from '../runner/definition/app';
import { animations } from './animations/animations';
import { names } from './names';
import { datasources } from './schema';
import { screens } from './screens';
import { screenIds } from './screens/screenIds';
import { appId, salonName, services } from './settings';

const font = { family: 'Noto Sans JP' };
const paymentBackEnd = { baseURL: services.payments };

/** The salon's app as the runner gets it. */
export const definition: AppDefinition = {
  id: appId,
  name: salonName,
  branding: {
    text: '#222222',
    primary: '#ffffff',
    secondary: '#222222',
    background: '#ffffff',
    fonts: { body: font, heading: font },
  },
  datasources,
  launchComponentId: screenIds.ホーム,
  authComponentId: screenIds.Notification,
  libraryComponentManifests,
  libraryGlobals: {
    lottie: { Lottie: { animations } },
    '@tavren/stripe-kit': {
      Stripe: paymentBackEnd,
      StripeConnect: paymentBackEnd,
      StripeMarketplace: paymentBackEnd,
      StripeSubscription: paymentBackEnd,
    },
  },
  components: expandLazily(screens, names),
};
