import { Screen } from "src/generic";
import { SortOptionsList } from "src/search/sort";
import { SortHeader } from "../header/SortHeader";

export default function SortScreen() {
  return (
    <Screen header={<SortHeader />}>
      <SortOptionsList />
    </Screen>
  );
}
