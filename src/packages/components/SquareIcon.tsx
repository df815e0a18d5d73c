import { Icon, useTheme } from "src/kit";
import { Dimensions, type IconName, type ThemeToken } from "src/theme";

interface SquareIconProps {
  name: IconName;
  size?: number;
  /** Left out for drawings that bring their own colours. */
  color?: ThemeToken;
}

/** A square icon in a colour of the theme. */
export function SquareIcon({ name, size = Dimensions.iconPrimary, color }: SquareIconProps) {
  const theme = useTheme();
  return <Icon name={name} width={size} height={size} {...(color && { fill: theme[color] })} />;
}
