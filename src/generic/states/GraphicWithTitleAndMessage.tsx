import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { _, useHasInternet } from "src/core";
import { Icon, Text } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { useEmptyNews } from "./useEmptyNews";

interface GraphicWithTitleAndMessageProps extends Pick<ViewProps, "testID"> {
  image: IconName;
  title: string;
  message?: string;
  /** What leads on from here. */
  children?: ReactNode;
}

function Graphic({ image, title, message, children, testID }: GraphicWithTitleAndMessageProps) {
  useEmptyNews(title);
  return (
    <View testID={testID} style={styles.block}>
      <Icon name={image} width={200} height={150} />
      <Text category="h5" role="heading" style={styles.text}>
        {title}
      </Text>
      {message ? (
        <Text category="p2" appearance="hint" style={styles.text}>
          {message}
        </Text>
      ) : null}
      {children && <View style={styles.further}>{children}</View>}
    </View>
  );
}

export const NoInternetView = () => (
  <Graphic
    image={Icons.NO_INTERNET_ILLUSTRATION}
    title={_("No internet connection")}
    message={_("Oops...the internet connection appears to be offline.")}
  />
);

/** What an empty list or screen shows. Offline, it may only seem empty. */
export function GraphicWithTitleAndMessage(props: GraphicWithTitleAndMessageProps) {
  return useHasInternet() === false ? <NoInternetView /> : <Graphic {...props} />;
}

const { screenHeight, sectionSpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  block: {
    alignItems: "center",
    gap: ternarySpacing,
    // The same place on every screen, however high the part is that would be filled.
    paddingTop: 0.08 * screenHeight,
    paddingBottom: sectionSpacing,
    paddingHorizontal: sectionSpacing,
  },
  text: { textAlign: "center" },
  further: { alignSelf: "stretch", marginTop: ternarySpacing },
});
