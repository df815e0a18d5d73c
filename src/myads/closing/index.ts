export { useFinalizeDeleteAd, usePromptDeactivateAd, usePromptDeleteAd } from "./confirmations";
