import { useCallback } from "react";
import type { LiteAd } from "src/domain";
import { useNavigateToSearchedAdDetails } from "src/navigation";

export function useOpenAd(ad: LiteAd | null | undefined): () => void {
  const open = useNavigateToSearchedAdDetails();
  return useCallback(() => {
    if (ad) {
      open(ad);
    }
  }, [open, ad]);
}
