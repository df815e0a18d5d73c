import type { RootState } from "src/core";

export function selectAvailableCredits({ creditInfo }: RootState): number {
  const { total = 0, used = 0, assigned = 0 } = creditInfo.data ?? {};
  return total - used - assigned;
}
