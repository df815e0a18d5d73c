import { useDispatch } from "react-redux";
import { ResourceFetchReason } from "src/api";
import { _, useSelector } from "src/core";
import { CreditsBreakdownScope } from "src/domain";
import { ChoiceSelectionRow } from "src/generic";
import { selectUserAgency } from "../../userAgencies";
import { consumptionLoads } from "../actions";
import { selectConsumptionQuery } from "../selectors";

const { ALL, SELF } = CreditsBreakdownScope;

/** Highlights the scope that the figures below were asked for. */
export function CreditConsumptionOwnerButtonsGroup() {
  const dispatch = useDispatch();
  const agency = useSelector(selectUserAgency);
  const isOwnOnly = useSelector(selectConsumptionQuery)?.scope === SELF;
  return (
    <ChoiceSelectionRow<CreditsBreakdownScope>
      choices={[
        { label: _("All"), value: ALL, displayPriority: 0 },
        { label: _("Owner"), value: SELF, displayPriority: 1 },
      ]}
      selectedValue={[isOwnOnly ? SELF : ALL]}
      onChange={({ value: scope }) => {
        if (agency && scope) {
          for (const load of consumptionLoads(ResourceFetchReason.FOREGROUND_REFRESH, {
            agencyExternalID: agency.externalID,
            scope,
          })) {
            dispatch(load);
          }
        }
      }}
    />
  );
}
