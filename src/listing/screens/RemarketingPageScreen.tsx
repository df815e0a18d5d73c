import { StyleSheet } from "react-native";
import { _, addTestID, ListViewTypes } from "src/core";
import { Screen, TouchableIcon } from "src/generic";
import { useTheme } from "src/kit";
import { MainRoutes, MainTabRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import type { ListRow } from "../enhancers";
import { RemarketingPageHeader, useRemarketingHeaderHeight } from "../header/RemarketingPageHeader";
import { SearchHeader } from "../header/SearchHeader";
import { useRemarketingTitle, useResultsNews } from "../header/titles";
import { useLeaveSearchScreenAction } from "../hooks";
import { ListLayoutProvider } from "../layouts";
import { AdsList } from "../list/AdsList";

const INITIAL_ELEMENTS: readonly ListRow[] = [
  { viewType: ListViewTypes.LIST_HEADER, renderHeader: () => <RemarketingPageHeader /> },
];

function HomeButton() {
  const navigation = useNavigation();
  return (
    <TouchableIcon
      name={Icons.SMALL_LOGO}
      width={Dimensions.actionIcon}
      height={Dimensions.actionIcon}
      color={useTheme()["color-primary-default"]}
      accessibilityLabel={_("Home")}
      onPress={() => navigation.navigate(MainRoutes.TAB, { screen: MainTabRoutes.EXPLORE })}
      style={styles.home}
      {...addTestID("homeButton")}
    />
  );
}

function SimilarAds() {
  useResultsNews(useRemarketingTitle());
  return <AdsList initialElements={INITIAL_ELEMENTS} headerHeight={useRemarketingHeaderHeight()} />;
}

export default function RemarketingPageScreen() {
  useLeaveSearchScreenAction();
  return (
    <ListLayoutProvider>
      <Screen>
        <SearchHeader accessoryLeft={<HomeButton />} />
        <SimilarAds />
      </Screen>
    </ListLayoutProvider>
  );
}

const styles = StyleSheet.create({ home: { marginEnd: Dimensions.secondarySpacing } });
