import { createContext, type ComponentType, type ReactNode, use } from 'react';
import type { PaymentApi } from '../api';
import type { Answer, Confirmation, IntentKind } from './intents';

/** All that our code ever knows of a card that is being typed. */
export interface CardState {
  readonly brand: string | null;
  readonly complete: boolean;
  readonly last4: string | null;
}

export interface CardFieldProps {
  readonly onChange: (card: CardState) => void;
}

/** The payment service's own code, on the phone and in the browser, or its stand-in. */
export interface PaymentSdk {
  readonly CardField: ComponentType<CardFieldProps>;
  readonly readIntent: (kind: IntentKind, clientSecret: string) => Promise<Answer>;
  readonly confirm: (kind: IntentKind, confirmation: Confirmation) => Promise<Answer>;
}

export interface SdkProps {
  readonly publishableKey: string;
  /** The account that gets the payments, if not the app owner's. */
  readonly connectedAccount?: string | undefined;
  readonly api: PaymentApi;
  readonly children: ReactNode;
}

const Context = createContext<PaymentSdk | null>(null);

export const SdkContext = Context.Provider;

export function usePaymentSdk(): PaymentSdk {
  const sdk = use(Context);
  if (!sdk) throw new Error('A payment form needs the payment SDK around it.');
  return sdk;
}
