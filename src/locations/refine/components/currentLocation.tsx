import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, LocationRefineAction } from "src/core";
import { type AccessoryProps, Button, Icon, ListItem, Spinner, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { updateLocationCoordinates } from "../../actions";
import { useErrorMessage, useIsLocationLoading } from "../../hooks";
import type { PickerProps } from "./rows";

/** Takes the place closest to the device, and says what went wrong last time. */
export function CurrentLocationSelector({ refinementAction, trackingParameters }: PickerProps) {
  const dispatch = useDispatch();
  const tintColor = useTheme().red_06;
  const isLoading = useIsLocationLoading();
  const error = useErrorMessage();
  return (
    <ListItem
      {...addTestID("currentLocationSelector")}
      disabled={isLoading}
      onPress={() => dispatch(updateLocationCoordinates(false, refinementAction, trackingParameters))}
      accessoryLeft={() => (
        <View style={styles.sign}>
          {isLoading ? (
            <Spinner size="small" status="info" />
          ) : (
            <Icon name={Icons.CURRENT_LOCATION} style={[styles.icon, { tintColor }]} />
          )}
        </View>
      )}
      title={
        <Text category="s1" status="info-primary">
          {isLoading ? _("Loading location") : error || _("Use current location")}
        </Text>
      }
    />
  );
}

export const firstLocationTracking = { page_type: PageType.LOCATION, page_section: PageSection.BODY };

const NavigationIcon = (props: AccessoryProps) => <Icon {...props} name={Icons.NAVIGATION_OBLIQUE} />;

export function ChooseYourLocationButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useDispatch();
  const isLoading = useIsLocationLoading();
  const locate = () =>
    dispatch(
      updateLocationCoordinates(false, LocationRefineAction.REFINE_AND_GO_TO_EXPLORE, firstLocationTracking),
    );
  return (
    <Button
      {...addTestID("nearMeButton")}
      size="large"
      accessoryLeft={NavigationIcon}
      disabled={isLoading}
      onPress={locate}
      style={style}
    >
      {isLoading ? _("Getting location") : _("Near me")}
    </Button>
  );
}

const icon = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

const styles = StyleSheet.create({
  icon,
  sign: { ...icon, alignItems: "center", justifyContent: "center", marginEnd: Dimensions.secondarySpacing },
});
