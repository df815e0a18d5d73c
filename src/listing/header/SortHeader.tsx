import { _ } from "src/core";
import { CloseHeader } from "src/generic";

export const SortHeader = () => <CloseHeader title={_("Change sort")} />;
