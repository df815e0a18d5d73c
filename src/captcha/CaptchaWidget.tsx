import { type Ref, useImperativeHandle, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, useLanguage } from "src/core";
import { Modal } from "src/kit";
import { WebView } from "src/platform/webView";
import { type CaptchaSize, createCaptchaSource, isCaptchaEvent } from "./captchaPage";
import type { CaptchaWidgetHandle } from "./service";

interface CaptchaWidgetProps {
  ref?: Ref<CaptchaWidgetHandle>;
  siteKey: string;
  size: CaptchaSize;
  onVerify: (token: string) => void;
  onError: (error: unknown) => void;
}

/** Shows the check over the app when it is opened, and answers once. */
export function CaptchaWidget({ ref, siteKey, size, onVerify, onError }: CaptchaWidgetProps) {
  const [isOpen, setOpen] = useState(false);
  const language = useLanguage();
  const source = useMemo(() => createCaptchaSource({ siteKey, size, language }), [siteKey, size, language]);
  useImperativeHandle(ref, () => ({ open: () => setOpen(true) }), []);

  const finish = (message: string) => {
    setOpen(false);
    if (isCaptchaEvent(message)) {
      onError(message);
    } else {
      onVerify(message);
    }
  };
  const fail = (error: string) => {
    setOpen(false);
    onError(error);
  };
  const page = (
    <WebView
      source={source}
      title={_("Please verify your identity")}
      onMessage={finish}
      onError={fail}
      style={styles.page}
    />
  );
  if (!isOpen) {
    return null;
  }
  return size === "invisible" ? (
    <View style={styles.hidden}>{page}</View>
  ) : (
    <Modal visible onBackdropPress={() => fail("cancel")} backdropStyle={styles.backdrop}>
      <View style={styles.card}>{page}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { position: "absolute", width: 1, height: 1, opacity: 0 },
  backdrop: { backgroundColor: "rgba(0, 0, 0, 0.5)" },
  card: { width: 340, height: 520, borderRadius: 16, overflow: "hidden", backgroundColor: "white" },
});
