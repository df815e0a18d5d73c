import { useFresh } from "src/api/fresh";
import {
  _,
  CategoryRefineAction,
  DraftFiltersType,
  LocationRefineAction,
  Resource,
  useSelector,
} from "src/core";
import { computeLocationDisplayName, type Location } from "src/domain";
import { FilterContainer } from "src/filters";
import { DraftCategoryFilter, Filter, useDraftFilterValue } from "src/filters/drafts";
import { FilterRow } from "src/generic";
import { useNavigateToLocationFilters } from "src/navigation";
import { selectIsUserProAdmin } from "src/session";
import { EventName, PageSection, PageType } from "src/tracking";
import { createAdProductChoices, createStatusChoices } from "../ads/filters/choices";
import { selectAgencyAgents } from "../agents/selectors";
import { toChoices } from "../filters/choices";
import { DateRangeFilter, FiltersForm, SearchFilter } from "../filters/components";

const KEY = DraftFiltersType.PRO_TOOL_ADS;
const trackingParameters = { page_type: PageType.PRO_TOOL_FILTERS, page_section: PageSection.BODY };
const categoryClick = { event: EventName.CATEGORIES_CLICK, parameters: trackingParameters };

function LocationFilter() {
  const name = computeLocationDisplayName(useDraftFilterValue<Location>("location", KEY)) ?? undefined;
  const openPicker = useNavigateToLocationFilters({
    refineAction: LocationRefineAction.REFINE_FOR_PRO_TOOL_ADS_FILTERS,
    defaultValue: name,
    trackingParams: trackingParameters,
  });
  return (
    <FilterContainer>
      <FilterRow title={_("Location")} text={name ?? _("Any")} onPress={openPicker} />
    </FilterContainer>
  );
}

function AgentsFilter() {
  useFresh(Resource.AGENCY_AGENTS);
  const choices = toChoices(
    useSelector(selectAgencyAgents).map(({ externalID, name }) => [externalID, name]),
  );
  return (
    choices.length > 0 && (
      <Filter
        draftFilterKey={KEY}
        field={{ attribute: "agentExternalID", name: _("Agent"), filterType: "single_choice", choices }}
      />
    )
  );
}

const createTextInputFilters = (isAdmin: boolean) => [
  ...(isAdmin ? [{ attribute: "agentCode", title: _("Agent Code"), placeholder: _("eg. 42358") }] : []),
  { attribute: "phoneNumber", title: _("Phone number"), placeholder: _("Enter phone number") },
  { attribute: "adExternalID", title: _("Ad external reference"), placeholder: _("eg. 113123131") },
];

export default function AdFiltersScreen() {
  const isAdmin = useSelector(selectIsUserProAdmin);
  return (
    <FiltersForm draftFilterKey={KEY}>
      <SearchFilter draftFilterKey={KEY} attribute="freeTextQuery" placeholder={_("Search keyword")} />
      <DraftCategoryFilter
        draftFilterKey={KEY}
        refineAction={CategoryRefineAction.REFINE_PRO_TOOL_ADS_CATEGORY}
        pressed={categoryClick}
        hidesTopLevel={false}
      />
      <LocationFilter />
      <Filter
        draftFilterKey={KEY}
        field={{
          attribute: "adStatus",
          name: _("Ad status"),
          filterType: "single_choice",
          choices: createStatusChoices(),
        }}
      />
      <Filter
        draftFilterKey={KEY}
        field={{
          attribute: "product",
          name: _("Product"),
          filterType: "multiple_choice",
          choices: createAdProductChoices(),
        }}
      />
      <DateRangeFilter
        draftFilterKey={KEY}
        attribute="publishedAt"
        title={_("Published Date")}
        calendarTitle={_("Choose Published Date")}
      />
      {isAdmin && <AgentsFilter />}
      {createTextInputFilters(isAdmin).map((field) => (
        <SearchFilter key={field.attribute} draftFilterKey={KEY} {...field} />
      ))}
    </FiltersForm>
  );
}
