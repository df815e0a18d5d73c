import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  BottomNavigation,
  BottomNavigationTab,
  Icon,
  type IconProps,
  Tab,
  TabBar,
  TabView,
  Text,
  TopNavigation,
  TopNavigationAction,
} from "src/kit";
import { Icons } from "src/theme";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

type AccessoryIcon = Omit<IconProps, "name">;
const Back = (props: AccessoryIcon) => <Icon {...props} name={Icons.ARROW_LEFT} />;
const Share = (props: AccessoryIcon) => <Icon {...props} name={Icons.SHARE_OUTLINE} />;
const BackAction = () => <TopNavigationAction icon={Back} accessibilityLabel={sample("Back", "رجوع")} />;
const ShareAction = () => <TopNavigationAction icon={Share} accessibilityLabel={sample("Share", "مشاركة")} />;

const tabs = () => [
  { title: sample("Explore", "استكشف"), icon: Icons.SEARCH_OUTLINE },
  { title: sample("Chats", "المحادثات"), icon: Icons.MESSAGE_CIRCLE_OUTLINE },
  { title: sample("Sell", "بيع"), icon: Icons.CAMERA_OUTLINE },
  { title: sample("Saved", "المحفوظات"), icon: Icons.HEART_OUTLINE },
];

function BottomBar({ appearance }: { appearance: "default" | "noIndicator" }) {
  const [index, setIndex] = useState(0);
  return (
    <BottomNavigation appearance={appearance} selectedIndex={index} onSelect={setIndex}>
      {tabs().map(({ title, icon }) => (
        <BottomNavigationTab key={title} title={title} icon={(props) => <Icon {...props} name={icon} />} />
      ))}
    </BottomNavigation>
  );
}

function Tabs() {
  const [index, setIndex] = useState(0);
  return (
    <TabBar selectedIndex={index} onSelect={setIndex}>
      <Tab title={sample("Ads", "الإعلانات")} />
      <Tab title={sample("Saved searches", "عمليات البحث")} />
      <Tab title={sample("Offers", "العروض")} />
    </TabBar>
  );
}

function Content() {
  return (
    <>
      <Section title="Top navigation">
        <View style={styles.bleed}>
          <TopNavigation
            title={sample("My ads", "إعلاناتي")}
            accessoryLeft={BackAction}
            accessoryRight={ShareAction}
          />
          <TopNavigation
            alignment="center"
            title={sample("Centred title", "عنوان في الوسط")}
            subtitle={sample("with a subtitle", "مع عنوان فرعي")}
            accessoryLeft={BackAction}
          />
        </View>
      </Section>
      <Section title="Tabs">
        <View style={styles.bleed}>
          <Tabs />
        </View>
      </Section>
      <Section title="Tab view">
        <TabView style={styles.tabView}>
          <Tab title={sample("Active", "نشطة")}>
            <Text style={styles.tabContent}>
              {sample("Swipe to the next tab", "اسحب إلى التبويب التالي")}
            </Text>
          </Tab>
          <Tab title={sample("Archived", "مؤرشفة")}>
            <Text style={styles.tabContent}>{sample("Nothing archived yet", "لا شيء مؤرشفًا بعد")}</Text>
          </Tab>
        </TabView>
      </Section>
      <Section title="Bottom navigation">
        <View style={styles.bleed}>
          <BottomBar appearance="default" />
          <BottomBar appearance="noIndicator" />
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -16, gap: 12 },
  tabView: { height: 160 },
  tabContent: { padding: 16 },
});

export default { title: "Navigation", Content } satisfies ShowcasePage;
