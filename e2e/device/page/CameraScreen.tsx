import { useRef, useState } from "react";
import { CameraView, type CameraViewHandle, useCameraDevices } from "src/platform/cameraView";
import { Control } from "./Control.tsx";

export function CameraScreen() {
  const { back } = useCameraDevices();
  const camera = useRef<CameraViewHandle>(null);
  const [path, setPath] = useState("");
  const take = async () => {
    const options = { photoCodec: "jpeg", quality: 90, skipMetadata: true } as const;
    const photo = await camera.current?.takePhoto(options);
    setPath(photo?.path ?? "");
  };
  return (
    <div style={{ display: "flex", flexDirection: "column", flex: 1 }}>
      {back && <CameraView ref={camera} device={back} isActive style={{ flex: 1 }} />}
      <Control label="Shoot" onPress={take} />
      <output>{path}</output>
    </div>
  );
}
