import { BillingAndPackagesList, useBillingAndPackagesData, usePaymentsOption } from "src/account/billing";
import { Screen } from "src/generic";
import { BillingAndPackagesHeader } from "../components/titledHeaders";

export default function BillingAndPackagesScreen() {
  const options = [...useBillingAndPackagesData(), usePaymentsOption()];
  return (
    <Screen header={<BillingAndPackagesHeader />}>
      <BillingAndPackagesList options={options} />
    </Screen>
  );
}
