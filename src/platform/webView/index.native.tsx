import { useImperativeHandle, useRef } from "react";
import { Platform } from "react-native";
import { WebView as ToolkitWebView } from "react-native-webview";
import type { WebViewComponent, WebViewNavigation } from "./types.ts";

export type * from "./types.ts";

const EMPTY = <></>;

export const WebView: WebViewComponent = (props) => {
  const {
    ref,
    onMessage,
    onNavigation,
    onShouldStartLoad,
    onError,
    renderError,
    renderLoading,
    originWhitelist,
    ...others
  } = props;
  const view = useRef<ToolkitWebView>(null);
  useImperativeHandle(ref, () => ({
    stopLoading: () => view.current?.stopLoading(),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
  }));
  const report = ({ url, canGoBack, loading }: WebViewNavigation) =>
    onNavigation?.({ url, canGoBack, loading });
  return (
    <ToolkitWebView
      {...others}
      ref={view}
      originWhitelist={originWhitelist ? [...originWhitelist] : undefined}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      // Android tells of an address first by the progress of its loading.
      {...(Platform.OS === "android"
        ? { onLoadProgress: ({ nativeEvent }: { nativeEvent: WebViewNavigation }) => report(nativeEvent) }
        : { onNavigationStateChange: report })}
      onShouldStartLoadWithRequest={onShouldStartLoad}
      onError={({ nativeEvent }) => onError?.(nativeEvent.description)}
      renderLoading={renderLoading}
      renderError={(_domain, _code, description) => renderError?.(description) ?? EMPTY}
      startInLoadingState={renderLoading !== undefined}
      mixedContentMode="never"
      androidLayerType={Platform.OS === "android" ? "hardware" : undefined}
      bounces={false}
      overScrollMode="never"
      automaticallyAdjustContentInsets
      domStorageEnabled
      javaScriptEnabled
    />
  );
};
