import { type ComponentType, useCallback, useMemo } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useHitsEnhancers } from "src/api/settings";
import { _, FilterValues, ListViewTypes, useSelector } from "src/core";
import { Text } from "src/kit";
import {
  type CountedRowRenderer,
  insertInitialElementsEnhancer,
  ReduxlessSearchList,
  useCardRenderer,
} from "src/listing";
import { insertNoResultsElement } from "src/search";
import { newlyListedBasedOption, SearchRequestFacetType, type SearchSettings } from "src/search/engine";
import { Dimensions } from "src/theme";
import type { AgencyProfile, SellerProfile } from "../../types";
import { selectSearchParams } from "../selectors";
import { type AdCounts, AgencyProfileSummary, ProfileSummary } from "./summaries";

const HEADER_ROW = [{ viewType: ListViewTypes.LIST_HEADER }];
const LAYOUT = { elementsConfig: { [ListViewTypes.LIST_HEADER]: { height: 280 } } };

/** The facet counts all ads of the profile, whatever else they are filtered by. */
const createSearchOptions = (attribute: string): SearchSettings => ({
  hitsPerPage: 12,
  sort: newlyListedBasedOption,
  facets: [
    {
      type: SearchRequestFacetType.COMPLEX,
      attribute: "totalHits",
      uniqueAttribute: attribute,
      includedFilterAttributes: [{ attribute, exact: true }],
    },
  ],
});

function useSellerHitsEnhancers() {
  const ofEdition = useHitsEnhancers();
  return useMemo(() => [...ofEdition, insertInitialElementsEnhancer, insertNoResultsElement], [ofEdition]);
}

function createAdsList<Profile extends { externalID: string }>(
  parameter: "userExternalID" | "agencyExternalID",
  attribute: string,
  Summary: ComponentType<AdCounts & { profile: Profile }>,
) {
  const searchOptions = createSearchOptions(attribute);
  return function ProfileAdsList({ profile }: { profile: Profile }) {
    const { bottom } = useSafeAreaInsets();
    const applied = useSelector(selectSearchParams);
    const searchParams = useMemo(
      () => ({ ...applied, [parameter]: profile.externalID }),
      [applied, profile.externalID],
    );
    const renderCard = useCardRenderer();
    const renderRow = useCallback<CountedRowRenderer>(
      (viewType, row, { allHitsCount, totalHitsNumber }) => {
        if (viewType === ListViewTypes.LIST_HEADER) {
          return <Summary profile={profile} totalAds={allHitsCount} adsCount={totalHitsNumber} />;
        }
        return viewType === ListViewTypes.NO_RESULTS ? <NoResults /> : renderCard(viewType, row);
      },
      [profile, renderCard],
    );
    return (
      <ReduxlessSearchList
        searchParams={searchParams}
        searchOptions={searchOptions}
        enhancers={useSellerHitsEnhancers()}
        initialElements={HEADER_ROW}
        layoutConfig={LAYOUT}
        renderRow={renderRow}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    );
  };
}

const NoResults = () => (
  <Text category="h5" style={styles.noResults}>
    {_("No results available")}
  </Text>
);

/** A profile's summary above its ads, newest first. */
export const SellerAdsList = createAdsList<SellerProfile>(
  "userExternalID",
  FilterValues.user,
  ProfileSummary,
);
export const AgencyAdsList = createAdsList<AgencyProfile>(
  "agencyExternalID",
  FilterValues.agency,
  AgencyProfileSummary,
);

const styles = StyleSheet.create({ noResults: { textAlign: "center", margin: Dimensions.sectionSpacing } });
