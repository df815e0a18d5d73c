import AsyncStorage from "@react-native-async-storage/async-storage";
import { createQueue } from "../queue";
import type { KeyValueStore } from "./types.ts";

export type * from "./types.ts";

/** The library runs its calls on several threads: one at a time keeps them in their order. */
const inOrder = createQueue();

export const storage: KeyValueStore = {
  getItem: (key) => inOrder(() => AsyncStorage.getItem(key)),
  setItem: (key, value) => inOrder(() => AsyncStorage.setItem(key, value)),
  removeItem: (key) => inOrder(() => AsyncStorage.removeItem(key)),
  getAllKeys: () => inOrder(() => AsyncStorage.getAllKeys()),
  multiRemove: (keys) => inOrder(() => AsyncStorage.multiRemove([...keys])),
};
