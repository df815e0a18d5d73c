import { useFresh } from "src/api/fresh";
import { _, DraftFiltersType, i18n, Resource, useSelector } from "src/core";
import { LeadType, LeadUtils } from "src/domain";
import { Filter, TextInputFilter } from "src/filters/drafts";
import { selectIsUserProAdmin } from "src/session";
import { selectAgencyAgents } from "../agents/selectors";
import { toChoices } from "../filters/choices";
import { DateRangeFilter, FiltersForm, SearchFilter } from "../filters/components";

const KEY = DraftFiltersType.PRO_TOOL_LEADS;
const TYPES = [LeadType.PHONE, LeadType.SMS, LeadType.WHATSAPP, LeadType.CHAT];

const createLeadTypeChoices = () =>
  toChoices(TYPES.map((type) => [type, LeadUtils.getLeadTypeDisplayValue(type, i18n)]));

const LeadTypeFilter = () => (
  <Filter
    draftFilterKey={KEY}
    field={{
      attribute: "leadType",
      name: _("Lead Type"),
      filterType: "single_choice_inline",
      choices: createLeadTypeChoices(),
    }}
  />
);

function AgentsFilter() {
  useFresh(Resource.AGENCY_AGENTS);
  const choices = toChoices(
    useSelector(selectAgencyAgents).map(({ userExternalID, name }) => [userExternalID, name]),
  );
  return (
    choices.length > 0 && (
      <Filter
        draftFilterKey={KEY}
        field={{ attribute: "agentExternalIDs", name: _("Agent"), filterType: "multiple_choice", choices }}
      />
    )
  );
}

const AdFilter = () => (
  <TextInputFilter
    draftFilterKey={KEY}
    attribute="adExternalID"
    size="large"
    title={_("Ad ID")}
    placeholder={_("eg. 1074528204")}
  />
);

export default function LeadsFilters() {
  const isAdmin = useSelector(selectIsUserProAdmin);
  return (
    <FiltersForm draftFilterKey={KEY}>
      <SearchFilter draftFilterKey={KEY} attribute="freeTextSearch" placeholder={_("Search keyword")} />
      <LeadTypeFilter />
      <DateRangeFilter draftFilterKey={KEY} attribute="dateInterval" title={_("Date Range")} />
      {isAdmin && <AgentsFilter />}
      <AdFilter />
    </FiltersForm>
  );
}
