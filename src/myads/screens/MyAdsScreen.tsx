import { EMPTY_ARRAY } from "src/core";
import { BottomTabScreen } from "src/generic";
import { MyAdsHeader } from "../components/titledHeaders";
import { FiltersListHeader, FreeTextPreview } from "../filters/FiltersListHeader";
import { MyAdsList } from "../list/MyAdsList";

export default function MyAdsScreen() {
  return (
    <BottomTabScreen header={<MyAdsHeader />} edges={EMPTY_ARRAY}>
      <FiltersListHeader />
      <FreeTextPreview />
      <MyAdsList />
    </BottomTabScreen>
  );
}
