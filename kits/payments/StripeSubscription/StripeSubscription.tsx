import { useState } from 'react';
import { View } from 'react-native';
import type { Subscription } from '../api';
import { endOf, noCard, toCard } from '../card';
import { Banner } from '../controls/Banner';
import { CardButton } from '../controls/CardButton';
import { CardInput } from '../controls/CardInput';
import { CardLabel } from '../controls/CardLabel';
import { Link } from '../controls/Link';
import { formatMoney } from '../formatMoney';
import type { CardState } from '../sdk/contract';
import { withStripeProvider } from '../withProvider';
import { useSubscription, type SubscriptionProps } from './useSubscription';

/** Starts a subscription, shows the running one, changes its card and ends it. */
export const StripeSubscription = withStripeProvider<SubscriptionProps>(props => {
  const { submitButtonLabel, backgroundColor, color } = props.submitButton ?? {};
  const { status, found, isFinding, start, changeCard, stop } = useSubscription(props);
  const [card, setCard] = useState(noCard);
  const [isEditing, setEditing] = useState(false);

  const edit = (editing: boolean) => () => {
    setCard(noCard);
    setEditing(editing);
  };
  const isBusy = status.type === 'LOADING';
  const busy = { loading: isBusy, disabled: isBusy };

  if (status.type === 'SUCCESS') {
    return <Banner type="success" icon="check-circle" header={status.message} />;
  }
  if (isEditing && !found?.subscription) {
    return (
      <View>
        <Banner
          type="info"
          icon="cancel"
          header="You have been unsubscribed."
          text="You will not be charged for any future payments."
        />
        <Link handlePress={edit(false)}>Back to Settings</Link>
      </View>
    );
  }
  if (found?.subscription && !isEditing) {
    const paysWith = found.savedMethod ? toCard(found.savedMethod) : noCard;
    return (
      <View>
        <Banner
          type="info"
          icon="card-membership"
          header="You are subscribed!"
          text={tellNextBill(found.subscription, paysWith)}
        />
        <Link handlePress={edit(true)}>Subscription Settings</Link>
      </View>
    );
  }
  return (
    <View>
      {status.type === 'ERROR' && <Banner type="error" text={status.message} />}
      <CardLabel>Credit or debit card</CardLabel>
      <CardInput onChange={setCard} />
      {isEditing ? (
        <>
          <CardButton
            title="UPDATE"
            {...{ backgroundColor, color, ...busy }}
            handlePress={() => props._attend(changeCard(card.complete))}
          />
          <CardButton
            title="STOP SUBSCRIPTION"
            backgroundColor="#dd3300"
            color="#f0f0f0"
            {...busy}
            handlePress={() => props._attend(stop())}
          />
          <Link handlePress={edit(false)}>Cancel</Link>
        </>
      ) : (
        <CardButton
          title={submitButtonLabel || 'START SUBSCRIPTION'}
          {...{ backgroundColor, color }}
          // Whoever has a subscription already must not start another.
          loading={isBusy || isFinding}
          disabled={isBusy || !found}
          handlePress={() => props._attend(start(card.complete))}
        />
      )}
    </View>
  );
});

function tellNextBill({ plan, current_period_end }: Subscription, card: CardState): string {
  const { amount, currency = 'usd' } = plan;
  const price = /^usd$/i.test(currency) ? `$ ${(amount / 100).toFixed(2)}` : formatMoney(amount, currency);
  const day = new Date(current_period_end * 1000);
  const date = [day.getMonth() + 1, day.getDate(), day.getFullYear()].join('/');
  return `Your next bill of ${price} will be automatically charged to the card ••••\u00a0•••• •••• ${endOf(card)} on ${date}`;
}
