import { AppErrorName } from "src/core";
import { ApplyPackageError } from "../constants";
import { refusalMessageOf } from "../refusals";

/** The first row that fits holds; a row without a message fits any. */
const CAUSES: readonly [name: AppErrorName, message: string | null, code: ApplyPackageError][] = [
  [AppErrorName.INPUT, "Cannot apply package on an rejected ad.", ApplyPackageError.REJECTED_AD],
  [AppErrorName.INPUT, null, ApplyPackageError.INVALID_DATA],
  [AppErrorName.ACCESS_DENIED, "This product purchase has expired", ApplyPackageError.INSUFFICIENT_QUOTA],
  [
    AppErrorName.ACCESS_DENIED,
    "The usages of this product type have already been exhausted",
    ApplyPackageError.INSUFFICIENT_QUOTA,
  ],
  [AppErrorName.ACCESS_DENIED, null, ApplyPackageError.INVALID_DATA],
  [AppErrorName.CONFLICT, "Ad already has product applied", ApplyPackageError.AD_ALREADY_HAS_PACKAGE],
  [AppErrorName.NOT_MODIFIED, null, ApplyPackageError.PACKAGE_TIME_SHORT],
];

export function toApplyPackageError(error: unknown): ApplyPackageError {
  const failure = error instanceof Error ? error.name : undefined;
  const given = refusalMessageOf(error);
  const cause = CAUSES.find(([name, message]) => name === failure && (message === null || message === given));
  return cause?.[2] ?? ApplyPackageError.UNKNOWN;
}
