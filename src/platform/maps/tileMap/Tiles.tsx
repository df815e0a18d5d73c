import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ImageView } from "../../imageView";
import type { ShownMap } from "./context.ts";
import { fromScreen, TILE, toScreen } from "./mercator.ts";

interface GridProps {
  /** With "{z}", "{x}" and "{y}" in it. */
  address: string;
  zoom: number;
  firstX: number;
  firstY: number;
  columns: number;
  rows: number;
}

const OVERLAP = 0.5;

const wrap = (value: number, count: number) => ((value % count) + count) % count;

const Grid = memo(function Grid({ address, zoom, firstX, firstY, columns, rows }: GridProps) {
  const count = 2 ** zoom;
  return Array.from({ length: columns * rows }, (_, index) => {
    const column = index % columns;
    const row = Math.floor(index / columns);
    const [x, y] = [firstX + column, firstY + row];
    const source = address
      .replace("{z}", String(zoom))
      .replace("{x}", String(wrap(x, count)))
      .replace("{y}", String(y));
    const place = { left: column * TILE, top: row * TILE };
    return y < 0 || y >= count ? null : (
      <ImageView key={`${x}/${y}`} source={source} style={[styles.tile, place]} />
    );
  });
});

interface TilesProps extends ShownMap {
  address: string;
  /** The zoom that the tiles are drawn for; the layer is stretched to the map's own. */
  zoom: number;
}

/** The tiles of one zoom that cover the map. */
export function Tiles({ address, zoom, view, size }: TilesProps) {
  const count = 2 ** zoom;
  const start = fromScreen(view, size, { x: 0, y: 0 });
  const end = fromScreen(view, size, { x: size.width, y: size.height });
  const [firstX, firstY] = [Math.floor(start.x * count), Math.floor(start.y * count)];
  const { x, y } = toScreen(view, size, { x: firstX / count, y: firstY / count });
  const scale = 2 ** (view.zoom - zoom);
  return (
    <View
      style={[
        styles.layer,
        { transform: [{ translateX: x }, { translateY: y }, { scale }], transformOrigin: "0 0" },
      ]}
    >
      <Grid
        address={address}
        zoom={zoom}
        firstX={firstX}
        firstY={firstY}
        columns={Math.floor(end.x * count) - firstX + 1}
        rows={Math.floor(end.y * count) - firstY + 1}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: "absolute", top: 0, left: 0 },
  // Each reaches a little under its neighbours, or the ground shows between them at odd zooms.
  tile: { position: "absolute", width: TILE + OVERLAP, height: TILE + OVERLAP },
});
