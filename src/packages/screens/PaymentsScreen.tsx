import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { PaymentsList } from "../components/payments/PaymentsList";
import { PaymentSortingProvider, SortPaymentsButton } from "../components/payments/sorting";

export default function PaymentsScreen() {
  return (
    <PaymentSortingProvider>
      <Screen header={<BackHeader title={_("Payments")} accessoryRight={SortPaymentsButton} />}>
        <PaymentsList />
      </Screen>
    </PaymentSortingProvider>
  );
}
