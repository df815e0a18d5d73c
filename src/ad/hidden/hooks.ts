import { useSelector } from "src/core";
import { selectLocalHiddenAds } from "../selectors";

export const useLocalHiddenAds = () => useSelector(selectLocalHiddenAds);
