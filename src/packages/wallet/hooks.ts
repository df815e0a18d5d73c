import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, useSelector } from "src/core";
import { useUserExternalID } from "src/session";
import { selectWalletBalance } from "./selectors";

export const useWalletBalance = () => useSelector(selectWalletBalance);

/** A link or a push may open the wallet while no balance is held, or one that a top-up or payment has outdated. */
export function useLoadWalletOnMount(): void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  useEffect(() => {
    if (userExternalID) {
      dispatch(
        loadResource(Resource.WALLET_BALANCE, ResourceFetchReason.BACKGROUND_REFRESH, { userExternalID }),
      );
    }
  }, [dispatch, userExternalID]);
}
