import { Fragment } from "react";
import { ScrollView } from "react-native";
import type { addTestID } from "src/core";
import { ListItem } from "src/kit";
import { renderArrowRight } from "./renderArrowRight";
import { TinyDivider } from "./TinyDivider";

export interface OptionRow extends Partial<ReturnType<typeof addTestID>> {
  title: string;
  description?: string;
  /** A row without it only informs, and has no arrow. */
  onPress?: () => void;
}

export const OptionListItem = (row: OptionRow) => (
  <ListItem {...row} appearance="large" accessoryRight={row.onPress && renderArrowRight} />
);

/** A short menu that fills a screen. */
export function OptionList({ options, testID }: { options: readonly OptionRow[]; testID?: string }) {
  return (
    <ScrollView testID={testID}>
      {options.map((option) => (
        <Fragment key={option.title}>
          <OptionListItem {...option} />
          <TinyDivider />
        </Fragment>
      ))}
    </ScrollView>
  );
}
