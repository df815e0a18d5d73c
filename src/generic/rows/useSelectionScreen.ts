import { type NavigationProp, type ParamListBase, useNavigation } from "@react-navigation/native";
import { useCallback } from "react";

/** The screen that a row opens stands on the app's own stack, also when the row's screen is inside a tab. */
function closeTopScreen(navigation: NavigationProp<ParamListBase>): void {
  const parent = navigation.getParent();
  if (parent) {
    closeTopScreen(parent);
  } else {
    navigation.goBack();
  }
}

/** Opens the screen of a list of choices; once its answer has been taken, the screen is left. */
export function useSelectionScreen(route: string) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return useCallback(
    <Answer>(params: object, onAnswer: (answer: Answer) => void) => {
      const onSubmit = (answer: Answer) => {
        onAnswer(answer);
        closeTopScreen(navigation);
      };
      navigation.navigate(route, { ...params, onSubmit });
    },
    [navigation, route],
  );
}
