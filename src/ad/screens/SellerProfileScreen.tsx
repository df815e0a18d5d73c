import { _, EMPTY_ARRAY, Resource } from "src/core";
import { Screen, StatusBar } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { SellerProfileHeader } from "../headers/SellerProfileHeader";
import { SellerAdsList } from "../profiles/components/adsLists";
import { MissingProfile } from "../profiles/components/MissingProfile";
import { useClearFiltersOnScreenLeave, useSellerProfile } from "../profiles/hooks";

export default function SellerProfileScreen() {
  const { externalID, title, hideOptions } = useRouteParams(MainRoutes.SELLER_PROFILE);
  const profile = useSellerProfile(externalID);
  useClearFiltersOnScreenLeave();
  return (
    <Screen
      edges={EMPTY_ARRAY}
      header={
        <SellerProfileHeader sellerExternalID={profile?.externalID} title={title} hideOptions={hideOptions} />
      }
    >
      <StatusBar />
      {profile ? (
        <SellerAdsList key={externalID} profile={profile} />
      ) : (
        <MissingProfile
          resource={Resource.SELLER_PROFILE}
          externalID={externalID}
          subtitle={_("user profile")}
        />
      )}
    </Screen>
  );
}
