/** Names of the clients, also their keys in the saga context. */
export const API = {
  KORDA: "kordaAPI",
  PLAUDO: "plaudoAPI",
  LOCAL_STORAGE: "localStorageAPI",
  ELASTIC_SEARCH: "elasticSearchAPI",
  TOLVIK: "tolvikAPI",
} as const;
export type API = (typeof API)[keyof typeof API];
