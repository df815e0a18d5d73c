import { StyleSheet, View } from "react-native";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { PaginationType } from "./constants";

interface PhotoPosition {
  /** The index of the photo in sight. */
  count: number;
  totalCount: number;
}

interface PaginationProps extends PhotoPosition {
  paginationType?: PaginationType;
}

function NumberedPagination({ count, totalCount }: PhotoPosition) {
  const theme = useTheme();
  const color = theme["color-pagination-text"];
  return (
    <View style={[styles.pill, { backgroundColor: theme["color-pagination-background"] }]}>
      <Icon name={Icons.CAMERA_OUTLINE} style={[styles.camera, { tintColor: color }]} />
      <Text category="c1" style={{ color }}>{`${count + 1}/${totalCount}`}</Text>
    </View>
  );
}

function BulletPagination({ count, totalCount }: PhotoPosition) {
  const theme = useTheme();
  return (
    <View style={styles.bullets} aria-hidden>
      {Array.from({ length: totalCount }, (_, index) => (
        <View
          key={index}
          style={[
            styles.bullet,
            index === count && styles.currentBullet,
            { backgroundColor: theme.grey_02_light },
          ]}
        />
      ))}
    </View>
  );
}

/** Tells which photo of a gallery is shown; a kind that it doesn't know draws nothing. */
export function Pagination({ paginationType, ...position }: PaginationProps) {
  switch (paginationType) {
    case PaginationType.NUMBERS:
      return <NumberedPagination {...position} />;
    case PaginationType.BULLETS:
      return <BulletPagination {...position} />;
    default:
      return null;
  }
}

const { elementSpacing, ternarySpacing, secondarySpacing, primarySpacing } = Dimensions;

const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    bottom: ternarySpacing,
    end: secondarySpacing,
    flexDirection: "row",
    alignItems: "center",
    gap: elementSpacing,
    paddingHorizontal: ternarySpacing,
    paddingVertical: elementSpacing,
    borderRadius: 25,
    pointerEvents: "none",
  },
  camera: { width: 14, height: 14 },
  bullets: {
    position: "absolute",
    bottom: primarySpacing,
    start: 0,
    end: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: ternarySpacing,
    pointerEvents: "none",
  },
  bullet: { width: 6, height: 6, borderRadius: 3, boxShadow: "0 0 2px rgba(0, 0, 0, 0.6)" },
  currentBullet: { width: 8, height: 8, borderRadius: 4 },
});
