import { type DimensionValue, StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Layout } from "src/kit";
import { Dimensions } from "src/theme";

const Bar = ({ width, height = 14 }: { width: DimensionValue; height?: number }) => (
  <Layout level="4" style={[styles.bar, { width, height }]} />
);

const busy = () => ({ role: "progressbar", "aria-busy": true, "aria-label": _("Loading ...") }) as const;

const times = (count: number) => Array.from({ length: count }, (_entry, index) => index);

/** The outline of an ad's page while a linked ad loads. */
export const AdDetailsContentPlaceholder = () => (
  <View {...addTestID("contentPlaceholder")} {...busy()} style={styles.page}>
    <Layout level="4" style={styles.gallery} />
    <View style={styles.bars}>
      <Bar width="40%" height={28} />
      <Bar width="80%" height={18} />
      <View style={styles.row}>
        <Bar width="45%" />
        <Bar width="22%" />
      </View>
      <Bar width="100%" height={72} />
      <Bar width="25%" height={18} />
      {times(5).map((row) => (
        <View key={row} style={styles.row}>
          <Bar width="30%" />
          <Bar width="55%" />
        </View>
      ))}
    </View>
  </View>
);

/** Stands while a link is turned into results around its ad. */
export const RemarketingPagePlaceholder = () => (
  <View {...busy()} style={[styles.page, styles.list]}>
    {times(9).map((row) => (
      <Layout key={row} level="4" style={[styles.bar, styles.page]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  gallery: { height: Dimensions.galleryHeight },
  bars: { padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
  bar: { borderRadius: Dimensions.borderRadius },
  row: { flexDirection: "row", justifyContent: "space-between" },
  list: { padding: Dimensions.ternarySpacing, gap: Dimensions.ternarySpacing },
});
