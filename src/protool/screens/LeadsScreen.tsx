import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { _, DraftFiltersType, i18n, Resource, useSelector } from "src/core";
import { LeadUtils } from "src/domain";
import { formatDateRange } from "src/filters/drafts";
import { MainRoutes, ProtoolRoutes, useOpener } from "src/navigation";
import { selectAgencyAgents } from "../agents/selectors";
import { PagedList } from "../components/PagedList";
import { FiltersBar } from "../filters/components";
import { CardPlaceholder, LeadsCard } from "../leads/LeadsCard";
import { selectLeads, selectLeadsFilters } from "../leads/selectors";
import type { ProToolLead } from "../leads/types";
import { ProToolScreen } from "./screenHeader";

function ActiveFiltersChips() {
  const { leadType, dateInterval, freeTextSearch, agentExternalIDs, adExternalID } =
    useSelector(selectLeadsFilters);
  const agents = useSelector(selectAgencyAgents);
  const leads = useSelector(selectLeads);
  // A removed agent's leads still name them.
  const nameAgent = (id: string) =>
    agents.find(({ userExternalID }) => userExternalID === id)?.name ??
    leads.find(({ agent }) => agent.id === id)?.agent.name;
  const applied = [
    { attribute: "leadType", text: leadType && LeadUtils.getLeadTypeDisplayValue(leadType, i18n) },
    { attribute: "dateInterval", text: dateInterval && formatDateRange(dateInterval) },
    { attribute: "freeTextSearch", text: freeTextSearch },
    ...(agentExternalIDs ?? []).map((value) => ({
      attribute: "agentExternalIDs",
      text: nameAgent(value) || _("Agent"),
      value,
    })),
    { attribute: "adExternalID", text: adExternalID && _("Ad ID: {0}", { 0: adExternalID }) },
  ];
  return (
    <FiltersBar
      draftFilterKey={DraftFiltersType.PRO_TOOL_LEADS}
      applied={applied}
      onOpen={useOpener(MainRoutes.PROTOOL_LEAD_FILTERS)}
    />
  );
}

const renderLead = (lead: ProToolLead) => <LeadsCard lead={lead} />;

function LeadsList() {
  const dispatch = useDispatch();
  const { fetch, nextPage } = useSelector((state) => state.protoolLeads);
  const filters = useSelector(selectLeadsFilters);
  const load = (reason: ResourceFetchReason) => {
    const page = (reason === ResourceFetchReason.LOAD_NEXT_PAGE && nextPage) || 1;
    dispatch(loadResource(Resource.PROTOOL_LEADS, reason, { ...fetch.params, ...filters, page }));
  };
  return (
    <PagedList
      // Whoever comes back from a call finds the lead where it was.
      holdsPlace
      resource={Resource.PROTOOL_LEADS}
      testID="leadsList"
      rows={useSelector(selectLeads)}
      renderRow={renderLead}
      fetch={fetch}
      filters={filters}
      hasMore={nextPage !== null}
      load={load}
      Placeholder={CardPlaceholder}
      emptyText={_("You don't have any leads yet")}
    />
  );
}

export default function LeadsScreen() {
  return (
    <ProToolScreen title={_("Leads")} route={ProtoolRoutes.LEADS}>
      <ActiveFiltersChips />
      <LeadsList />
    </ProToolScreen>
  );
}
