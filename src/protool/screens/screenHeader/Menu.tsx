import { Pressable, StyleSheet } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { addTestID, useSelector } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Icon, Layout, Text, Touchable, useTheme } from "src/kit";
import { type ProtoolRoute, useNavigation } from "src/navigation";
import { selectIsCreditBasedUser, selectIsUserProAdmin } from "src/session";
import { Dimensions } from "src/theme";
import { getItemsConfig, type MenuItem } from "./items";

interface MenuEntryProps extends Omit<MenuItem, "route"> {
  selected: boolean;
  onPress: () => void;
}

function MenuEntry({ title, icon, iconSelected, selected, onPress, testID }: MenuEntryProps) {
  const theme = useTheme();
  const color = selected ? theme.white : theme.grey_05;
  const backgroundColor = theme[selected ? "color-primary-default" : "background-basic-color-1"];
  return (
    <Touchable
      {...addTestID(testID)}
      focusInside
      aria-current={selected ? "page" : undefined}
      onPress={onPress}
      style={[styles.entry, { backgroundColor }]}
    >
      <Icon name={selected ? iconSelected : icon} width={iconPrimary} height={iconPrimary} fill={color} />
      <Text category={selected ? "s1" : "p1"} style={{ color }}>
        {title}
      </Text>
    </Touchable>
  );
}

/** Drops down from the header, over the screen's content. */
export function Menu({ current, onClose }: { current: ProtoolRoute; onClose: () => void }) {
  const navigation = useNavigation();
  const items = getItemsConfig(useSelector(selectIsUserProAdmin), useSelector(selectIsCreditBasedUser));
  useBackButtonHandler(onClose);
  const open = (route: ProtoolRoute) => {
    navigation.navigate(route);
    onClose();
  };
  return (
    <Animated.View
      {...addTestID("headerMenu")}
      onAccessibilityEscape={onClose}
      entering={FadeIn.duration(150)}
      style={styles.panel}
    >
      <Layout style={styles.entries}>
        {items.map(({ route, ...item }) => (
          <MenuEntry key={route} {...item} selected={route === current} onPress={() => open(route)} />
        ))}
      </Layout>
      <Pressable accessible={false} aria-hidden tabIndex={-1} style={styles.outside} onPress={onClose} />
    </Animated.View>
  );
}

const { iconPrimary, primarySpacing, secondarySpacing, ternarySpacing, primaryBorderRadius } = Dimensions;
const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    top: "100%",
    start: 0,
    end: 0,
    height: Dimensions.screenHeight,
    backgroundColor: "rgba(0,0,0, 0.4)",
  },
  entries: { padding: ternarySpacing },
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    padding: secondarySpacing,
    borderRadius: primaryBorderRadius,
  },
  outside: { flex: 1, cursor: "auto" },
});
