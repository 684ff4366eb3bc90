import { useMemo, useRef, useState } from 'react';
import type { Result } from '../api';
import { Question } from './Question';
import { SdkContext, type PaymentSdk, type SdkProps } from './contract';
import { failed, type Answer, type Asks, type Intent } from './intents';
import { TestCardField } from './TestCardField';
import type { TestCard } from './testCards';

const toAnswer = ({ data, error }: Result<Intent | Asks>): Answer =>
  data && data.state !== 'asks' ? { ok: true, intent: data } : failed(error?.message ?? error?.reason);

/** Takes the place of the payment SDK where there is no real service: it knows only cards for tests. */
export function StandIn({ api, children }: SdkProps) {
  const typed = useRef<TestCard | null>(null);
  const [answer, setAnswer] = useState<((isApproved: boolean) => void) | null>(null);

  const sdk = useMemo<PaymentSdk>(() => {
    const askOwner = () =>
      new Promise<boolean>(resolve =>
        setAnswer(() => (isApproved: boolean) => {
          setAnswer(null);
          resolve(isApproved);
        }),
      );
    return {
      CardField: ({ onChange }) => (
        <TestCardField
          onChange={(state, card) => {
            typed.current = card;
            onChange(state);
          }}
        />
      ),
      readIntent: async (kind, clientSecret) => toAnswer(await api.readIntent(kind, clientSecret)),
      async confirm(kind, confirmation) {
        const card = confirmation.savedMethod ? null : typed.current;
        const first = await api.confirmIntent(kind, confirmation, card, false);
        if (first.data?.state !== 'asks') return toAnswer(first);
        if (await askOwner()) return toAnswer(await api.confirmIntent(kind, confirmation, card, true));
        return failed('Your bank did not confirm the payment. Please choose another card.');
      },
    };
  }, [api]);

  return (
    <SdkContext value={sdk}>
      {children}
      {answer && <Question answer={answer} />}
    </SdkContext>
  );
}
