import { useSelector } from "src/core";
import type { FullAd } from "src/domain";
import { useCanActiveUserEditAd } from "src/session";
import { selectManagesAd, selectUserAgencyShortNumber } from "./selectors";

export const useUserAgencyShortNumber = () => useSelector(selectUserAgencyShortNumber);

/** Agents see their colleagues' ads, but may change only their own. */
export function useMayChangeAd(ad: FullAd): boolean {
  const isOwn = useCanActiveUserEditAd(ad);
  return useSelector((state) => selectManagesAd(state, ad)) || isOwn;
}
