import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import type { KeepAwake } from "./types.ts";

export type * from "./types.ts";

let holders = 0;
let lastChange: Promise<unknown> = Promise.resolve();

async function apply(): Promise<void> {
  // One that Android could not give back, as its window had closed, would keep the next one from counting.
  await deactivateKeepAwake();
  if (holders > 0) {
    await activateKeepAwakeAsync();
  }
}

function change(difference: number): void {
  holders += difference;
  lastChange = lastChange.then(apply).catch(() => {});
}

export const keepAwake: KeepAwake = {
  hold() {
    change(1);
    return () => change(-1);
  },
};
