import { useNavigation } from "@react-navigation/native";
import { useRouteParams } from "src/core/screen";
import {
  HeaderBackButton,
  NavigationScreenHeader,
  Screen,
  SingleSelectionList,
  type SingleSelectionListProps,
} from "src/generic";

/** `onSubmit` receives the chosen value and leaves the screen. */
interface SingleChoiceSelectionParams extends SingleSelectionListProps {
  title: string;
}

/** Lets other screens ask for one of a few choices. */
export default function SingleChoiceSelectionScreen() {
  const { title, onSubmit, ...list } = useRouteParams<SingleChoiceSelectionParams>();
  const navigation = useNavigation();
  return (
    <Screen header={<NavigationScreenHeader title={title} accessoryLeft={HeaderBackButton} />}>
      <SingleSelectionList {...list} onSubmit={(value) => navigation.isFocused() && onSubmit(value)} />
    </Screen>
  );
}
