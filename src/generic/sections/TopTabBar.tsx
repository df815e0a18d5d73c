import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { Tab, TabBar } from "src/kit";

interface TopTabBarProps extends MaterialTopTabBarProps {
  /** A tab was chosen in the bar; a swipe does not count. */
  onChoose?: (route: string) => void;
}

/** The kit's tabs for a top-tab navigator, named by the options `title` and `tabBarButtonTestID` of its screens. */
export function TopTabBar({ state, descriptors, navigation, onChoose }: TopTabBarProps) {
  const choose = (index: number) => {
    const route = state.routeNames[index];
    if (route) {
      navigation.navigate(route);
      onChoose?.(route);
    }
  };
  return (
    <TabBar selectedIndex={state.index} onSelect={choose}>
      {state.routes.map(({ key }) => (
        <Tab
          key={key}
          title={descriptors[key]?.options.title}
          testID={descriptors[key]?.options.tabBarButtonTestID}
        />
      ))}
    </TabBar>
  );
}
