export { type LinkInterceptor, UserAgent, WebView, type WebViewProps } from "./WebView";
