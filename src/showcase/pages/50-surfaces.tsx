import { Fragment, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  Avatar,
  Card,
  Divider,
  Icon,
  type IconProps,
  Layout,
  ListItem,
  Spinner,
  Text,
  Toggle,
} from "src/kit";
import { Icons } from "src/theme";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

type AccessoryIcon = Omit<IconProps, "name">;
const Clock = (props: AccessoryIcon) => <Icon {...props} name={Icons.CLOCK_OUTLINE} />;
const Search = (props: AccessoryIcon) => <Icon {...props} name={Icons.SEARCH_OUTLINE} />;
const Settings = (props: AccessoryIcon) => <Icon {...props} name={Icons.SETTINGS_OUTLINE} />;
const Forward = (props: AccessoryIcon) => <Icon {...props} name={Icons.ARROW_RIGHT} />;

const portrait = {
  uri: `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><rect width="48" height="48" fill="#9CBBFF"/><circle cx="24" cy="19" r="8" fill="#17284E"/><path d="M8 46c0-10 7-16 16-16s16 6 16 16" fill="#17284E"/></svg>')}`,
};

function SettingRow() {
  const [isOn, setOn] = useState(false);
  return (
    <ListItem
      role="switch"
      aria-checked={isOn}
      title={sample("Chat messages", "رسائل المحادثات")}
      onPress={() => setOn(!isOn)}
      accessoryRight={<Toggle checked={isOn} aria-hidden />}
    />
  );
}

function Rows() {
  return (
    <View style={styles.bleed}>
      <ListItem title={sample("Beirut", "بيروت")} onPress={() => undefined} accessoryRight={Forward} />
      <Divider appearance="tiny" />
      <ListItem
        appearance="large"
        title={sample("Settings", "الإعدادات")}
        description={sample("Privacy and log out", "الخصوصية وتسجيل الخروج")}
        accessoryLeft={Settings}
        accessoryRight={Forward}
        onPress={() => undefined}
      />
      <Divider appearance="tiny" />
      <SettingRow />
      <Divider appearance="tiny" />
      <ListItem
        disabled
        title={sample("Not available", "غير متاح")}
        accessoryLeft={Clock}
        onPress={() => undefined}
      />
      <Divider />
    </View>
  );
}

function Content() {
  return (
    <>
      <Section title="Rows">
        <Rows />
        <ListItem
          appearance="searchBar"
          title={sample("Cars, phones, flats…", "سيارات، هواتف، شقق…")}
          accessoryLeft={Search}
          onPress={() => undefined}
        />
        <ListItem
          appearance="noPadding"
          title={sample("Without padding", "بلا هوامش")}
          accessoryRight={Forward}
          onPress={() => undefined}
        />
      </Section>
      <Section title="Cards">
        <Card onPress={() => undefined}>
          <Text category="s1">{sample("A card to press", "بطاقة قابلة للضغط")}</Text>
          <Text category="p2" appearance="hint">
            {sample("With a second line", "مع سطر ثانٍ")}
          </Text>
        </Card>
        <Card appearance="recentSearch" onPress={() => undefined}>
          <View style={styles.row}>
            <Clock style={styles.icon} />
            <Text category="p2">{sample("iPhone in Mobile phones", "آيفون في الهواتف")}</Text>
          </View>
        </Card>
        <Card appearance="packageOrder" status="info">
          <Text category="s1">{sample("Chosen package", "الباقة المختارة")}</Text>
        </Card>
        <Card appearance="packageOrder" status="basic">
          <Text category="s1">{sample("Other package", "باقة أخرى")}</Text>
        </Card>
      </Section>
      <Section title="Background levels">
        {(["1", "2", "3", "4", "5"] as const).map((level) => (
          <Fragment key={level}>
            <Layout level={level} style={styles.level}>
              <Text category="c1">{level}</Text>
            </Layout>
          </Fragment>
        ))}
      </Section>
      <Section title="Avatars" inline>
        <Avatar source={portrait} size="tiny" />
        <Avatar source={portrait} />
        <Avatar source={portrait} size="large" />
        <Avatar source={portrait} size="large" shape="rounded" />
      </Section>
      <Section title="Spinners" inline>
        <Spinner size="small" />
        <Spinner />
        <Spinner size="large" status="info" />
        <Spinner status="basic" />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -16 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  icon: { width: 20, height: 20 },
  level: { padding: 12, borderRadius: 8 },
});

export default { title: "Surfaces", Content } satisfies ShowcasePage;
