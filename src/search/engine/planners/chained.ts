import { SlotBorrowStrategy } from "../constants";
import type { CompletedSettings } from "../settings";
import { SlottedSearchStrategy } from "./slotted";

/** All hits of the first group, then all of the second, and so on: slots that only take what those before them leave. */
export class ChainedSearchStrategy extends SlottedSearchStrategy {
  constructor(settings: CompletedSettings, indexName: string) {
    const groups = settings.chainGroups?.groups ?? [];
    super(
      {
        ...settings,
        activeSlotRule: "default",
        ignoreNotEnoughHits: false,
        slotRules: {
          default: {
            hitsPerSlot: groups.map((_, position) => (position === 0 ? settings.hitsPerPage : 0)),
            slots: groups.map(({ filters }) => ({ filters, counted: true })),
            borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING,
          },
        },
      },
      indexName,
    );
  }
}
