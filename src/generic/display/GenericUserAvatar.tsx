import { createDrawing, type Drawing, type DrawingProps, type Theme, useThemedStyles } from "src/kit";

export const UserAvatarVariant = {
  AQUA: "aqua",
  TURQUOISE: "turquoise",
  YELLOW: "yellow",
  DARK_GREEN: "darkGreen",
  GREY: "grey",
} as const;
export type UserAvatarVariant = (typeof UserAvatarVariant)[keyof typeof UserAvatarVariant];

const SHIRT = "M30.8 179.2 65 145a55.8 56.3 0 0 0 80.4 0l33.8 34.2a105 105 0 0 1-148.4 0Z";
const HAIR =
  "M47 121C33 76 60 39 104 38c40-1 66 26 61 64-15-3-27-13-33-27-17 18-44 25-66 21-3 11-9 20-19 25Z";

const drawPerson = (theme: Theme, variant: UserAvatarVariant): Drawing =>
  createDrawing(`<svg viewBox="0 0 210 210">
<circle cx="105" cy="105" r="105" fill="${theme[`background-color-avatar-${variant}`]}"/>
<path d="${SHIRT}" fill="${theme[`shirt-color-avatar-${variant}`]}"/>
<ellipse cx="105.2" cy="104.5" rx="55.8" ry="56.3" fill="${theme[`face-color-avatar-${variant}`]}"/>
<path d="${HAIR}" fill="${theme[`hair-color-avatar-${variant}`]}"/>
<g fill="${theme[`eyes-color-avatar-${variant}`]}">
<circle cx="87.9" cy="109.5" r="10.25"/><circle cx="122" cy="109.8" r="10.25"/></g>
</svg>`);

const drawPeople = (theme: Theme): Readonly<Record<UserAvatarVariant, Drawing>> => ({
  aqua: drawPerson(theme, "aqua"),
  turquoise: drawPerson(theme, "turquoise"),
  yellow: drawPerson(theme, "yellow"),
  darkGreen: drawPerson(theme, "darkGreen"),
  grey: drawPerson(theme, "grey"),
});

interface GenericUserAvatarProps extends DrawingProps {
  variant?: UserAvatarVariant;
}

/** Stands for a person without a picture. */
export function GenericUserAvatar({ variant = UserAvatarVariant.AQUA, ...props }: GenericUserAvatarProps) {
  const Person = useThemedStyles(drawPeople)[variant];
  return <Person {...props} />;
}
