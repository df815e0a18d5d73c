import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import {
  BuyPackagesList,
  BuyPackagesPlaceholders,
  ContactSalesSection,
  CurrencySelection,
  useChooseAndBuyPackages,
  useIsFetchingPackages,
} from "src/packages";
import { Dimensions } from "src/theme";
import { SellSuccessScreen } from "../components/SellSuccessScreen";
import { ON_SUCCESS_SCREEN } from "../constants";

export default function SellSuccessBuyPackagesScreen() {
  const { ad, referer } = useRouteParams(MainRoutes.SELL_SUCCESS_BUY_PACKAGES);
  const { onSubmit, ...choice } = useChooseAndBuyPackages(ad, ON_SUCCESS_SCREEN);
  const isFetching = useIsFetchingPackages();
  return (
    <SellSuccessScreen
      ad={ad}
      referer={referer}
      title={_("Buy upsell option for your ad")}
      submitButtonText={_("Proceed to Pay")}
      submitButtonCallback={onSubmit}
      disableSubmitButton={isFetching || !choice.selectedChoiceID}
    >
      {isFetching ? (
        <BuyPackagesPlaceholders />
      ) : (
        <>
          <CurrencySelection />
          <BuyPackagesList {...choice} ad={ad} trackingParams={ON_SUCCESS_SCREEN} />
          <ContactSalesSection style={styles.contactSales} />
        </>
      )}
    </SellSuccessScreen>
  );
}

const styles = StyleSheet.create({ contactSales: { marginBottom: Dimensions.primarySpacing } });
