import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { View } from "react-native";
import { startCamera, stopCamera, takeShot } from "../browser/camera.ts";
import { saveInCache } from "../browser/savedFiles.ts";
import { toPath } from "../files";
import type { CameraDevices, CameraViewComponent, CameraViewHandle, UseCameraDevices } from "./types.ts";

export type * from "./types.ts";

async function findDevices(): Promise<CameraDevices> {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some((device) => device.kind === "videoinput")
    ? { back: { id: "environment", position: "back" }, front: { id: "user", position: "front" } }
    : { back: null, front: null };
}

export const useCameraDevices: UseCameraDevices = () => {
  const [devices, setDevices] = useState<CameraDevices>({});
  useEffect(() => {
    let mounted = true;
    const update = async () => {
      const found = await findDevices();
      if (mounted) {
        setDevices(found);
      }
    };
    void update();
    navigator.mediaDevices?.addEventListener("devicechange", update);
    return () => {
      mounted = false;
      navigator.mediaDevices?.removeEventListener("devicechange", update);
    };
  }, []);
  return devices;
};

export const CameraView: CameraViewComponent = ({ device, isActive, onStart, onFailure, style, ref }) => {
  const preview = useRef<HTMLVideoElement>(null);
  const tellFailure = useEffectEvent(() => onFailure?.());
  const isFront = device.position === "front";

  useEffect(() => {
    if (!isActive) {
      return;
    }
    let stream: MediaStream | null = null;
    let mounted = true;
    startCamera(isFront ? "user" : "environment").then(
      (started) => {
        stream = started;
        if (mounted && preview.current) {
          preview.current.srcObject = started;
        } else {
          stopCamera(started);
        }
      },
      () => mounted && tellFailure(),
    );
    return () => {
      mounted = false;
      stopCamera(stream);
    };
  }, [isActive, isFront]);

  useImperativeHandle(
    ref,
    (): CameraViewHandle => ({
      async takePhoto({ quality }) {
        if (!preview.current) {
          throw new Error("The camera has no preview");
        }
        const { content, width, height } = await takeShot(preview.current, quality / 100);
        return { path: toPath(await saveInCache(content, "jpg")), width, height };
      },
    }),
    [],
  );

  return (
    <View style={[{ overflow: "hidden", backgroundColor: "black" }, style]}>
      <video
        ref={preview}
        autoPlay
        muted
        playsInline
        onLoadedData={onStart}
        style={{
          width: "100%",
          height: "100%",
          objectFit: "cover",
          // People expect a mirror when they look at themselves; the photo is not turned.
          transform: isFront ? "scaleX(-1)" : undefined,
        }}
      />
    </View>
  );
};
