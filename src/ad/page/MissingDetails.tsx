import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { _, Resource, useSelector } from "src/core";
import { ErrorMessageWithRetry } from "src/generic";
import { selectFetchFor } from "../selectors";
import type { AdProps } from "./adProps";
import { Section } from "./Section";

/** Stands in place of what only the full ad tells, when that could not be loaded. */
export function MissingDetails({ ad: { externalID } }: AdProps) {
  const dispatch = useDispatch();
  const status = useSelector((state) => selectFetchFor(state, Resource.AD, externalID)?.status);
  const retry = () =>
    dispatch(loadResource(Resource.AD, ResourceFetchReason.FOREGROUND_REFRESH, { externalID }));
  return status === ResourceActionStatus.FAILED ? (
    <Section>
      <ErrorMessageWithRetry subtitle={_("ad")} onRetryPress={retry} />
    </Section>
  ) : null;
}
