import { useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Image, TouchableIcon } from "src/generic";
import { Layout, Portal, Text, Touchable } from "src/kit";
import { interstitial, openCreative } from "src/platform/displayAds";
import { SafeAreaView } from "src/platform/safeArea";
import { Dimensions, Icons } from "src/theme";

/** Covers the app while the interstitial shows. */
export function InterstitialHost() {
  const ad = useSyncExternalStore(interstitial.onShownChange, interstitial.getShown);
  if (!ad) {
    return null;
  }
  return (
    <Portal onDismiss={interstitial.close}>
      <Layout
        role="dialog"
        aria-modal
        aria-label={_("Advertisement")}
        style={StyleSheet.absoluteFill}
        {...addTestID("interstitial")}
      >
        <SafeAreaView style={styles.fill}>
          <View style={styles.bar}>
            <Text category="p2" appearance="hint">
              {_("Advertisement")}
            </Text>
            <TouchableIcon
              name={Icons.CLOSE}
              accessibilityLabel={_("Close")}
              onPress={interstitial.close}
              testID="closeInterstitial"
            />
          </View>
          <Touchable
            focusInside
            role="link"
            aria-label={ad.text}
            onPress={() => openCreative(ad)}
            style={styles.fill}
          >
            <Image source={ad.image} style={styles.fill} />
          </Touchable>
        </SafeAreaView>
      </Layout>
    </Portal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: Dimensions.primarySpacing,
    paddingVertical: Dimensions.secondarySpacing,
  },
});
