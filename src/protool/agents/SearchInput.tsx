import { renderButtonIcon } from "src/generic";
import { Input, type InputProps } from "src/kit";
import { Icons } from "src/theme";

const searchIcon = renderButtonIcon(Icons.SEARCH_OUTLINE);

export const SearchInput = (props: InputProps) => (
  <Input
    size="medium"
    autoCapitalize="none"
    returnKeyType="search"
    accessibilityLabel={props.placeholder}
    accessoryLeft={searchIcon}
    {...props}
  />
);
