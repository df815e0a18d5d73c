export * from "./errorMappers";
export { HeadersBuilder } from "./headersBuilder";
export { KeycloakAccountClient } from "./keycloakAccountClient";
export { KeycloakClient } from "./keycloakClient";
export * from "./requests";
