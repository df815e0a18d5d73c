import type { ComponentType, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useShowBuyBusinessPackages } from "src/account";
import { useIsResourceInErrorState, useResetResource } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, Resource, useSelector } from "src/core";
import type { Ad, Order, PackageOffer } from "src/domain";
import { useCallbackBeforeLeaveScreen } from "src/generic";
import { arrowKeys, Text } from "src/kit";
import { Dimensions } from "src/theme";
import type { EventParameters } from "src/tracking";
import { computePriceDiffPercentage } from "../../currency";
import { useHavePackagesFailed } from "../../offers";
import { BusinessPackagesBanner } from "../banners/bundleBanners";
import { LoadFailure } from "../LoadFailure";
import { ApplyPackageChoiceField, BuyPackageChoiceField } from "./choiceFields";
import { idOfOffer, idOfOrder, type PackageChoice } from "./hooks";
import { PackageSelectionItem } from "./PackageSelectionItem";
import { ApplyPackagesPlaceholders } from "./placeholders";
import { ApplyPackageSectionHeader, PackageSectionHeader } from "./sectionHeaders";

interface PackagesListProps<Entry> extends Omit<PackageChoice<Entry>, "onSubmit"> {
  ad: Ad;
  trackingParams: EventParameters;
  isBTTEnabledForFeaturedAds?: boolean;
  forceHideBusinessPackages?: boolean;
}

interface GroupedListProps<Entry> extends PackagesListProps<Entry> {
  Header: ComponentType<{ groupKey: string }>;
  renderRow: (entry: Entry, groupKey: string) => ReactNode;
  /** Stands in for entries that are not known. */
  standIn?: ReactNode;
}

function useClearPackagesBeforeLeaveScreen(): void {
  useCallbackBeforeLeaveScreen({ callback: useResetResource(Resource.PACKAGE_OFFERS) });
}

function GroupedList<Entry>(props: GroupedListProps<Entry>) {
  const { grouppedChoices, Header, renderRow, standIn, ad, trackingParams, forceHideBusinessPackages } =
    props;
  useClearPackagesBeforeLeaveScreen();
  const offersBundles = useShowBuyBusinessPackages() && !forceHideBusinessPackages;
  const groups = Object.entries(grouppedChoices);
  return (
    <View style={styles.list}>
      {groups.length === 0 ? (
        standIn || (
          <Text category="h5" role="heading" style={styles.done}>
            {_("You are all done")}
          </Text>
        )
      ) : (
        <View
          role="radiogroup"
          aria-label={_("Packages")}
          {...arrowKeys({ among: "radio", axis: "vertical", chooses: true })}
          style={styles.groups}
        >
          {groups.map(([groupKey, entries]) => (
            <View key={groupKey} style={styles.group}>
              <Header groupKey={groupKey} />
              {entries.map((entry) => renderRow(entry, groupKey))}
            </View>
          ))}
        </View>
      )}
      {offersBundles && <BusinessPackagesBanner trackingParameters={trackingParams} ad={ad} />}
    </View>
  );
}

/** The offers that can be bought for one ad. */
export function BuyPackagesList(props: PackagesListProps<PackageOffer>) {
  useFresh(Resource.PACKAGE_OFFERS);
  const { selectedChoiceID, onChange, isBTTEnabledForFeaturedAds = false } = props;
  const standIn = useHavePackagesFailed() && (
    <LoadFailure resource={Resource.PACKAGE_OFFERS} subtitle={_("packages")} />
  );
  const renderRow = (offer: PackageOffer) => (
    <PackageSelectionItem
      key={idOfOffer(offer)}
      isSelected={idOfOffer(offer) === selectedChoiceID}
      discountPercentage={computePriceDiffPercentage(offer.discountPrice, offer.price)}
      onPress={() => onChange(offer)}
    >
      <BuyPackageChoiceField choice={offer} isBTTEnabledForFeaturedAds={isBTTEnabledForFeaturedAds} />
    </PackageSelectionItem>
  );
  return <GroupedList {...props} Header={PackageSectionHeader} renderRow={renderRow} standIn={standIn} />;
}

function useUnknownOrdersStandIn(): ReactNode {
  const hasFailed = useIsResourceInErrorState(Resource.ORDERS);
  const isUnknown = useSelector((state) => state.orders.data === null);
  if (hasFailed) {
    return <LoadFailure resource={Resource.ORDERS} subtitle={_("orders")} />;
  }
  return isUnknown && <ApplyPackagesPlaceholders />;
}

/** The user's purchases that can be applied to one ad. */
export function ApplyPackagesList(props: PackagesListProps<Order>) {
  const { selectedChoiceID, onChange, isBTTEnabledForFeaturedAds = false } = props;
  const renderRow = (order: Order, groupKey: string) => (
    <PackageSelectionItem
      key={order.id}
      isSelected={idOfOrder(order) === selectedChoiceID}
      sectionType={groupKey}
      onPress={() => onChange(order)}
    >
      <ApplyPackageChoiceField choice={order} isBTTEnabledForFeaturedAds={isBTTEnabledForFeaturedAds} />
    </PackageSelectionItem>
  );
  return (
    <GroupedList
      {...props}
      Header={ApplyPackageSectionHeader}
      renderRow={renderRow}
      standIn={useUnknownOrdersStandIn()}
    />
  );
}

const { primarySpacing, sectionSpacing } = Dimensions;

const styles = StyleSheet.create({
  list: { gap: sectionSpacing, paddingHorizontal: primarySpacing, paddingBottom: primarySpacing },
  groups: { gap: sectionSpacing },
  group: { gap: primarySpacing },
  done: { textAlign: "center", paddingVertical: sectionSpacing },
});
