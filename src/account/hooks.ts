import { useSelector } from "src/core";
import { selectShowBuyBusinessPackages } from "./selectors";

export const useShowBuyBusinessPackages = () => useSelector(selectShowBuyBusinessPackages);
