/** A picture that is still being uploaded is shown from the device. */
export const LOCAL_PICTURE_PREFIX = "LOCAL_";
