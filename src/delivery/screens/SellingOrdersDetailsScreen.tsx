import { Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { SellingOrdersList } from "../components/orders/SellingOrdersList";
import { SellingOrdersHeader } from "../components/titledHeaders";

export default function SellingOrdersDetailsScreen() {
  const { adTitle, adExternalID, adStatus } = useRouteParams(MainRoutes.SELLING_DELIVERY_ORDER_DETAILS);
  return (
    <Screen header={<SellingOrdersHeader adTitle={adTitle} />}>
      <SellingOrdersList adExternalID={adExternalID} adStatus={adStatus} />
    </Screen>
  );
}
