import { HeaderBackButton, NavigationScreenHeader, Screen, SingleSelectionList } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";

/** Lets other screens ask for one of a few choices: `onSubmit` receives it and leaves the screen. */
export default function SingleChoiceSelectionScreen() {
  const { title, onSubmit, ...list } = useRouteParams(MainRoutes.SINGLE_SELECTION_LIST_SCREEN);
  const navigation = useNavigation();
  return (
    <Screen header={<NavigationScreenHeader title={title} accessoryLeft={HeaderBackButton} />}>
      <SingleSelectionList {...list} onSubmit={(value) => navigation.isFocused() && onSubmit(value)} />
    </Screen>
  );
}
