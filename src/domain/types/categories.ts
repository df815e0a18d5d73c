import type {
  AdPurpose,
  CategoryFieldFilterType,
  CategoryFieldRole,
  CategoryFieldValueType,
  CategoryRole,
  ChoiceType,
} from "../constants";
import type { TwoLanguages } from "./texts";

interface CategoryFields {
  id: number;
  externalID: string;
  name: string;
  slug: string;
  /** 0 at the top. */
  level: number;
  parentID: number | null;
  displayPriority: number;
  roles: CategoryRole[];
  purpose?: AdPurpose;
  /** The location levels that an ad of the category may use. */
  locationDepthLimits: { min?: number; max?: number } | null;
  configurations: { featuredAdsGroupSize?: number; eliteAdsGroupSize?: number };
  statistics?: { activeCount?: number | null };
}

/** A category as the backend sends it, in the language asked for. */
export interface CategoryDocument extends CategoryFields {
  nameShort: string | null;
  children: CategoryDocument[];
}

export interface Category extends CategoryFields {
  /** The short name where there is one. */
  displayName: string;
  children: Category[];
}

/** An entry of an ad's category path, top level first. */
export interface AdCategory {
  id: number;
  externalID: string;
  level: number;
  name: string;
  slug: string;
}

export interface AdCategoryDocument
  extends Omit<AdCategory, "name" | "slug">,
    TwoLanguages<"name" | "slug"> {}

/** A choice as the backend sends it. */
interface CategoryFieldChoiceDocument {
  id: number;
  value: string;
  label: string;
  displayPriority: number | null;
  slug?: string;
}

/** Choices under "all", or under the id of the parent field's choice that offers them. */
export type CategoryFieldChoices<Choice = CategoryFieldChoiceDocument> = Record<string, Choice[]>;

interface CategoryFieldProperties {
  id: number;
  /** Names the value in an ad's extra fields. */
  attribute: string;
  name: string;
  /** None for a field that all categories share. */
  categoryID: number | null;
  filterType: CategoryFieldFilterType;
  valueType: CategoryFieldValueType;
  roles?: CategoryFieldRole[];
  isMandatory: boolean;
  displayPriority: number;
  groupIndex: number;
  minValue: number | null;
  maxValue: number | null;
  minLength: number | null;
  maxLength: number | null;
  state: string;
  placeholder?: string;
  maxFieldFacetSize?: number;
}

interface CategoryFieldChoiceGroupDocument {
  label: string;
  displayPriority: number;
  choices: CategoryFieldChoices;
}

/** A category field as the backend sends it and as the store keeps it, with the choices for every parent choice. */
export interface CategoryFieldDocument extends CategoryFieldProperties {
  choices: CategoryFieldChoices;
  choiceGroups?: CategoryFieldChoiceGroupDocument[] | Record<string, CategoryFieldChoiceGroupDocument>;
}

export interface CategoryFieldChoice {
  id?: number;
  /** What an ad's extra field holds; none for "Any" and for headings. */
  value: string | number | null;
  label: string;
  /** Null for a choice that is no longer offered. */
  displayPriority: number | null;
  /** The parent field's choice under which this one is offered. */
  parentID?: number | null;
  slug?: string | null;
  /** Only "Any" has one. */
  key?: string;
  choiceType?: ChoiceType;
}

export interface CategoryFieldChoiceGroup {
  label: string;
  displayPriority: number;
  choices: CategoryFieldChoice[];
}

/** A category field with the choices that apply to the values already chosen: what filters and forms show. */
export interface CategoryField extends CategoryFieldProperties {
  choices: CategoryFieldChoice[];
  choiceGroups: CategoryFieldChoiceGroup[];
}
