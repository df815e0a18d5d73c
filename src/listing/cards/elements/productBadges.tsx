import { memo } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Badge, LinearGradient } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import type { Styled } from "../types";

interface EliteBadgeProps extends Styled {
  text?: string;
  size?: "tiny" | "medium";
}

export const EliteBadge = memo(function EliteBadge({ style, text, size = "tiny" }: EliteBadgeProps) {
  const theme = useTheme();
  return (
    <LinearGradient
      direction="forward"
      colors={[theme["elite-badge-color-1"], theme["elite-badge-color-2"]]}
      style={[styles.elite, size === "medium" && styles.mediumElite, style]}
    >
      <Icon
        name={Icons.ELITE_LOGO}
        fill={theme.black}
        width={Dimensions[`elite-badge-${size}-width`]}
        height={Dimensions[`elite-badge-${size}-height`]}
      />
      <Text category={size === "tiny" ? "c2" : "s1"} numberOfLines={1} style={{ color: theme.black }}>
        {text ?? _("Elite")}
      </Text>
    </LinearGradient>
  );
});

export const FeaturedBadge = memo(function FeaturedBadge({
  style,
  uppercase = true,
}: Styled & { uppercase?: boolean }) {
  const theme = useTheme();
  return (
    <Badge backgroundColor={theme["color-warning-default"]} style={style}>
      <Text
        category="s1"
        style={[styles.small, { color: theme.grey_06_light }]}
        {...addTestID("featuredBadge")}
      >
        {uppercase ? _("FEATURED") : _("Featured")}
      </Text>
    </Badge>
  );
});

export const renderFeaturedBadge = () => <FeaturedBadge />;

export function NegotiablePriceBadge() {
  const theme = useTheme();
  return (
    <Badge backgroundColor={theme["background-basic-color-1"]} style={styles.negotiable}>
      <Text category="s1" appearance="hint" style={styles.small}>
        {_("NEGOTIABLE")}
      </Text>
    </Badge>
  );
}

const { elementSpacing, ternarySpacing } = Dimensions;

const styles = StyleSheet.create({
  elite: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: elementSpacing,
    paddingVertical: elementSpacing,
    paddingHorizontal: ternarySpacing,
  },
  mediumElite: { paddingVertical: ternarySpacing },
  small: { fontSize: 10, lineHeight: 12 },
  negotiable: { height: 20, marginHorizontal: ternarySpacing, marginTop: 2 },
});
