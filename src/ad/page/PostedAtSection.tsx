import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { Icon, Layout, Text, Touchable, useTheme } from "src/kit";
import { useNavigateToMap } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { EventName, trackAdEvent } from "src/tracking";
import { IN_AD_BODY } from "../constants";
import { AdLocationName, Pin } from "./AdLocationName";
import type { AdProps } from "./adProps";
import { Section } from "./Section";

/** Metres: an ad's place is shown roughly. */
const RADIUS = 100;
const PREVIEW_HEIGHT = 124;
const ZONE = Dimensions.screenWidth / 4;

function MapPreview({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  return (
    <Touchable {...addTestID("map")} onPress={onPress} style={styles.preview}>
      <View style={StyleSheet.absoluteFill}>
        <Icon
          name={Icons.MAP_PLACEHOLDER}
          width="100%"
          height={PREVIEW_HEIGHT}
          preserveAspectRatio="xMinYMin slice"
        />
      </View>
      <View style={[styles.zone, { backgroundColor: theme.blue_03 }]} />
      <Layout style={[styles.pill, { borderColor: theme["color-primary-transparent-active-border"] }]}>
        <Pin />
        <Text category="s1">{_("See location")}</Text>
      </Layout>
    </Touchable>
  );
}

export const PostedAtSection = memo(function PostedAtSection({ ad }: AdProps) {
  const dispatch = useDispatch();
  const navigateToMap = useNavigateToMap();
  const openMap = () => {
    navigateToMap({ location: ad.geography, radius: RADIUS, title: ad.title });
    dispatch(trackAdEvent({ event: EventName.MAP_CLICK, parameters: IN_AD_BODY }, ad));
  };
  return ad.geography ? (
    <Section title={_("Location")}>
      <View style={styles.row}>
        <AdLocationName ad={ad} />
        <Text category="c1" selectable {...addTestID("adID")}>
          {_("Ad ID: {0}", { 0: ad.externalID })}
        </Text>
      </View>
      <MapPreview onPress={openMap} />
    </Section>
  ) : null;
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
  preview: {
    height: PREVIEW_HEIGHT,
    marginTop: Dimensions.primarySpacing,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: Dimensions.primaryBorderRadius,
    overflow: "hidden",
  },
  zone: { position: "absolute", width: ZONE, height: ZONE, borderRadius: ZONE, opacity: 0.6 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    paddingVertical: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
    borderWidth: 1,
    borderRadius: Dimensions.sectionSpacing,
  },
});
