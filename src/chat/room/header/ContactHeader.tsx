import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { UserAvatar, useUserAvatar } from "src/account/avatar";
import type { PresenceModel } from "src/chatsdk";
import { _, useRelativeTime } from "src/core";
import { Icon, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, Icons, useIsNarrow } from "src/theme";
import { useChatSDK } from "../../client";
import { Username } from "../../components/Username";
import {
  useActiveChatRoomContactInfo,
  useRoomContactInfo,
  useTrackNavigateToContactProfile,
} from "../../hooks";
import { useIsBuyer } from "../activeRoom";

function UserPresence({ userPresence }: { userPresence?: PresenceModel }) {
  const lastSeen = useRelativeTime(userPresence?.lastSeenAt ?? 0);
  if (!userPresence?.isOnline && !userPresence?.lastSeenAt) {
    return null;
  }
  return (
    <Text category="c1" appearance="hint" numberOfLines={2}>
      {userPresence.isOnline ? _("online") : _("Last active {0}", { 0: lastSeen })}
    </Text>
  );
}

function AgencyLine({ name, isVerified }: { name: string; isVerified?: boolean }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.agency}>
      <Text category="c1" numberOfLines={2} style={styles.agencyName}>
        {name}
      </Text>
      {isVerified && (
        <Icon name={Icons.VERIFIED_BADGE} width={Dimensions.iconTernary} height={Dimensions.iconTernary} />
      )}
    </View>
  );
}

/** Who the other side is; leads to their profile, or for a buyer to the ad's agency. */
export const ContactHeader = memo(function ContactHeader({ contactXID }: { contactXID: string }) {
  const styles = useThemedStyles(createStyles);
  const { ad } = useActiveChatRoomContactInfo();
  const { contact, error } = useRoomContactInfo({ contactXID });
  const presence = useChatSDK().usePresenceByUserXID(contactXID);
  const avatar = useUserAvatar(contact ?? {});
  const openProfile = useTrackNavigateToContactProfile();
  const isBuyer = useIsBuyer();
  const side = useIsNarrow() ? 32 : 48;
  const agency = isBuyer ? ad?.agency : undefined;
  const isVerified = Boolean(isBuyer ? ad?.isSellerVerified : contact?.isVerified);
  return (
    <Touchable
      testID="goToSellerProfile"
      style={styles.contact}
      onPress={() => openProfile(contactXID, agency?.externalID)}
    >
      <View>
        <UserAvatar avatar={avatar} style={{ width: side, height: side, borderRadius: side / 2 }} />
        {presence?.isOnline && <View style={styles.onlineDot} />}
      </View>
      <View style={styles.lines}>
        <Username
          name={contact?.name ?? ""}
          error={Boolean(error)}
          isLoaded={Boolean(contact)}
          isSellerVerified={isVerified && !agency}
        />
        {agency && <AgencyLine name={agency.name} isVerified={isVerified} />}
        <UserPresence userPresence={presence} />
      </View>
    </Touchable>
  );
});

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    contact: { flex: 1, flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
    onlineDot: {
      position: "absolute",
      end: 0,
      bottom: 0,
      width: 16,
      height: 16,
      borderRadius: 8,
      borderWidth: 3,
      borderColor: theme["background-basic-color-1"],
      backgroundColor: theme["color-success-default"],
    },
    lines: { flex: 1 },
    agency: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
    agencyName: { flexShrink: 1, textDecorationLine: "underline" },
  });
