import { expect, it } from "vitest";
import {
  fromScreen,
  metresToPoints,
  moveBy,
  project,
  toScreen,
  toView,
  unproject,
  zoomTo,
} from "./mercator.ts";
import { chooseNames, type Place } from "./placeNames.ts";

const size = { width: 390, height: 600 };
const beirut = { latitude: 33.8938, longitude: 35.5018 };
const view = toView({ ...beirut, latitudeDelta: 0.01, longitudeDelta: 0.01 }, size);

it("shows the whole region, its centre in the middle", () => {
  const at = (latitude: number, longitude: number) => toScreen(view, size, project({ latitude, longitude }));
  const west = at(beirut.latitude, beirut.longitude - 0.005);
  expect(west.x).toBeCloseTo(0);
  expect(west.y).toBeCloseTo(300);
  expect(at(beirut.latitude + 0.005, beirut.longitude).y).toBeGreaterThan(0);
});

it("measures distances as they are on the ground", () => {
  // A thousandth of a degree northwards is 111.2 metres everywhere.
  const north = toScreen(view, size, project({ ...beirut, latitude: beirut.latitude + 0.001 }));
  expect(metresToPoints(111.2, beirut.latitude, view.zoom)).toBeCloseTo(300 - north.y, 0);
});

it("keeps the place under the fingers while it is dragged and zoomed", () => {
  const finger = { x: 300, y: 120 };
  const held = unproject(fromScreen(view, size, finger));
  const zoomed = zoomTo(view, size, view.zoom - 2.5, finger);
  const dragged = moveBy(zoomed, -50, 30);
  const place = toScreen(dragged, size, project(held));
  expect([place.x, place.y]).toEqual([expect.closeTo(250), expect.closeTo(150)]);
});

it("shows more names the nearer one looks, and never two in one place", () => {
  const places: Place[] = [
    { name: { en: "Quarter", ar: "حي" }, latitude: 33.891, longitude: 35.502, rank: 4 },
    { name: { en: "Beirut", ar: "بيروت" }, latitude: 33.8938, longitude: 35.5018, rank: 2 },
    { name: { en: "Next door" }, latitude: 33.8938, longitude: 35.5019, rank: 4 },
  ];
  const names = (zoom: number, language = "ar") =>
    chooseNames(places, language, zoom).map(({ text }) => text);
  expect([names(9), names(13.5), names(16, "en")]).toEqual([
    ["بيروت"],
    ["بيروت", "حي"],
    ["Quarter", "Next door"],
  ]);
});
