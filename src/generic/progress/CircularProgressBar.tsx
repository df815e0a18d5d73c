import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { createDrawing, Text, useTheme } from "src/kit";
import type { ThemeToken } from "src/theme";

type ProgressStatus = "success" | "info" | "primary" | "warning" | "danger";

/** The colour of the steps still to come, then that of the steps done. */
const colors: Readonly<Record<ProgressStatus, readonly [ThemeToken, ThemeToken]>> = {
  success: ["green_02", "green_03"],
  info: ["blue_02", "blue_03"],
  primary: ["grey_03", "color-circular-progress-info"],
  warning: ["yellow_02", "yellow_03"],
  danger: ["red_02", "red_04"],
};

interface CircularProgressBarProps {
  status: ProgressStatus;
  /** The diameter. */
  size: number;
  completedSteps: number;
  totalSteps: number;
  /** What stands in the middle: "3/4" or "75%". */
  renderType?: "ratio" | "percentage";
}

const computePercentage = (completed: number, total: number): number =>
  total === 0 ? 0 : Math.round((completed / total) * 100);

interface Ring {
  size: number;
  /** From 0 to 1; null draws no ring at all. */
  share: number | null;
  pale: string;
  strong: string;
}

/** Steps follow each other clockwise from the top; those done are drawn thick. */
function useRing({ size, share, pale, strong }: Ring) {
  return useMemo(() => {
    const centre = size / 2;
    const radius = centre - 4;
    const length = 2 * Math.PI * radius;
    const circle = `cx="${centre}" cy="${centre}" r="${radius}" fill="none"`;
    const done = `stroke-dasharray="${(share ?? 0) * length} ${length}" transform="rotate(-90 ${centre} ${centre})"`;
    const rings = [
      share !== null && share < 1 && `<circle ${circle} stroke="${pale}" stroke-width="2"/>`,
      share !== null && share > 0 && `<circle ${circle} stroke="${strong}" stroke-width="4" ${done}/>`,
    ];
    return createDrawing(`<svg viewBox="0 0 ${size} ${size}">${rings.filter(Boolean).join("")}</svg>`);
  }, [size, share, pale, strong]);
}

export function CircularProgressBar({
  status,
  size,
  completedSteps,
  totalSteps,
  renderType = "ratio",
}: CircularProgressBarProps) {
  const theme = useTheme();
  const [pale, strong] = colors[status] ?? colors.info;
  const share = totalSteps > 0 ? Math.max(0, Math.min(completedSteps / totalSteps, 1)) : null;
  const Ring = useRing({ size, share, pale: theme[pale], strong: theme[strong] });
  const text =
    renderType === "ratio"
      ? `${completedSteps}/${totalSteps}`
      : `${computePercentage(completedSteps, totalSteps)}%`;
  return (
    <View
      role="progressbar"
      aria-label={_("Progress")}
      aria-valuemin={0}
      aria-valuemax={totalSteps}
      aria-valuenow={Math.min(completedSteps, totalSteps)}
      aria-valuetext={text}
      style={[styles.box, { width: size + 4, height: size + 4 }]}
    >
      <Ring width={size} height={size} style={styles.ring} />
      <Text category="c2" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  ring: { position: "absolute", top: 2, start: 2 },
  // "3/4" keeps its order among Arabic texts.
  text: { textAlign: "center", writingDirection: "ltr" },
});
