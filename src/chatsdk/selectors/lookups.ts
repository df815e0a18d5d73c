import { createSelector } from "reselect";
import type { ByXID } from "../types";
import { filterOutUndefined } from "../utils";
import { selectActiveRoom, selectRoomByXID } from "./rooms";
import { lookUp, type RoomProps, type RootState, selectNexil } from "./slice";

const pick = <Entry>(entries: ByXID<Entry>, xids: readonly string[]) =>
  xids.map((xid) => entries[xid]).filter(filterOutUndefined);

export const selectAllAdsMap = (state: RootState) => selectNexil(state).ads.byXID;

export const buildSelectAdsByXIDs = () =>
  createSelector(
    [selectAllAdsMap, (_state: RootState, props: { adXIDs: readonly string[] }) => props.adXIDs],
    (ads, xids) => pick(ads, xids),
  );

export const buildSelectAdByRoomXID = () => (state: RootState, props: RoomProps) =>
  lookUp(selectAllAdsMap(state), selectRoomByXID(state, props)?.adXID)?.data;

export const selectActiveRoomAd = (state: RootState) =>
  lookUp(selectAllAdsMap(state), selectActiveRoom(state)?.adXID)?.data;

export const selectAllContactsMap = (state: RootState) => selectNexil(state).contacts.byXID;

export const selectAdBuyers = (state: RootState) => selectNexil(state).contacts.adBuyers;

export const buildSelectContactsByXIDs = () =>
  createSelector(
    [selectAllContactsMap, (_state: RootState, props: { userXIDs: readonly string[] }) => props.userXIDs],
    (contacts, xids) => pick(contacts, xids),
  );

export const buildSelectContactByRoomXID = () => (state: RootState, props: RoomProps) =>
  lookUp(selectAllContactsMap(state), selectRoomByXID(state, props)?.contactXID)?.data;

export const selectActiveRoomContact = (state: RootState) =>
  lookUp(selectAllContactsMap(state), selectActiveRoom(state)?.contactXID)?.data;
