import { StyleSheet, View } from "react-native";
import { UserAvatar, useUserAvatar } from "src/account/avatar";
import { computeImageURL, ThumbnailSize } from "src/core";
import { AdUtils } from "src/domain";
import { Image } from "src/generic";
import { type Theme, useThemedStyles } from "src/kit";
import { Dimensions } from "src/theme";
import { useRoomContactInfo } from "../../hooks";

/** The ad's picture, with the contact's over its corner. */
export function ChatRoomImage(address: { adXID: string; contactXID: string }) {
  const styles = useThemedStyles(createStyles);
  const { ad, contact } = useRoomContactInfo(address);
  const avatar = useUserAvatar(contact ?? {});
  const photo = AdUtils.getCoverPhoto(ad);
  return (
    <View aria-hidden>
      <Image source={photo && computeImageURL(photo, { size: ThumbnailSize.TINY })} style={styles.photo} />
      <View style={styles.ring}>
        <UserAvatar avatar={avatar} size="tiny" style={styles.avatar} />
      </View>
    </View>
  );
}

const SIZE = Dimensions.iconPrimary;
const createStyles = (theme: Theme) =>
  StyleSheet.create({
    photo: {
      width: 2 * SIZE,
      height: 2 * SIZE,
      borderRadius: Dimensions.primaryBorderRadius,
      backgroundColor: theme["background-basic-color-3"],
    },
    ring: {
      position: "absolute",
      end: -8,
      bottom: -8,
      borderWidth: 2,
      borderRadius: SIZE,
      borderColor: theme["border-basic-color-1"],
      backgroundColor: theme["background-basic-color-1"],
    },
    avatar: { width: SIZE, height: SIZE },
  });
