import { useState } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID, EMPTY_ARRAY } from "src/core";
import {
  AutoCompleteList,
  appendOrRemoveChoice,
  type Choice,
  type ChoiceValue,
  HeaderBackButton,
  HeaderCloseButton,
  RowEndButton,
  SafeAreaViewEdge,
  Screen,
  SelectedListItem,
} from "src/generic";
import { Button, TopNavigation } from "src/kit";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { keyboard } from "src/platform/keyboard";
import { Dimensions } from "src/theme";
import type { AutocompleteListParams } from "../types";

const ROW_HEIGHT = 52;
const edges = [SafeAreaViewEdge.TOP, SafeAreaViewEdge.BOTTOM];

/** The selection as it is changed here, until it is handed over. */
function useSelection({ onSubmit, selectedValues, singleChoice, showAllOptions }: AutocompleteListParams) {
  const navigation = useNavigation();
  const [selection, setSelection] = useState<readonly ChoiceValue[]>(selectedValues ?? EMPTY_ARRAY);
  const submit = (values: readonly ChoiceValue[]) => {
    // The receiver leaves this screen: a second press would leave the next one as well.
    if (navigation.isFocused()) {
      onSubmit([...values]);
    }
  };
  const press = (choice?: Choice) => {
    const next = appendOrRemoveChoice(selection, choice, { singleChoice, showAllOptions });
    keyboard.dismiss();
    if (singleChoice) {
      submit(next);
    } else {
      setSelection(next);
    }
  };
  return { selection, press, confirm: () => submit(selection) };
}

/** Lets other screens ask for one or several of a list of choices. */
export default function AutocompleteListScreen() {
  const params = useRouteParams(MainRoutes.AUTOCOMPLETE_LIST_SCREEN);
  const { title, choices, singleChoice, showAllOptions, allowEmptySelection, canGoBack } = params;
  const { selection, press, confirm } = useSelection(params);
  const canBeCleared = !singleChoice && (showAllOptions || allowEmptySelection);
  const isIncomplete = !allowEmptySelection && !selection.some(Boolean);
  return (
    <Screen edges={edges}>
      <TopNavigation
        title={title}
        accessoryLeft={canGoBack ? HeaderBackButton : HeaderCloseButton}
        accessoryRight={
          canBeCleared ? (
            <RowEndButton {...addTestID("clearAll")} onPress={() => press()}>
              {_("Clear all")}
            </RowEndButton>
          ) : undefined
        }
      />
      <AutoCompleteList
        data={choices}
        showAllChoice={showAllOptions}
        placeholder={params.placeholder}
        itemSize={ROW_HEIGHT}
        renderItem={(item) => (
          <SelectedListItem
            item={item}
            selected={selection.includes(item.value)}
            shouldRenderIcons={params.shouldRenderIcons}
            onPress={press}
          />
        )}
      />
      {!singleChoice && (
        <Button
          size="large"
          disabled={isIncomplete}
          onPress={confirm}
          style={styles.confirm}
          {...addTestID("confirmButtonAutocomplete")}
        >
          {_("Confirm")}
        </Button>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ confirm: { margin: Dimensions.primarySpacing } });
