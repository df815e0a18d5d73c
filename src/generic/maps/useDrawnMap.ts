import { useMemo } from "react";
import { MAPS, useI18n, useLanguage } from "src/core";
import type { DrawnMapOptions } from "src/platform/maps";

/** What the app's own map needs to draw itself. */
export function useDrawnMap(): DrawnMapOptions {
  const { _ } = useI18n();
  const language = useLanguage();
  return useMemo(
    () => ({
      ...MAPS,
      language,
      texts: { zoomIn: _("Zoom in"), zoomOut: _("Zoom out"), myLocation: _("My location") },
    }),
    [_, language],
  );
}
