import type { ComponentType, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

type CameraPosition = "front" | "back";

export interface CameraDevice {
  id: string;
  position: CameraPosition;
}

/** Empty while the cameras are being looked up; null stands for one that the device lacks. */
export type CameraDevices = Partial<Record<CameraPosition, CameraDevice | null>>;

export interface PhotoOptions {
  photoCodec: "jpeg";
  /** 0 to 100. */
  quality: number;
  skipMetadata: boolean;
}

export interface Photo {
  /** Without "file://". */
  path: string;
  width: number;
  height: number;
}

export interface CameraViewHandle {
  takePhoto(options: PhotoOptions): Promise<Photo>;
}

interface CameraViewProps {
  device: CameraDevice;
  isActive: boolean;
  /** For something as small as a card: as near as it takes to fill the picture, the main lens of many iPhones is blurred. */
  isCloseUp?: boolean;
  /** The preview shows a picture. Photos can be taken from now on, not before. */
  onStart?(): void;
  /** The device doesn't give its camera away, as when another app uses it. */
  onFailure?(): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CameraViewHandle>;
}

/** A live preview. The permission is the caller's business. */
export type CameraViewComponent = ComponentType<CameraViewProps>;
export type UseCameraDevices = () => CameraDevices;
