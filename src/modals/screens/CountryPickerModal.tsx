import { useCallback } from "react";
import { _ } from "src/core";
import {
  CountriesList,
  type Country,
  FullscreenScreenModal,
  HeaderCloseButton,
  NavigationScreenHeader,
} from "src/generic";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";

/** All countries, of which one is handed to whoever opened the list. */
export default function CountryPickerModal() {
  const navigation = useNavigation();
  const { onSelect } = useRouteParams(ModalRoutes.COUNTRY_PICKER);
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
