export { changesOfClosing } from "../reducer";
export { useFinalizeDeleteAd, usePromptDeactivateAd, usePromptDeleteAd } from "./confirmations";
