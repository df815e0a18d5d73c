import { SectionList as PlainList, type SectionListProps } from "react-native";
import { Boundary } from "src/core";
import { dragClosesKeyboard } from "src/kit";

/** A list of few rows under headings. One that can't be drawn leaves the others alone. */
export const SectionList = <Item, Section>({ renderItem, ...list }: SectionListProps<Item, Section>) => (
  <PlainList
    {...dragClosesKeyboard}
    {...list}
    renderItem={(cell) => <Boundary subject={cell.item}>{() => renderItem?.(cell)}</Boundary>}
  />
);
