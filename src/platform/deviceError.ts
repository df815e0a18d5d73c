/** A failure that callers tell apart by its code. */
export class DeviceError extends Error {
  override readonly name = "DeviceError";

  constructor(
    readonly code: string | number,
    message: string = String(code),
    options?: ErrorOptions,
  ) {
    super(message, options);
  }
}
