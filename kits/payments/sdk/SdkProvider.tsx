import { lazily } from '../../../ui/lazily';
import type { SdkProps } from './contract';
import { StandIn } from './StandIn';

/** Demo keys begin so, and no real service knows one. */
const DEMO_KEY = 'pk_demo_';

const ServiceSdk = lazily(async () => (await import('./ServiceSdk')).ServiceSdk);

/** Puts the payment SDK around a form. With a demo key nothing is loaded from outside. */
export const SdkProvider = (props: SdkProps) =>
  props.publishableKey.startsWith(DEMO_KEY) ? <StandIn {...props} /> : <ServiceSdk {...props} />;
