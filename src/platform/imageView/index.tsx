import { type CSSProperties, useEffect, useState } from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { askAgain } from "../askAgain";
import { files } from "../files";
import type { ImageResizeMode, ImageViewComponent } from "./types.ts";

export type * from "./types.ts";

const fits: Record<ImageResizeMode, CSSProperties["objectFit"]> = {
  cover: "cover",
  contain: "contain",
  stretch: "fill",
  center: "none",
};

function readSource(source: string | ImageSourcePropType): { uri?: string; width?: number; height?: number } {
  if (typeof source === "string") {
    return { uri: source };
  }
  const first: unknown = Array.isArray(source) ? source[0] : source;
  return typeof first === "object" && first !== null ? first : {};
}

const isFile = (address: string) => address.startsWith("file:");

/** Files of the device have an address in the page only once they were read. */
function usePageAddress(address: string | undefined): string | undefined {
  const [file, setFile] = useState<{ address: string; shown: string }>();
  useEffect(() => {
    if (!address || !isFile(address)) {
      return;
    }
    let isWanted = true;
    files.toDisplayAddress(address).then(
      (shown) => isWanted && setFile({ address, shown }),
      // No page can load the file's own address, so the picture fails as any other does.
      () => isWanted && setFile({ address, shown: address }),
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  if (!address || !isFile(address)) {
    return address;
  }
  return file?.address === address ? file.shown : undefined;
}

interface PictureProps {
  address: string;
  fallback?: string;
  fit: CSSProperties["objectFit"];
  label?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** Calls back once the picture can be loaded after all. Until then, what stands in its place stays. */
function awaitPicture(address: string, onFound: () => void): () => void {
  const probe = document.createElement("img");
  probe.onload = onFound;
  const ask = () => {
    probe.src = address;
  };
  const stop = askAgain(ask);
  return () => {
    probe.onload = null;
    stop();
  };
}

/** Shows the fallback when there is nothing to show. */
function Picture({ address, fallback, fit, label, onLoad, onError }: PictureProps) {
  const [isLost, setLost] = useState(false);
  useEffect(() => (isLost ? awaitPicture(address, () => setLost(false)) : undefined), [isLost, address]);
  if (isLost) {
    return fallback ? <Picture address={fallback} fit={fit} label={label} /> : null;
  }
  return (
    <img
      src={address}
      alt=""
      {...(label ? { role: "img", "aria-label": label } : {})}
      decoding="async"
      draggable={false}
      onLoad={onLoad}
      onError={() => {
        setLost(true);
        onError?.();
      }}
      style={{ ...picture, objectFit: fit }}
    />
  );
}

export const ImageView: ImageViewComponent = ({
  source,
  fallback,
  resizeMode = "cover",
  style,
  accessibilityLabel,
  testID,
  onLoad,
  onError,
}) => {
  const { uri, width, height } = readSource(source);
  const address = usePageAddress(uri);
  return (
    <View testID={testID} style={[styles.box, { width, height }, style]}>
      {address && (
        <Picture
          // A new element, as the old one would show the former picture until the next has loaded.
          key={address}
          address={address}
          fallback={fallback ? readSource(fallback).uri : undefined}
          fit={fits[resizeMode]}
          label={accessibilityLabel}
          onLoad={onLoad}
          onError={onError}
        />
      )}
    </View>
  );
};

const picture: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" };

const styles = StyleSheet.create({ box: { overflow: "hidden" } });
