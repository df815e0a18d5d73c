import { useState } from "react";
import { StyleSheet } from "react-native";
import { usePopularLocationsCount } from "src/api/settings";
import { _, type LocationRefineAction, nameComparator, toPlainLetters } from "src/core";
import { AnimatedFreeTextSearchInput } from "src/generic";
import { Dimensions } from "src/theme";
import type { LocationRow, TrackingParameters } from "../../types";
import { isForSelling } from "../options";
import { LocationSections, NoPlaceFound } from "./LocationSections";
import { LocationHit } from "./rows";

interface ChildrenProps {
  refinementAction: LocationRefineAction;
  trackingParams?: TrackingParameters | null;
  parentName: string;
}

interface SectionedLocationListProps extends ChildrenProps {
  data: readonly LocationRow[];
  /** Whether the rows carry numbers of ads. */
  isUsingFacetedLocations: boolean;
}

const mostAdsFirst = (one: LocationRow, other: LocationRow) => (other.count ?? 0) - (one.count ?? 0);

export function SectionedLocationList({
  data,
  parentName: refinedLocationName,
  isUsingFacetedLocations,
  refinementAction,
  trackingParams,
}: SectionedLocationListProps) {
  const popularCount = usePopularLocationsCount();
  const children = data.filter(({ isSeeAllOption }) => !isSeeAllOption);
  const hasPopular = isUsingFacetedLocations && children.length > popularCount;
  const sections = [
    { key: "whole", data: data.filter(({ isSeeAllOption }) => isSeeAllOption) },
    {
      key: "popular",
      title: _("Popular in {refinedLocationName}", { refinedLocationName }),
      data: hasPopular ? [...children].sort(mostAdsFirst).slice(0, popularCount) : [],
    },
    {
      key: "all",
      title: isUsingFacetedLocations ? _("All in {refinedLocationName}", { refinedLocationName }) : undefined,
      data: [...children].sort(nameComparator),
    },
  ];
  return (
    <LocationSections
      testID="childLocationsList"
      sections={sections.filter((section) => section.data.length > 0)}
      titleStyle={styles.title}
      whenEmpty={<NoPlaceFound />}
      renderRow={(location) => (
        <LocationHit
          location={location}
          refinementAction={refinementAction}
          trackingParameters={trackingParams}
        />
      )}
    />
  );
}

interface ChildLocationsListProps extends ChildrenProps {
  locations: readonly LocationRow[];
}

/** The children of one place, with a search among them. */
export function ChildLocationsList({ locations, ...list }: ChildLocationsListProps) {
  const [text, setText] = useState("");
  return (
    <>
      <AnimatedFreeTextSearchInput
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="off"
        placeholder={_("Search in {parentName}", { parentName: list.parentName })}
        value={text}
        onChangeText={setText}
        style={styles.search}
      />
      <SectionedLocationList
        {...list}
        data={locations.filter(({ name }) => toPlainLetters(name).includes(toPlainLetters(text)))}
        isUsingFacetedLocations={!isForSelling(list.refinementAction)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginBottom: Dimensions.ternarySpacing, flexShrink: 0 },
  title: { textTransform: "uppercase" },
});
