import { useNavigation } from "@react-navigation/native";
import { useCallback } from "react";
import { _ } from "src/core";
import { useRouteParams } from "src/core/screen";
import {
  CountriesList,
  type Country,
  FullscreenScreenModal,
  HeaderCloseButton,
  NavigationScreenHeader,
} from "src/generic";

interface CountryPickerParams {
  onSelect: (country: Country) => void;
}

/** All countries, of which one is handed to whoever opened the list. */
export default function CountryPickerModal() {
  const navigation = useNavigation();
  const { onSelect } = useRouteParams<CountryPickerParams>();
  const select = useCallback(
    (country: Country) => {
      // A second quick tap must not close the screen beneath as well.
      if (navigation.isFocused()) {
        onSelect(country);
        navigation.goBack();
      }
    },
    [navigation, onSelect],
  );
  return (
    <FullscreenScreenModal accessibilityLabel={_("Choose a country")}>
      <NavigationScreenHeader title="" level="1" accessoryRight={HeaderCloseButton} />
      <CountriesList onSelect={select} />
    </FullscreenScreenModal>
  );
}
