import "src/platform/testing";
import { expect, it, vi } from "vitest";
import { darkGMSMapStyle } from "./darkGMSMapStyle";
import { darkHMSMapStyle } from "./darkHMSMapStyle";
import { toHuaweiMap } from "./toHuaweiMap";

const beirut = { latitude: 33.9, longitude: 35.5 };
const region = { ...beirut, latitudeDelta: 5, longitudeDelta: 5 };

it("has complete dark styles for both providers", () => {
  expect([darkGMSMapStyle.length, darkHMSMapStyle.length]).toEqual([18, 53]);
  expect(darkHMSMapStyle.filter(({ visibility }) => visibility === false)).toHaveLength(3);
});

it.each([
  ["a region, whatever its span", { region }, { target: beirut, zoom: 16 }],
  ["the first region", { region: undefined, initialRegion: region }, { target: beirut, zoom: 16 }],
  [
    "a camera before a region",
    { region, camera: { center: beirut, zoom: 9, heading: 10, pitch: 20 } },
    { target: beirut, zoom: 9, bearing: 10, tilt: 20 },
  ],
  ["nothing", {}, { target: { latitude: 0, longitude: 0 } }],
])("Huawei's map shows %s", (_name, props, camera) => {
  expect(toHuaweiMap(props).camera).toEqual(camera);
});

it("tells of presses on Huawei's map as Google's does", () => {
  const onPress = vi.fn();
  const onLongPress = vi.fn();
  const map = toHuaweiMap({ onPress, onLongPress, mapType: "hybrid", mapPadding: { top: 4 } });
  const point = { x: 1, y: 2 };
  map.onClick?.({ nativeEvent: { coordinate: beirut, point } });
  map.onLongClick?.({ nativeEvent: { coordinate: beirut, point } });
  expect(onPress.mock.lastCall?.[0].nativeEvent).toMatchObject({
    action: "press",
    coordinate: beirut,
    position: point,
  });
  expect(onLongPress.mock.lastCall?.[0].nativeEvent.action).toBe("long-press");
  expect([map.mapType, map.mapPadding]).toEqual([1, { top: 4, right: 0, bottom: 0, left: 0 }]);
});
