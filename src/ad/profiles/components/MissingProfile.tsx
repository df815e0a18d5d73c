import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { _, type Resource, useSelector } from "src/core";
import { ErrorMessageWithRetry, LoadingWithText } from "src/generic";
import { selectFetchFor } from "../../selectors";

interface MissingProfileProps {
  resource: typeof Resource.SELLER_PROFILE | typeof Resource.AGENCY_PROFILE;
  externalID: string;
  /** What a failure calls the profile. */
  subtitle: string;
}

/** Stands in place of a profile that is on its way or has failed; nothing does for one that doesn't exist. */
export function MissingProfile({ resource, externalID, subtitle }: MissingProfileProps) {
  const dispatch = useDispatch();
  const status = useSelector((state) => selectFetchFor(state, resource, externalID)?.status);
  if (status === ResourceActionStatus.FAILED) {
    const retry = () => dispatch(loadResource(resource, ResourceFetchReason.USER_REFRESH, { externalID }));
    return <ErrorMessageWithRetry subtitle={subtitle} onRetryPress={retry} />;
  }
  return status === ResourceActionStatus.SUCCESS ? null : <LoadingWithText text={_("Loading profile...")} />;
}
