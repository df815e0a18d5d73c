import { HeaderBackButton, HeaderCloseButton } from "./headerActions";
import { NavigationScreenHeader, type NavigationScreenHeaderProps } from "./headers";

interface TitledHeaderProps extends Omit<NavigationScreenHeaderProps, "title"> {
  title: string;
}

export const BackHeader = (props: TitledHeaderProps) => (
  <NavigationScreenHeader accessoryLeft={HeaderBackButton} {...props} />
);

export const CloseHeader = (props: TitledHeaderProps) => (
  <NavigationScreenHeader accessoryLeft={HeaderCloseButton} {...props} />
);
