import type { Messages } from "../../i18n/types";

declare const messages: Messages;
export default messages;
