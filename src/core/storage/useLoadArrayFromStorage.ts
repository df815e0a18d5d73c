import { useCallback } from "react";
import { ErrorTracker } from "../errors/errorTracker";
import { Storage } from "./storage";

async function loadArrayFromStorage<T>(key: string): Promise<T[] | null> {
  const stored = await Storage.getData<unknown>(key);
  if (stored === null || Array.isArray(stored)) {
    return stored;
  }
  ErrorTracker.captureMessage(`Data must be array. Received ${JSON.stringify(stored)}`);
  return null;
}

export const useLoadArrayFromStorage = <T>(key: string): (() => Promise<T[] | null>) =>
  useCallback(() => loadArrayFromStorage<T>(key), [key]);
