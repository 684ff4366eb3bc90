import { useState } from 'react';
import { View } from 'react-native';
import { endOf, noCard, toCard } from './card';
import { Banner } from './controls/Banner';
import { CardButton } from './controls/CardButton';
import { CardInput } from './controls/CardInput';
import { CardLabel } from './controls/CardLabel';
import { formatMoney } from './formatMoney';
import { usePayment, type PaymentProps } from './usePayment';

interface Props extends PaymentProps {
  /** Takes another card than the saved one. */
  readonly onChangeCard?: () => void;
}

/** Charges a fixed amount once, then shows the receipt. */
export function PaymentForm({ onChangeCard, ...props }: Props) {
  const { currency, chargeDescription, receiptInfo, submitButton = {}, savedMethod, connected } = props;
  const { status, receipt, pay } = usePayment(props);
  const [typedCard, setTypedCard] = useState(noCard);
  const card = savedMethod ? toCard(savedMethod) : typedCard;

  if (receipt) {
    return (
      <Banner
        type="success"
        icon="check-circle"
        header={chargeDescription?.chargeDescriptionText || 'Successful payment!'}
        text={`•••• ••••\u00a0•••• ${endOf(receipt.card)} charged ${formatMoney(receipt.amount, currency)}`}
      />
    );
  }
  return (
    <View>
      {status.type === 'ERROR' && <Banner type="error" text={status.message} />}
      <CardLabel>Credit or debit card</CardLabel>
      {savedMethod ? (
        <>
          <Banner
            type="info"
            icon="credit-card"
            header="Saved payment method found!"
            text={`${card.brand} •••• •••• ••••\u00a0${card.last4}`}
          />
          <CardButton title="CHANGE CARD" backgroundColor="#cccccc" handlePress={onChangeCard} />
        </>
      ) : (
        <CardInput onChange={setTypedCard} />
      )}
      <CardButton
        title={submitButton.submitButtonLabel || 'PAY NOW'}
        backgroundColor={submitButton.backgroundColor}
        color={submitButton.color}
        loading={status.type === 'LOADING'}
        disabled={status.type === 'LOADING' || (connected !== undefined && !receiptInfo?.receiptEmail)}
        handlePress={() => pay(card)}
      />
    </View>
  );
}
