import { useImperativeHandle } from "react";
import { StyleSheet, View } from "react-native";
import { systemTexts } from "../browser/texts.ts";
import { isSafeAddress, TEXT_PAGE } from "./pages.ts";
import type { WebViewComponent, WebViewSource } from "./types.ts";
import { useFrame } from "./useFrame.ts";

export type * from "./types.ts";

/** Whether a page keeps its fields above the keyboard by itself. */
export const makesRoomForKeyboard = true;

const RIGHTS =
  "allow-scripts allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads";

const EVERYBODYS = "autoplay; fullscreen;";

/** A page given as text gets an origin of its own: it must not reach what the app stores. */
function contentOf(source: WebViewSource) {
  return "html" in source
    ? { src: TEXT_PAGE, sandbox: RIGHTS }
    : { src: source.uri, sandbox: `${RIGHTS} allow-same-origin` };
}

export const WebView: WebViewComponent = (props) => {
  const { ref, title, testID, style, containerStyle, renderLoading, renderError } = props;
  const { element, page, status, onLoad, handle } = useFrame(props);
  useImperativeHandle(ref, () => handle);
  const isSafe = "html" in page.source || isSafeAddress(page.source.uri);
  const isTrusted = "uri" in page.source && props.isTrusted?.(page.source.uri);
  const isPrivate = props.incognito && !props.sharedCookiesEnabled;

  return (
    <View style={[styles.container, containerStyle, style]} testID={testID}>
      {isSafe && (
        <iframe
          key={page.id}
          ref={element}
          title={title ?? systemTexts().webPage}
          allow={isTrusted ? `${EVERYBODYS} clipboard-write; payment` : EVERYBODYS}
          {...(isPrivate ? { credentialless: "" } : {})}
          {...contentOf(page.source)}
          onLoad={onLoad}
          style={{ border: 0, flex: 1, width: "100%", minHeight: 0, background: "white" }}
        />
      )}
      {status === "loading" && isSafe && <View style={styles.cover}>{renderLoading?.()}</View>}
      {typeof status === "object" && <View style={styles.cover}>{renderError?.(status.failure)}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, overflow: "hidden" },
  cover: { position: "absolute", inset: 0, pointerEvents: "box-none" },
});
