import { BaseExploreScreen } from "../home/BaseExploreScreen";
import { useCarVerticalEntry } from "../verticals/entries";

export default function ExploreScreen() {
  return <BaseExploreScreen verticalsExtraEntries={[useCarVerticalEntry()]} />;
}
