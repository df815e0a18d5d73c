interface HuaweiStyleRule {
  mapFeature: string;
  /** The element that the rule is about. */
  options: string;
  paint: { color: string } | { "icon-type": "night" };
  visibility?: false;
}

/** Feature, element and colour. */
const colours = [
  ["administrative", "labels.text.fill", "#A7ADB0"],
  ["administrative.country", "labels.text.fill", "#B8BEC1"],
  ["administrative.province", "labels.text.fill", "#9CA3A6"],
  ["administrative.province", "geometry.fill", "#4A5256"],
  ["administrative.district", "labels.text.fill", "#8B9296"],
  ["administrative.locality", "labels.text.fill", "#C2C8CB"],

  ["landcover", "geometry", "#25292B"],
  ["landcover.human-made", "geometry", "#2B3033"],
  ["landcover.human-made.building", "geometry", "#31373A"],
  ["landcover.natural", "geometry", "#27302C"],

  ["poi", "labels.text.fill", "#A7ADB0"],
  ["poi.shopping", "labels.text.fill", "#9C8C5F"],
  ["poi.food-and-drink", "labels.text.fill", "#A27B55"],
  ["poi.lodging", "labels.text.fill", "#8F7A9E"],
  ["poi.entertainment", "labels.text.fill", "#9A7394"],
  ["poi.sports", "labels.text.fill", "#6F9473"],
  ["poi.education", "labels.text.fill", "#8C8871"],
  ["poi.health", "labels.text.fill", "#A86F6F"],
  ["poi.religion", "labels.text.fill", "#8D8F7B"],
  ["poi.government", "labels.text.fill", "#7F90A0"],
  ["poi.finance", "labels.text.fill", "#7C93A8"],
  ["poi.attraction", "labels.text.fill", "#72968F"],
  ["poi.transportation", "labels.text.fill", "#6F8FB0"],
  ["poi.miscellaneous", "labels.text.fill", "#A7ADB0"],

  ["road", "labels.text.fill", "#8E9598"],
  ["road", "labels.text.stroke", "#25292B"],
  ["road.highway", "labels.text.fill", "#C9B184"],
  ["road.highway", "geometry.fill", "#7A6544"],
  ["road.highway.country", "geometry.fill", "#8C7248"],
  ["road.highway.province", "geometry.fill", "#7D6846"],
  ["road.city-arterial", "geometry.fill", "#5C5F52"],
  ["road.arterial", "geometry.fill", "#535A5D"],
  ["road.minor-road", "geometry.fill", "#4A5154"],
  ["road.local", "geometry.fill", "#444B4E"],
  ["road.pedestrian", "geometry.fill", "#41484B"],
  ["road.ferry", "geometry.fill", "#35506E"],
  ["road.sidewalk", "geometry.fill", "#434B4F"],

  ["transit", "labels.text.fill", "#7E93AB"],
  ["transit.railway", "geometry.fill", "#4C5357"],
  ["transit.subway", "geometry.fill", "#46586B"],
  ["transit.airport", "geometry.fill", "#2E3538"],

  ["water", "geometry", "#243850"],
  ["water", "labels.text.fill", "#4C6481"],

  ["trafficInfo.smooth", "geometry.fill", "#348734"],
  ["trafficInfo.amble", "geometry.fill", "#947000"],
  ["trafficInfo.congestion", "geometry.fill", "#A4281E"],
  ["trafficInfo.extremelycongestion", "geometry.fill", "#7A120B"],
] as const;

const hidden = [
  ["landcover.parkland.natural", "geometry", "#25292B"],
  ["landcover.parkland.human-made", "geometry", "#25292B"],
  ["landcover.human-made.building", "labels", "#25292B"],
] as const;

const toRule = ([mapFeature, options, color]: readonly [string, string, string]): HuaweiStyleRule => ({
  mapFeature,
  options,
  paint: { color },
});

export const darkHMSMapStyle: readonly HuaweiStyleRule[] = [
  toRule(["all", "geometry", "#25292B"]),
  toRule(["all", "labels.text.stroke", "#25292B"]),
  { mapFeature: "all", options: "labels.icon", paint: { "icon-type": "night" } },
  ...colours.map(toRule),
  ...hidden.map((rule) => ({ ...toRule(rule), visibility: false }) as const),
];
