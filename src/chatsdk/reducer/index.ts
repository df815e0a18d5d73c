import { combineReducers, type Reducer } from "redux";
import { NexilClientConfig } from "../config";
import type { NexilState } from "../types";
import { connection } from "./connection";
import { ads, contacts } from "./lookups";
import { blockedContacts, presence, receipts } from "./members";
import { messages } from "./messages";
import { rooms } from "./rooms";

/** The client's slice under its key, which `NexilClientConfig.initialize` must later be given too. */
export function createNexilReducers<Key extends string = "nexil">(rootStoreKey = "nexil" as Key) {
  NexilClientConfig.set("rootStoreKey", rootStoreKey);
  const reducer = combineReducers({
    connection,
    ads,
    contacts,
    rooms,
    messages,
    presence,
    receipts,
    blockedContacts,
  });
  return { [rootStoreKey]: reducer } as Record<Key, Reducer<NexilState>>;
}
