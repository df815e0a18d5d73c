import { useSelector } from "src/core";
import { selectUserAgencyShortNumber } from "./selectors";

export const useUserAgencyShortNumber = () => useSelector(selectUserAgencyShortNumber);
