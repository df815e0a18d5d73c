import { useSelector } from "src/core";
import { selectPackageConsumptionResults } from "./selectors";

export const usePackageConsumptionAds = () => useSelector(selectPackageConsumptionResults);
