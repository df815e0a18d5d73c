import { useDispatch } from "react-redux";
import { addTestID, type DraftFiltersType, readWordsOrNumber } from "src/core";
import { Input, type InputProps } from "src/kit";
import { commonStyles } from "src/theme";
import { FilterContainer } from "../../components/FilterContainer";
import { setDraftFiltersFromParams } from "../actions";
import { useDraftFilterValue } from "../hooks";

export interface TextInputFilterProps extends Pick<InputProps, "placeholder" | "accessoryLeft" | "size"> {
  title?: string;
  attribute: string;
  draftFilterKey: DraftFiltersType;
}

export function TextInputFilter({ title, attribute, draftFilterKey, ...input }: TextInputFilterProps) {
  const dispatch = useDispatch();
  const value = useDraftFilterValue<string>(attribute, draftFilterKey);
  return (
    <FilterContainer title={title}>
      <Input
        {...input}
        {...addTestID(`searchInput-${attribute}`)}
        aria-label={title || input.placeholder}
        value={value ?? ""}
        onChangeText={(text) =>
          dispatch(setDraftFiltersFromParams(draftFilterKey, { [attribute]: readWordsOrNumber(text) }))
        }
        textStyle={commonStyles.textInput}
      />
    </FilterContainer>
  );
}
