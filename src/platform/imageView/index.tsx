import { type CSSProperties, useEffect, useState } from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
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
function usePageAddress(address: string | undefined, onError?: () => void): string | undefined {
  const [file, setFile] = useState<{ address: string; shown: string }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler does not read the file again
  useEffect(() => {
    if (!address || !isFile(address)) {
      return;
    }
    let isWanted = true;
    files.toDisplayAddress(address).then(
      (shown) => isWanted && setFile({ address, shown }),
      () => isWanted && onError?.(),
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

export const ImageView: ImageViewComponent = ({
  source,
  resizeMode = "cover",
  style,
  accessibilityLabel,
  testID,
  onLoad,
  onError,
}) => {
  const { uri, width, height } = readSource(source);
  const address = usePageAddress(uri, onError);
  return (
    <View testID={testID} style={[styles.box, { width, height }, style]}>
      {address && (
        <img
          // A new element, as the old one would show the former picture until the next has loaded.
          key={address}
          src={address}
          alt=""
          {...(accessibilityLabel ? { role: "img", "aria-label": accessibilityLabel } : {})}
          decoding="async"
          draggable={false}
          onLoad={onLoad}
          onError={onError}
          style={{ ...picture, objectFit: fits[resizeMode] }}
        />
      )}
    </View>
  );
};

const picture: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" };

const styles = StyleSheet.create({ box: { overflow: "hidden" } });
