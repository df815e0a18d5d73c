import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, useActiveIndexName } from "src/core";
import { computeLocationDisplayName, type Location } from "src/domain";
import { Text } from "src/kit";
import { ExactFilter } from "src/search/engine";
import {
  createLocationSuggestionsOptions,
  type SuggestedCompletionsOptions,
  useCompletionSearch,
} from "src/search/slots";
import { Dimensions } from "src/theme";
import { AutoCompleteInput, type AutoCompleteInputProps } from "../inputs";
import type { Choice } from "../rows";
import { ErrorMessageWithRetry } from "../states";

const MOST_SUGGESTIONS = 3;

/** A location that was saved elsewhere may carry its name alone. */
export interface NamedLocation extends Partial<Location> {
  name: string;
  /** The name is what someone typed without choosing a location yet. */
  isTyped?: boolean;
}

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
  onChange: (choice: Choice<NamedLocation> | null) => void;
  level: number;
  hierarchyID?: number;
  placeHolder?: string;
}

/** A location found by typing. Until one is chosen, the value is the typed text, which the rules refuse. */
export const LocationAutoCompleteInput = memo(function LocationAutoCompleteInput({
  value,
  onChange,
  level,
  hierarchyID,
  placeHolder = "",
  ...input
}: LocationAutoCompleteInputProps) {
  const text = value?.name ?? "";
  const [chosen, setChosen] = useState<NamedLocation>();
  if (value && !value.isTyped && value !== chosen) {
    setChosen(value);
  }
  // Whoever takes back a slip of the finger has their location again.
  const read = (name: string) => (name === chosen?.name ? chosen : { name, isTyped: true });
  const type = (name: string) => onChange(name.trim() ? { label: name, value: read(name) } : null);
  const {
    answer: hits,
    outcome,
    askAgain,
  } = useCompletionSearch<Location>(text, useSuggestionOptions(level, hierarchyID));
  const suggestions = useMemo(
    () =>
      hits.map((hit) => ({
        label: computeLocationDisplayName(hit) ?? hit.name,
        value: hit,
        key: String(hit.id),
      })),
    [hits],
  );
  const whenEmpty = {
    answered: (
      <Text isNews appearance="hint">
        {_("No results available")}
      </Text>
    ),
    failed: <ErrorMessageWithRetry subtitle={_("locations")} onRetryPress={askAgain} />,
  };
  return (
    <AutoCompleteInput
      placeholder={placeHolder}
      {...addTestID("autoCompleteInput")}
      {...input}
      value={text}
      onTextChange={type}
      onSelect={(choice) => choice && onChange(choice)}
      suggestions={suggestions}
      whenEmpty={outcome && value?.isTyped ? <View style={styles.note}>{whenEmpty[outcome]}</View> : null}
    />
  );
});

const styles = StyleSheet.create({
  note: { alignItems: "center", paddingVertical: Dimensions.primarySpacing },
});
