import { useNavigation } from "@react-navigation/native";
import { memo, type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { _, ErrorTracker, useOnAppVisible, useSinglePress } from "src/core";
import { Text, Touchable } from "src/kit";
import {
  type CameraDevice,
  CameraView,
  type CameraViewHandle,
  type Photo,
  type PhotoOptions,
} from "src/platform/cameraView";
import { Dimensions, Icons } from "src/theme";
import { TouchableIcon } from "../menus";
import { arePermissionsAllowed, checkOrRequestCameraPermissions } from "../permissions";
import { Screen, TOP_EDGE } from "../screen";
import { Toast } from "../toast";

interface CameraProps {
  /** Absent while the device's cameras are being looked up, null where there is none. */
  device?: CameraDevice | null;
  options?: PhotoOptions;
  isCloseUp?: boolean;
  /** Drawn over the preview. */
  overlay?: ReactNode;
  onMediaCaptured: (photo: Photo) => void;
  onCancelPress: () => void;
}

const defaultOptions: PhotoOptions = Object.freeze({
  photoCodec: "jpeg",
  quality: 90,
  skipMetadata: true,
});

function CameraMessage({ text }: { text: string }) {
  const navigation = useNavigation();
  return (
    <Screen edges={TOP_EDGE} style={styles.screen}>
      <View style={styles.header}>
        <TouchableIcon
          name={Icons.ARROW_LEFT}
          fill="white"
          accessibilityLabel={_("Back")}
          onPress={() => navigation.goBack()}
        />
      </View>
      <Text category="h5" isNews style={styles.message}>
        {text}
      </Text>
    </Screen>
  );
}

function Viewfinder({
  device,
  options = defaultOptions,
  isCloseUp,
  overlay,
  onMediaCaptured,
  onCancelPress,
}: CameraProps & { device: CameraDevice }) {
  const { bottom } = useSafeAreaInsets();
  const camera = useRef<CameraViewHandle>(null);
  const [hasStarted, setStarted] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // A second photo that came late would be taken for the next screen's.
  const isCapturing = useRef(false);
  const takePhoto = useSinglePress(async () => {
    if (isCapturing.current) {
      return;
    }
    isCapturing.current = true;
    try {
      if (!camera.current) {
        throw new Error("Camera ref is null!");
      }
      onMediaCaptured(await camera.current.takePhoto(options));
    } catch (error) {
      ErrorTracker.captureException(error);
      Toast.show({ type: "error", text1: _("The photo could not be added") });
    } finally {
      isCapturing.current = false;
    }
  });
  return (
    <Screen edges={TOP_EDGE} style={styles.screen}>
      <View style={styles.preview}>
        <CameraView
          ref={camera}
          device={device}
          isActive
          isCloseUp={isCloseUp}
          onStart={() => setStarted(true)}
          onFailure={() => setFailed(true)}
          style={StyleSheet.absoluteFill}
        />
        {overlay}
        {!hasStarted && (
          <Text category="h5" isNews style={styles.message}>
            {hasFailed ? _("The camera can't be used right now.") : _("Initializing camera...")}
          </Text>
        )}
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + Dimensions.primarySpacing }]}>
        <Touchable onPress={onCancelPress} hitSlop={Dimensions.secondarySpacing} style={styles.cancel}>
          <Text style={styles.white}>{_("Cancel")}</Text>
        </Touchable>
        <Touchable
          accessibilityLabel={_("Take photo")}
          activeOpacity={0.5}
          hitSlop={Dimensions.primarySpacing}
          disabled={!hasStarted}
          onPress={takePhoto}
          style={styles.ring}
        >
          <View style={styles.disc} />
        </Touchable>
      </View>
    </Screen>
  );
}

/** A camera on the whole screen. Every photo goes to the caller. */
export const Camera = memo(function Camera({ device, ...props }: CameraProps) {
  const [isAllowed, setAllowed] = useState(false);
  const hasDevice = Boolean(device);
  useEffect(() => {
    if (!hasDevice) {
      return;
    }
    let isMounted = true;
    checkOrRequestCameraPermissions().then((answer) => isMounted && setAllowed(answer));
    return () => {
      isMounted = false;
    };
  }, [hasDevice]);
  // The permission may have been given in the system's settings.
  useOnAppVisible(() => {
    arePermissionsAllowed("camera").then((answer) => answer && setAllowed(true));
  });
  if (device === null) {
    return <CameraMessage text={_("There is no camera on this device.")} />;
  }
  if (!isAllowed) {
    return <CameraMessage text={_("Please provide camera permissions")} />;
  }
  return device ? (
    <Viewfinder {...props} device={device} />
  ) : (
    <CameraMessage text={_("Initializing camera...")} />
  );
});

const RING = 50;
const DISC = 40;
const { primarySpacing, screenHeight } = Dimensions;

const styles = StyleSheet.create({
  screen: { backgroundColor: "black" },
  header: { flexDirection: "row", padding: primarySpacing },
  message: {
    position: "absolute",
    top: screenHeight / 3,
    start: primarySpacing,
    end: primarySpacing,
    textAlign: "center",
    color: "white",
  },
  preview: { flex: 1, overflow: "hidden" },
  footer: {
    alignItems: "center",
    justifyContent: "center",
    paddingTop: primarySpacing,
    backgroundColor: "black",
  },
  cancel: {
    position: "absolute",
    top: primarySpacing,
    start: primarySpacing,
    height: RING,
    justifyContent: "center",
  },
  white: { color: "white" },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 2,
    borderColor: "white",
    alignItems: "center",
    justifyContent: "center",
  },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: "white" },
});
