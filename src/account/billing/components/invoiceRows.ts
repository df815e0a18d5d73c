import { formatTimestamp, useLocale } from "src/core";
import { TinyDivider } from "src/generic/rows";

export const useIssueDate = (createdAt: string): string =>
  formatTimestamp(createdAt, "dd/MM/yy", useLocale());

/** Lines above, between and below the rows of a list that has any. */
export const getDividers = (rows: readonly unknown[]) =>
  rows.length === 0
    ? undefined
    : {
        ListHeaderComponent: TinyDivider,
        ItemSeparatorComponent: TinyDivider,
        ListFooterComponent: TinyDivider,
      };
