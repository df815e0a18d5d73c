import { useAdjustedSize } from "src/theme";

export const useMessageFont = () => ({ fontSize: useAdjustedSize(16), lineHeight: useAdjustedSize(20) });
