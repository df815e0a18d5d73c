import { AppError, AppErrorName } from "src/core";
import { AdExtraFieldsKeys } from "src/domain";
import { UpsertAdError } from "./constants";

interface Refusal {
  status?: string;
  messages?: { field?: string; message?: string }[];
}

const BY_FIELD = new Map<unknown, UpsertAdError>([
  ["status", UpsertAdError.INVALID_STATUS],
  ["state", UpsertAdError.INVALID_STATE],
  ["category_id", UpsertAdError.INVALID_CATEGORY_ID],
  [AdExtraFieldsKeys.MAKE, UpsertAdError.INVALID_MAKE],
  ["pickup_address_id", UpsertAdError.INVALID_PICKUP_ADDRESS],
]);

/** What the backend says about a purchase belongs to no field. */
const BY_PURCHASE_MESSAGE = new Map<unknown, UpsertAdError>([
  ["Product has already been consumed", UpsertAdError.PRODUCT_CONSUMED],
  ["Product purchase has expired", UpsertAdError.PRODUCT_EXPIRED],
]);

export function mapErrorToUpsertAdError(error: unknown): UpsertAdError {
  if (!(error instanceof AppError) || error.name !== AppErrorName.UNPROCESSABLE_ENTITY) {
    return UpsertAdError.UNKNOWN;
  }
  const refusal = error.extra().httpResponseBody as Refusal | null | undefined;
  const first = refusal?.status === "error" ? refusal.messages?.[0] : undefined;
  if (!first) {
    return UpsertAdError.UNKNOWN;
  }
  const known = first.field === "?" ? BY_PURCHASE_MESSAGE.get(first.message) : BY_FIELD.get(first.field);
  return known ?? UpsertAdError.INVALID_FIELD;
}

export const isUpsertAdErrorRetryable = (
  code: UpsertAdError | null,
): code is typeof UpsertAdError.UNKNOWN | null => code === null || code === UpsertAdError.UNKNOWN;
