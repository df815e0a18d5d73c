import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Button } from "src/kit";
import { useNavigateToEditProfile } from "src/navigation";
import type { UserProfile } from "src/session";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";
import { UserAvatar, useMyProfileAvatar } from "../avatar";

const viewEvent = createScreenTrackingEvent(PageType.MY_PROFILE, EventName.USER_VIEW_PROFILE_CLICK);

export const MyAccountHeader = memo(function MyAccountHeader({
  profile,
  children,
}: {
  profile: UserProfile | null;
  children: ReactNode;
}) {
  return (
    <View style={styles.header}>
      <UserAvatar avatar={useMyProfileAvatar(profile ?? {})} style={styles.avatar} />
      <View style={styles.column}>{children}</View>
    </View>
  );
});

export function EditProfileButton() {
  return (
    <Button
      {...addTestID("editProfileButton")}
      appearance="tertiary"
      onPress={useTrackedCallback(useNavigateToEditProfile(), viewEvent)}
    >
      {_("View and edit profile")}
    </Button>
  );
}

const { primarySpacing, contentSpacing } = Dimensions;
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    padding: primarySpacing,
    paddingTop: contentSpacing + primarySpacing,
  },
  avatar: { width: 80, height: 80 },
  column: { flex: 1, alignItems: "flex-start" },
});
