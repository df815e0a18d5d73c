import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, leftToRight } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { useUserProfile } from "src/session";
import { Dimensions, Icons } from "src/theme";

const { iconPrimary, ternarySpacing } = Dimensions;

export const VerifiedPhoneNumber = memo(function VerifiedPhoneNumber() {
  const theme = useTheme();
  const profile = useUserProfile();
  if (!profile?.phoneNumber || !profile.isPhoneNumberVerified) {
    return null;
  }
  return (
    <View style={styles.row}>
      <Text category="h6" style={styles.title}>
        {_("Verified phone number")}
      </Text>
      <View style={[styles.badge, { backgroundColor: theme.teal_06 }]}>
        <Icon name={Icons.CHECKMARK_OUTLINE} width={iconPrimary} height={iconPrimary} fill={theme.grey_00} />
      </View>
      <Text {...addTestID("userPhoneNumberText")}>{leftToRight(profile.phoneNumber)}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  title: { flex: 1 },
  badge: { borderRadius: iconPrimary },
});
