import { ScrollView, StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, addTestID } from "src/core";
import { BOTTOM_EDGE, Image, Screen } from "src/generic";
import { Button, Text } from "src/kit";
import { useNavigateToInitialLocations } from "src/navigation";
import { AssetImage, Dimensions } from "src/theme";
import { EventName, type TrackedEvent, useTrackedCallback } from "src/tracking";
import { ChooseYourLocationButton, firstLocationTracking } from "../refine/components/currentLocation";

const otherAddressPressed: TrackedEvent = {
  event: EventName.LOCATION_SEARCH_HIT_CLICK,
  parameters: firstLocationTracking,
};

/** Asks a newcomer where to look for ads. */
export default function ChooseYourLocationScreen() {
  const brandName = useBrandName();
  const pickAddress = useTrackedCallback(useNavigateToInitialLocations(), otherAddressPressed);
  return (
    <Screen edges={BOTTOM_EDGE}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={AssetImage.INITIAL_LOCATION} resizeMode="contain" style={styles.picture} />
        <View style={styles.texts}>
          <Text category="h5" role="heading" style={styles.centred}>
            {_("Where do you want to buy/sell products?")}
          </Text>
          <Text category="p2" style={styles.centred}>
            {_("To enjoy all that {brandName} has to offer you, we need to know where to look for them.", {
              brandName,
            })}
          </Text>
        </View>
        <View style={styles.buttons}>
          <ChooseYourLocationButton />
          <Button
            {...addTestID("otherAddressButton")}
            appearance="ghost"
            size="large"
            textStyle={styles.underlined}
            onPress={pickAddress}
          >
            {_("Other address")}
          </Button>
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Dimensions.primarySpacing },
  picture: { width: "100%", height: Dimensions.screenHeight * 0.45 },
  texts: {
    flexGrow: 1,
    gap: Dimensions.secondarySpacing,
    marginHorizontal: Math.floor(Dimensions.screenWidth / 6.69),
  },
  centred: { textAlign: "center" },
  buttons: { gap: Dimensions.ternarySpacing, padding: Dimensions.primarySpacing },
  underlined: { textDecorationLine: "underline" },
});
