import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { Icon, Text, type Theme, Touchable, useTheme, useThemedStyles } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { EventName, PageSection, PageType, trackEventAction, transformAdForTracking } from "src/tracking";
import { useActiveChatRoomContactInfo } from "../../hooks";
import { DRAWER_TAB_BAR_HEIGHT, type DrawerTab, DrawerTabs } from "../constants";
import { useChatDrawerRef, useEarlyTab } from "../interaction";

const EVENTS = {
  [DrawerTabs.QUESTIONS]: EventName.CHAT_QUESTIONS_CLICK,
  [DrawerTabs.MAKE_AN_OFFER]: EventName.CHAT_MAKE_OFFER_CLICK,
};

interface TabProps {
  title: string;
  iconName: IconName;
  selected: boolean;
  onPress: () => void;
}

function Tab({ title, iconName, selected, onPress }: TabProps) {
  const styles = useThemedStyles(createStyles);
  const theme = useTheme();
  return (
    <Touchable testID={title} aria-expanded={selected} focusInside style={styles.tab} onPress={onPress}>
      <Icon
        name={iconName}
        width={Dimensions.iconSecondary}
        height={Dimensions.iconSecondary}
        fill={theme["color-basic-default"]}
      />
      <Text category="s1" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {selected && <View style={styles.indicator} />}
    </Touchable>
  );
}

function useChatInputToolbarTabs(ad?: FullAd) {
  const questions = { key: DrawerTabs.QUESTIONS, title: _("Questions"), iconName: Icons.QUESTIONS };
  const offer = { key: DrawerTabs.MAKE_AN_OFFER, title: _("Make an offer"), iconName: Icons.MAKE_OFFER };
  return AdUtils.getPrice(ad) && !AdUtils.isInactiveAd(ad) ? [questions, offer] : [questions];
}

function useChatDrawerEvents(ad?: FullAd) {
  const dispatch = useDispatch();
  return (tab: DrawerTab) => {
    const parameters = {
      page_type: PageType.CHAT,
      page_section: PageSection.FOOTER,
      ...(ad && transformAdForTracking(ad)),
    };
    dispatch(trackEventAction({ event: EVENTS[tab], parameters }));
  };
}

/** Stands both above the composer and on the drawer's edge; a press opens the drawer at that tab. */
export function ChatTabBar({ activeTab }: { activeTab?: DrawerTab | null }) {
  const styles = useThemedStyles(createStyles);
  const drawer = useChatDrawerRef();
  const earlyTab = useEarlyTab();
  const { ad } = useActiveChatRoomContactInfo();
  const tabs = useChatInputToolbarTabs(ad);
  const trackPress = useChatDrawerEvents(ad);
  const open = (tab: DrawerTab) => {
    trackPress(tab);
    if (drawer.current) {
      drawer.current.snapToTab(tab);
    } else {
      earlyTab.current = tab;
    }
  };
  return (
    <View style={styles.bar}>
      {tabs.map(({ key, ...tab }) => (
        <Tab key={key} {...tab} selected={key === activeTab} onPress={() => open(key)} />
      ))}
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: { flexDirection: "row", height: DRAWER_TAB_BAR_HEIGHT },
    tab: {
      flex: 1,
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: Dimensions.secondarySpacing,
    },
    title: { flexShrink: 1 },
    indicator: {
      position: "absolute",
      start: 0,
      end: 0,
      bottom: 0,
      height: 4,
      borderRadius: 4,
      backgroundColor: theme["color-basic-default"],
    },
  });
