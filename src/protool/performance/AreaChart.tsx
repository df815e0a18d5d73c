import { useId } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { LinearGradient, Path, Stop } from "react-native-svg";
import { addTestID, joinWithCommas } from "src/core";
import { Text, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { type ChartPoint, computeLine } from "./statistics";

interface AreaChartProps {
  data: readonly ChartPoint[];
  backgroundColor: string;
  /** How strongly the area under the line is coloured at its top, and at its foot. */
  opacityStart: number;
  opacityEnd: number;
  width: number;
  height: number;
}

const STROKE = 2;
const LABEL_WIDTH = 32;

/** Days run in the direction of reading. Of more labels than fit, only every so many are shown. */
export function AreaChart({
  data,
  backgroundColor,
  opacityStart,
  opacityEnd,
  width,
  height,
}: AreaChartProps) {
  const gradient = useId().replace(/\W/g, "");
  const { grey_03 } = useTheme();
  if (data.length === 0) {
    return null;
  }
  const line = computeLine(
    data.map(({ value }) => value),
    width,
    height,
    STROKE,
  );
  const last = data.length - 1;
  const step = Math.ceil((data.length * LABEL_WIDTH) / width);
  return (
    <View
      {...addTestID("areaChart")}
      accessible
      role="img"
      aria-label={joinWithCommas(data.map(({ label, value }) => `${label}: ${value}`))}
      style={{ width }}
    >
      <View style={layoutDirection.isRTL && styles.mirrored}>
        <Svg width={width} height={height}>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={backgroundColor} stopOpacity={opacityStart} />
            <Stop offset="1" stopColor={backgroundColor} stopOpacity={opacityEnd} />
          </LinearGradient>

          <Path d={`${line} L${width} ${height} L0 ${height} Z`} fill={`url(#${gradient})`} />
          <Path d={line} fill="none" stroke={backgroundColor} strokeWidth={STROKE} strokeLinejoin="round" />
        </Svg>
      </View>
      <View style={[styles.axis, { borderColor: grey_03 }]}>
        {data.map(({ label }, index) => {
          const place = last === 0 ? width / 2 : (index * width) / last;
          return (
            (last - index) % step === 0 && (
              <View key={place} style={[styles.mark, { start: place - LABEL_WIDTH / 2 }]}>
                <View style={[styles.tick, { backgroundColor: grey_03 }]} />
                <Text category="c1" appearance="hint">
                  {label}
                </Text>
              </View>
            )
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  axis: { height: 28, borderTopWidth: 1 },
  mark: { position: "absolute", width: LABEL_WIDTH, alignItems: "center" },
  tick: { width: 1, height: 2 },
});
