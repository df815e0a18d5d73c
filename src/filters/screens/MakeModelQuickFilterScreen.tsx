import { useClearFiltersBeforeLeave } from "src/search";
import FacetedChoicesScreen from "./FacetedChoicesScreen";

/** The makes of the searched category; leaving without a choice puts the search back as it was. */
export default function MakeModelQuickFilterScreen() {
  useClearFiltersBeforeLeave();
  return <FacetedChoicesScreen />;
}
