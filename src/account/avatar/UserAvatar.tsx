import { type ImageStyle, type StyleProp, StyleSheet } from "react-native";
import { GenericUserAvatar } from "src/generic/display";
import { NameInitialsIcon } from "src/generic/screen";
import { Avatar, type AvatarProps, Icon } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import type { UserAvatarDescription } from "./describe";

interface UserAvatarProps {
  avatar: UserAvatarDescription;
  size?: AvatarProps["size"];
  style?: StyleProp<ImageStyle>;
}

const SIZE = 2 * Dimensions.iconPrimary;
const defaultStyle = { width: SIZE, height: SIZE };

/** Somebody's picture, or what stands for it. */
export function UserAvatar({ avatar: { source, name, variant }, size = "large", style }: UserAvatarProps) {
  const shape = StyleSheet.flatten([defaultStyle, style]);
  const height = typeof shape.height === "number" ? shape.height : SIZE;
  const square = { width: height, height };
  if (source) {
    return <Avatar source={source} size={size} style={[shape, { borderRadius: height / 2 }]} />;
  }
  if (name) {
    return <NameInitialsIcon name={name} {...square} />;
  }
  return variant ? (
    <GenericUserAvatar variant={variant} {...square} />
  ) : (
    <Icon name={Icons.AVATAR} {...square} />
  );
}
