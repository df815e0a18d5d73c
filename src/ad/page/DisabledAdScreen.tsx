import { ScrollView, StyleSheet } from "react-native";
import { useCategoryBySlug } from "src/categories";
import { _, addTestID } from "src/core";
import type { Ad } from "src/domain";
import { BOTTOM_EDGE, Screen } from "src/generic";
import { Button, Icon, Text } from "src/kit";
import { useNavigation, useSearchAnew } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { getAdIsGoneMessage } from "../record/hooks";

const DRAWING = 142;

/** Stands in place of an ad's page. Without an ad there is nothing similar to search for. */
export function DisabledAdScreen({ ad, message }: { ad: Ad | null; message: string }) {
  const navigation = useNavigation();
  const search = useSearchAnew();
  const category = useCategoryBySlug(ad?.category.at(-1)?.slug);
  return (
    <Screen edges={BOTTOM_EDGE}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Icon name={Icons.SEARCH_SAD} width={DRAWING} height={DRAWING} />
        <Text category="h3" role="heading" style={styles.text}>
          {_("Ad not found!")}
        </Text>
        <Text style={styles.text} {...addTestID("disabledAdDescription")}>
          {message}
        </Text>
        {ad && (
          <Button
            {...addTestID("similarAdsBtn")}
            size="large"
            style={styles.button}
            onPress={() => search(category ? { category } : {})}
          >
            {_("Search similar ads")}
          </Button>
        )}
        <Button
          {...addTestID("goHomeBtn")}
          size="large"
          appearance="ghost"
          style={styles.button}
          onPress={() => navigation.goBack()}
        >
          {_("Go back")}
        </Button>
      </ScrollView>
    </Screen>
  );
}

/** Stands in place of an ad that the marketplace has no longer. */
export const MissingAdScreen = () => <DisabledAdScreen ad={null} message={getAdIsGoneMessage()} />;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.sectionSpacing,
  },
  text: { textAlign: "center" },
  button: { alignSelf: "stretch" },
});
