export { formatSeconds } from "../texts";
export { AdStateTags } from "./AdStateTags";
export { useCommands } from "./useCardActions";
