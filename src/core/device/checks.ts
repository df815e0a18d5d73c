import { system } from "src/platform/system";
import { BRANDING } from "../config";

export const isIOS = (): boolean => system.isIOS;

export const isLowEndDevice = (): boolean => system.totalMemory <= BRANDING.lowEndDeviceMemoryLimitInBytes;

const LAST_ANDROID_WITHOUT_UPLOADS = 22;
const LAST_IOS_WITHOUT_UPLOADS = 11;

export function canUploadFiles(): boolean {
  const version = Number.parseFloat(String(system.osVersion));
  return version > (system.isIOS ? LAST_IOS_WITHOUT_UPLOADS : LAST_ANDROID_WITHOUT_UPLOADS);
}
