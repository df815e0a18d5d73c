import { _, EMPTY_ARRAY, Resource } from "src/core";
import { BackHeader, Screen, StatusBar } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AgencyAdsList } from "../profiles/components/adsLists";
import { MissingProfile } from "../profiles/components/MissingProfile";
import { useAgencyProfile, useClearFiltersOnScreenLeave } from "../profiles/hooks";

export default function AgencyProfileScreen() {
  const { agencyExternalID, title = "" } = useRouteParams(MainRoutes.AGENCY_PROFILE);
  const profile = useAgencyProfile(agencyExternalID);
  useClearFiltersOnScreenLeave();
  return (
    <Screen edges={EMPTY_ARRAY} header={<BackHeader title={title} />}>
      <StatusBar />
      {profile ? (
        <AgencyAdsList key={agencyExternalID} profile={profile} />
      ) : (
        <MissingProfile
          resource={Resource.AGENCY_PROFILE}
          externalID={agencyExternalID}
          subtitle={_("Agency profile")}
        />
      )}
    </Screen>
  );
}
