import { memo, useEffect, useMemo, useState } from "react";
import { addTestID, useActiveIndexName } from "src/core";
import { computeLocationDisplayName, type Location } from "src/domain";
import { ExactFilter } from "src/search/engine";
import {
  createLocationSuggestionsOptions,
  type SuggestedCompletionsOptions,
  useSuggestedCompletions,
} from "src/search/slots";
import { AutoCompleteInput, type AutoCompleteInputProps } from "../inputs";
import type { Choice } from "../rows";

const MOST_SUGGESTIONS = 3;

/** A location that was saved elsewhere may carry its name alone. */
export type NamedLocation = Pick<Location, "name"> & Partial<Location>;

/** Locations of one level, on request only those beneath a parent. */
function useSuggestionOptions(level: number, hierarchyID?: number): SuggestedCompletionsOptions {
  const { locations } = useActiveIndexName();
  return useMemo(() => {
    const options = createLocationSuggestionsOptions(locations);
    const beneath = hierarchyID ? [new ExactFilter({ attribute: "hierarchy.id", value: hierarchyID })] : [];
    return {
      ...options,
      fields: ["query"],
      filters: [new ExactFilter({ attribute: "level", value: level }), ...beneath],
      searchOptions: { ...options.searchOptions, hitsPerPage: MOST_SUGGESTIONS },
    };
  }, [locations, level, hierarchyID]);
}

interface LocationAutoCompleteInputProps
  extends Omit<
    AutoCompleteInputProps<Choice<Location>>,
    "value" | "onTextChange" | "onSelect" | "suggestions"
  > {
  value?: NamedLocation | null;
  onChange: (choice: Choice<Location> | null) => void;
  level: number;
  hierarchyID?: number;
  placeHolder?: string;
}

/** A location found by typing. While someone types, none is chosen. */
export const LocationAutoCompleteInput = memo(function LocationAutoCompleteInput({
  value,
  onChange,
  level,
  hierarchyID,
  placeHolder = "",
  ...input
}: LocationAutoCompleteInputProps) {
  const [text, setText] = useState(value?.name ?? "");
  useEffect(() => {
    if (value) {
      setText(value.name);
    }
  }, [value]);
  const hits = useSuggestedCompletions<Location>(text, useSuggestionOptions(level, hierarchyID));
  const suggestions = useMemo(
    () =>
      hits.map((hit) => ({
        label: computeLocationDisplayName(hit) ?? hit.name,
        value: hit,
        key: String(hit.id),
      })),
    [hits],
  );
  return (
    <AutoCompleteInput
      placeholder={placeHolder}
      {...addTestID("autoCompleteInput")}
      {...input}
      value={text}
      onTextChange={setText}
      onSelect={onChange}
      suggestions={suggestions}
    />
  );
});
