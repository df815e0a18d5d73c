import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import type { Ad } from "src/domain";
import { ForwardLabel } from "src/generic";
import { Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { EventName, type EventParameters, trackEventAction } from "src/tracking";
import { navigateToBuyPackages } from "../../actions";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";

interface BannerProps {
  /** Without them the press is not tracked. */
  trackingParameters?: EventParameters;
  ad?: Ad;
}

function useTrackedGoToPackages(parameters?: EventParameters, ad?: Ad): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    if (parameters) {
      dispatch(trackEventAction({ event: EventName.PACKAGES_VIEW, parameters }));
    }
    navigateToBuyPackages(ad);
  }, [dispatch, parameters, ad]);
}

/** The banner around it takes the press, so that the keyboard stops there once. */
const GoToPackages = ({ text }: { text: string }) => (
  <ForwardLabel text={text} testID="discountBannerButton" />
);

export function BusinessPackagesBanner({ trackingParameters, ad }: BannerProps) {
  const styles = useThemedStyles(createStyles);
  const goToPackages = useTrackedGoToPackages(trackingParameters, ad);
  return (
    <Touchable {...addTestID("DiscountBanner")} onPress={goToPackages} style={[styles.row, styles.card]}>
      <View style={styles.texts}>
        <Text category="s1" numberOfLines={2}>
          {_("Buy in bundles and pay less!")}
        </Text>
        <GoToPackages text={_("View offers")} />
      </View>
      <SquareIcon name={Icons.DISCOUNT} size={2 * Dimensions.iconSecondary} />
    </Touchable>
  );
}

export function DiscountBanner({ trackingParameters }: Omit<BannerProps, "ad">) {
  const styles = useThemedStyles(createStyles);
  const goToPackages = useTrackedGoToPackages(trackingParameters);
  return (
    <Touchable {...addTestID("DiscountBanner")} focusInside onPress={goToPackages} style={styles.row}>
      <Text category="p2" appearance="hint" numberOfLines={2} style={textStyles.filling}>
        {_("Discounts on Bundles")}
      </Text>
      <GoToPackages text={_("View packages")} />
    </Touchable>
  );
}

const { primarySpacing, secondarySpacing, elementSpacing } = Dimensions;

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: secondarySpacing,
      paddingHorizontal: primarySpacing,
      paddingVertical: secondarySpacing,
    },
    card: {
      borderRadius: Dimensions.tertiaryBorderRadius,
      backgroundColor: theme["background-basic-color-2"],
    },
    texts: { flex: 1, gap: elementSpacing },
  });
