import { expect, jest, test } from "@jest/globals";
import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { SwipedPages } from "src/generic";
import { Tab, TabView } from "src/kit";
import { system } from "src/platform/system";
import { inAppFrame } from "./appFrame";

jest.mock("react-native/Libraries/ReactNative/NativeI18nManager", () => ({
  __esModule: true,
  default: { getConstants: () => ({ isRTL: true, doLeftAndRightSwapInRTL: true }) },
}));
jest.mock("react-native/Libraries/Utilities/NativePlatformConstantsIOS", () => ({
  __esModule: true,
  default: { getConstants: () => ({ osVersion: "16.7.10", isTesting: true }) },
}));

const Tabs = createMaterialTopTabNavigator();
const Page = () => <Text>Page</Text>;

test.each([
  [
    "a navigator",
    <NavigationContainer key="">
      <Tabs.Navigator layout={SwipedPages} tabBar={() => null}>
        <Tabs.Screen name="first" component={Page} />
      </Tabs.Navigator>
    </NavigationContainer>,
  ],
  [
    "the kit's tabs",
    <TabView key="">
      <Tab title="First">
        <Page />
      </Tab>
    </TabView>,
  ],
])(
  "in Arabic, the pages of %s go from right to left, except where iOS 16 would miscount them",
  (_name, pages) => {
    render(pages, inAppFrame);
    const [pager] = screen.UNSAFE_root.findAll(
      ({ type, props }) => typeof type === "string" && props.layoutDirection,
    );
    expect(pager?.props.layoutDirection).toBe(system.isIOS ? "ltr" : "rtl");
  },
);
