import type { AdMetrics } from "src/ad/types";
import { _, formatNumber } from "src/core";
import { Icons } from "src/theme";

/** 5, 1.50 k, 2 k. */
export const formatCount = (count: number): string => formatNumber(count, "0.00 a").replace(".00", "").trim();

/** The three figures by which the business tool measures an ad. */
export const listFigures = (metrics: AdMetrics | undefined) =>
  [
    {
      key: "impressions",
      label: _("Impressions"),
      icon: Icons.OPEN_GALLERY,
      count: metrics?.searchCount ?? 0,
    },
    { key: "views", label: _("Views"), icon: Icons.EYE_OUTLINE, count: metrics?.viewCount ?? 0 },
    {
      key: "leads",
      label: _("Leads"),
      icon: Icons.PERSON_OUTLINE,
      count: (metrics?.phoneViewCount ?? 0) + (metrics?.chatLeadsCount ?? 0),
    },
  ] as const;
