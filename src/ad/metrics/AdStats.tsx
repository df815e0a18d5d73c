import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, formatNumber, useLanguage, useSelector } from "src/core";
import type { Ad } from "src/domain";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons, selectFontSizeModifier } from "src/theme";
import { useAdFavorites, useAdMetrics } from "./hooks";

interface StatProps {
  icon: IconName;
  label: string;
  count: number | undefined;
  testID: string;
}

/** Four labels fit beside their icons only in English at the usual font size; else they go beneath. */
function useHasRoomBesideIcons(): boolean {
  const isEnglish = useLanguage() === "en";
  return useSelector(selectFontSizeModifier) === 0 && isEnglish;
}

function Stat({ icon, label, count = 0, testID }: StatProps) {
  const theme = useTheme();
  const isBeside = useHasRoomBesideIcons();
  const caption = (
    <Text category="c1" numberOfLines={1}>
      {label}
    </Text>
  );
  return (
    <View>
      <View style={styles.stat}>
        <View style={[styles.tile, { backgroundColor: theme["background-basic-color-3"] }]}>
          <Icon name={icon} width={ICON} height={ICON} fill={theme["color-basic-default"]} />
        </View>
        <View style={styles.texts}>
          <Text category="s2" {...addTestID(testID)}>
            {formatNumber(count, "0 a")}
          </Text>
          {isBeside && caption}
        </View>
      </View>
      {!isBeside && caption}
    </View>
  );
}

/** How often people opened an ad, asked about it and saved it. */
export const AdStats = memo(function AdStats({
  ad,
  style,
}: {
  ad: Pick<Ad, "externalID">;
  style?: StyleProp<ViewStyle>;
}) {
  const metrics = useAdMetrics(ad.externalID);
  const likes = useAdFavorites(ad.externalID);
  return (
    <View style={[styles.row, style]}>
      <Stat icon={Icons.EYE_OUTLINE} label={_("Views")} count={metrics?.viewCount} testID="viewCount" />
      <Stat
        icon={Icons.PHONE_OUTLINE}
        label={_("Tel")}
        count={metrics?.phoneViewCount}
        testID="telephoneCount"
      />
      <Stat
        icon={Icons.MESSAGE_OUTLINE}
        label={_("Chats")}
        count={metrics?.chatLeadsCount}
        testID="chatCount"
      />
      <Stat icon={Icons.HEART_OUTLINE} label={_("Likes")} count={likes} testID="likeCount" />
    </View>
  );
});

const ICON = Dimensions.iconPrimary;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: Dimensions.ternarySpacing,
  },
  stat: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing + 2 },
  tile: { padding: Dimensions.elementSpacing, borderRadius: Dimensions.borderRadius },
  texts: { flexShrink: 1 },
});
