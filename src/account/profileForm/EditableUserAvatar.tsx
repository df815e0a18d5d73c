import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID } from "src/core";
import { Icon, type Theme, Touchable, useTheme, useThemedStyles } from "src/kit";
import { useOpenEditProfilePictureModal } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { UserAvatar, type UserAvatarDescription } from "../avatar";

const { iconSecondary, secondarySpacing, elementSpacing } = Dimensions;
export const formAvatarSize = { width: 4 * iconSecondary, height: 4 * iconSecondary };

interface EditableUserAvatarProps {
  avatar: UserAvatarDescription;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** The user's picture with a camera badge; a press offers the ways to change it. */
export function EditableUserAvatar({ avatar, style, disabled }: EditableUserAvatarProps) {
  const theme = useTheme();
  const styles = useThemedStyles(createStyles);
  const openChoices = useOpenEditProfilePictureModal();
  const veil = disabled && <View style={styles.veil} />;
  return (
    <Touchable
      {...addTestID("editAvatarTouchable")}
      accessibilityLabel={_("Profile picture")}
      activeOpacity={0.5}
      disabled={disabled}
      onPress={() => openChoices()}
      style={style}
    >
      <UserAvatar avatar={avatar} style={formAvatarSize} />
      {veil}
      <View style={styles.badge}>
        <Icon
          name={Icons.CAMERA_OUTLINE}
          width={iconSecondary}
          height={iconSecondary}
          fill={theme["background-basic-color-1"]}
        />
        {veil}
      </View>
    </Touchable>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      position: "absolute",
      bottom: -elementSpacing,
      end: -secondarySpacing,
      padding: elementSpacing + 2,
      borderRadius: formAvatarSize.width,
      borderWidth: Dimensions.borderWidth,
      borderColor: theme["background-basic-color-1"],
      backgroundColor: theme["color-primary-default"],
    },
    veil: {
      ...StyleSheet.absoluteFill,
      borderRadius: formAvatarSize.width,
      backgroundColor: "rgba(248, 249, 249, 0.48)",
    },
  });
