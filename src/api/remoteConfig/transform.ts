import { ENVIRONMENT } from "src/core";
import { system } from "src/platform/system";
import { isListOfRecords } from "../http";
import type { RemoteConfig, RemoteConfigCondition, RemoteConfigDocument } from "./types";
import { compareVersions, isVersionOperator } from "./versions";

const versionPattern = /app([<>]?=?)(\d+\.\d+)/;

function doesMatch({ platform, condition }: RemoteConfigCondition): boolean {
  if (platform !== system.os) {
    return false;
  }
  if (!condition) {
    return true;
  }
  const [, operator = "", version = ""] = versionPattern.exec(condition) ?? [];
  return isVersionOperator(operator) && compareVersions(ENVIRONMENT.version, operator, version);
}

/** Chooses the value of each flag for this phone and version; a flag that can't be read is passed over. */
export function transformRemoteConfig(document: RemoteConfigDocument): RemoteConfig {
  return Object.fromEntries(
    Object.entries(document)
      .filter(([, flag]) => isListOfRecords(flag?.conditions))
      .map(([name, { conditions, default_value }]) => [
        name,
        conditions.find(doesMatch)?.value ?? default_value,
      ]),
  );
}
