import type {
  AttributeList,
  ElasticBackendOptions,
  FuzzySettings,
  SearchFilter,
  SearchSettings,
  SortOption,
  SuggestRequest,
} from "src/search/engine";

interface TypedTextOptions {
  indexName: string;
  /** Shorter texts find nothing; 3 when absent. */
  minimumQueryLength?: number | null;
}

export interface ElasticSuggestionsOptions
  extends TypedTextOptions,
    Pick<SuggestRequest, "fuzzy" | "contexts" | "skipDuplicates"> {
  suggestOptions: Pick<SuggestRequest, "attribute" | "mode" | "length">;
  /** Also finds documents whose attribute is the whole text in lower case. */
  exactMatchOptions?: {
    attribute: string;
    length: number;
    filters?: readonly SearchFilter[];
    sort?: SortOption;
  };
  /** Whole documents when absent. */
  attributesToRetrieve?: AttributeList;
  timeoutSeconds?: number;
  /** In place of those of the search state. */
  backendOptions?: ElasticBackendOptions;
}

export interface SuggestedCompletionsOptions extends TypedTextOptions {
  fuzzy?: FuzzySettings | false;
  fields?: readonly string[];
  /** Documents whose attribute is the typed text come first, then those that hold its words there. */
  nameAttribute?: string;
  filters?: readonly SearchFilter[];
  searchOptions?: SearchSettings;
}
