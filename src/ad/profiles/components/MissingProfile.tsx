import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { _, type Resource, useSelector } from "src/core";
import { ErrorMessageWithRetry, LoadingWithText } from "src/generic";
import { NotFound } from "../../page/NotFound";
import { selectFetchFor, selectIsGone } from "../../selectors";

interface MissingProfileProps {
  resource: typeof Resource.SELLER_PROFILE | typeof Resource.AGENCY_PROFILE;
  externalID: string;
  /** What a failure calls the profile. */
  subtitle: string;
}

/** Stands in place of a profile that is on its way, has failed, or exists no longer. */
export function MissingProfile({ resource, externalID, subtitle }: MissingProfileProps) {
  const dispatch = useDispatch();
  const status = useSelector((state) => selectFetchFor(state, resource, externalID)?.status);
  const isGone = useSelector((state) => selectIsGone(state, resource, externalID));
  // Of people the marketplace answers those that it has, maybe none.
  if (isGone || status === ResourceActionStatus.SUCCESS) {
    return <NotFound title={_("Profile not found!")} message={_("This profile no longer exists.")} />;
  }
  if (status === ResourceActionStatus.FAILED) {
    const retry = () => dispatch(loadResource(resource, ResourceFetchReason.USER_REFRESH, { externalID }));
    return <ErrorMessageWithRetry subtitle={subtitle} onRetryPress={retry} />;
  }
  return <LoadingWithText text={_("Loading profile...")} />;
}
