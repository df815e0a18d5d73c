import { readWordsOrNumber } from "src/core";
import { renderButtonIcon } from "src/generic";
import { Input, type InputProps } from "src/kit";
import { Icons } from "src/theme";

const searchIcon = renderButtonIcon(Icons.SEARCH_OUTLINE);

type SearchInputProps = InputProps & { onChangeText: (text: string) => void };

export const SearchInput = ({ onChangeText, ...props }: SearchInputProps) => (
  <Input
    size="medium"
    autoCapitalize="none"
    returnKeyType="search"
    accessibilityLabel={props.placeholder}
    accessoryLeft={searchIcon}
    onChangeText={(text) => onChangeText(readWordsOrNumber(text))}
    {...props}
  />
);
