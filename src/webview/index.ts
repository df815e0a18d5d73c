export { ProviderPage } from "./ProviderPage";
export { type LinkInterceptor, UserAgent, WebView } from "./WebView";
