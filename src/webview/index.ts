export { type LinkInterceptor, UserAgent, WebView } from "./WebView";
