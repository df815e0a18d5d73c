import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceActionStatus, ResourceFetchReason, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { useUserExternalID } from "src/session";
import { selectWalletBalance } from "./selectors";

export const useWalletBalance = () => useSelector(selectWalletBalance);

/** A link may open the wallet of somebody for whom nothing has asked for the balance yet. */
export function useLoadMissingWallet(): void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  const isMissing = useIsResourceInFetchState(Resource.WALLET_BALANCE, {
    statuses: [ResourceActionStatus.INITIAL],
  });
  useEffect(() => {
    if (isMissing && userExternalID) {
      dispatch(
        loadResource(Resource.WALLET_BALANCE, ResourceFetchReason.BACKGROUND_REFRESH, { userExternalID }),
      );
    }
  }, [dispatch, isMissing, userExternalID]);
}
