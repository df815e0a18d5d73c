import { useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import Animated, { useSharedValue } from "react-native-reanimated";
import { useScrollValue } from "src/core/screen";
import {
  AnimatedBottomSheet,
  AnimatedScreenHeader,
  type BottomSheetHandle,
  CenteredScreenHeader,
  ContentPreviewScrollView,
  HeaderMenuButton,
  HorizontalFlatList,
  Screen,
  ScrollableElement,
  ScrollWithReset,
  SectionManagerProvider,
  StatusBarPlaceholder,
  TabbedSection,
  TabbedSections,
  TransluscentHeader,
  useScrollToSection,
} from "src/generic";
import { Button, Chip, Layout, Tab, TabBar, Text, useTheme } from "src/kit";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

function Block({ text, height }: { text: string; height: number }) {
  const theme = useTheme();
  return (
    <View style={[styles.block, { height, borderColor: theme["border-basic-color-4"] }]}>
      <Text>{text}</Text>
    </View>
  );
}

function TabbedScreen() {
  const scrollRef = useRef<ScrollView>(null);
  const { scrollValue, scrollHandler } = useScrollValue();
  const offset = useSharedValue(300);
  const stickyOffset = useSharedValue(0);
  const titles = [
    sample("Overview", "نظرة عامة"),
    sample("Promo Tools", "أدوات الترويج"),
    sample("Agent Details", "بيانات الوكيل"),
    sample("Similar Ads", "إعلانات مشابهة"),
  ];
  return (
    <Screen
      header={
        <AnimatedScreenHeader title={sample("Flat by the sea", "شقة على البحر")} scrollValue={scrollValue} />
      }
    >
      <Animated.ScrollView tabIndex={0} ref={scrollRef} onScroll={scrollHandler} scrollEventThrottle={16}>
        <Block text={sample("Photo", "صورة")} height={300} />
        <TabbedSections {...{ scrollValue, scrollRef, offset, stickyOffset }}>
          {titles.map((title, index) => (
            <TabbedSection key={title} title={title}>
              <Block text={title} height={500 + 100 * index} />
            </TabbedSection>
          ))}
        </TabbedSections>
      </Animated.ScrollView>
    </Screen>
  );
}

const fields = ["title", "price", "location"];

function FieldChips() {
  const scrollToSection = useScrollToSection();
  return (
    <ContentPreviewScrollView>
      {[...fields, "insurance"].map((field) => (
        <Chip key={field} size="small" onPress={() => scrollToSection(field)}>
          {field}
        </Chip>
      ))}
    </ContentPreviewScrollView>
  );
}

function FormWithSections() {
  const scrollRef = useRef<ScrollView>(null);
  return (
    <SectionManagerProvider scrollRef={scrollRef}>
      <View style={styles.strip}>
        <FieldChips />
      </View>
      <Animated.ScrollView tabIndex={0} ref={scrollRef} style={styles.form}>
        <Block text={sample("Photos", "الصور")} height={200} />
        {fields.map((field) => (
          <ScrollableElement key={field} elementKey={field}>
            <Block text={field} height={280} />
          </ScrollableElement>
        ))}
      </Animated.ScrollView>
    </SectionManagerProvider>
  );
}

function SheetScreen() {
  const sheet = useRef<BottomSheetHandle>(null);
  const [count, setCount] = useState(1);
  const [shown, setShown] = useState(0);
  return (
    <Screen
      header={
        <CenteredScreenHeader
          title={sample("Cart", "السلة")}
          accessoryRight={<HeaderMenuButton onPress={() => {}} />}
        />
      }
    >
      <ScrollWithReset resetCondition={count}>
        <View style={styles.buttons}>
          <Button onPress={() => setCount((now) => now + 1)}>{sample("Add", "إضافة")}</Button>
          <Button onPress={() => setCount((now) => Math.max(0, now - 1))}>{sample("Remove", "إزالة")}</Button>
          <Button onPress={() => sheet.current?.bounce()}>{sample("Bounce", "ارتداد")}</Button>
          <Button onPress={() => sheet.current?.open()}>{sample("Open", "فتح")}</Button>
        </View>
        <Text>{sample(`Opened ${shown} times`, `فُتحت ${shown} مرات`)}</Text>
        <Block text={sample("Packages", "الباقات")} height={900} />
      </ScrollWithReset>
      <AnimatedBottomSheet
        ref={sheet}
        initialPosition={140}
        height={Math.min(count, 4) * 82 + 32}
        bounceHeight={94}
        resetOnBackdropPress
        onShow={() => setShown((times) => times + 1)}
      >
        <Text category="s1" style={styles.entry}>
          {sample(`${count} items`, `${count} عناصر`)}
        </Text>
        {Array.from({ length: Math.min(count, 4) }, (_unused, index) => (
          <View key={index} style={styles.entry}>
            <Button appearance="outline">{sample(`Package ${index + 1}`, `باقة ${index + 1}`)}</Button>
          </View>
        ))}
      </AnimatedBottomSheet>
      <Layout level="3" style={styles.bar}>
        <Button disabled={count === 0}>{sample("Proceed to Pay", "متابعة الدفع")}</Button>
      </Layout>
    </Screen>
  );
}

/** Hidden at rest, under a toggle of its own. */
function DrawerScreen() {
  const theme = useTheme();
  const drawer = useRef<BottomSheetHandle>(null);
  const [rests, setRests] = useState(0);
  const [tab, setTab] = useState(0);
  return (
    <Screen>
      <View style={styles.buttons}>
        <Button onPress={() => drawer.current?.open()}>{sample("Ask", "اسأل")}</Button>
      </View>
      <Text>{sample(`Closed ${rests} times`, `أُغلق ${rests} مرات`)}</Text>
      <AnimatedBottomSheet
        ref={drawer}
        height={180}
        animationConfig={{ damping: 500, stiffness: 1000, mass: 3, overshootClamping: true }}
        onReset={() => setRests((times) => times + 1)}
        renderToggle={() => (
          <TabBar selectedIndex={tab} onSelect={setTab}>
            <Tab title={sample("Questions", "أسئلة")} />
            <Tab title={sample("Make an offer", "قدّم عرضًا")} />
          </TabBar>
        )}
      >
        <View style={[styles.buttons, { backgroundColor: theme["background-basic-color-2"] }]}>
          <Button onPress={() => drawer.current?.reset()}>
            {sample("Is it available?", "هل هو متوفر؟")}
          </Button>
        </View>
      </AnimatedBottomSheet>
    </Screen>
  );
}

function Overlay() {
  const theme = useTheme();
  return (
    <View style={[styles.photo, { backgroundColor: theme.red_03 }]}>
      <StatusBarPlaceholder />
      <TransluscentHeader styles={styles.overlay}>
        <Text>{sample("Back", "رجوع")}</Text>
        <Text>{sample("Share", "مشاركة")}</Text>
      </TransluscentHeader>
    </View>
  );
}

const cells = Array.from({ length: 60 }, (_unused, index) => index + 1);

const Carousel = () => (
  <HorizontalFlatList
    tabIndex={0}
    data={cells}
    gap={8}
    initialNumToRender={4}
    keyExtractor={String}
    cellWidth={120}
    renderItem={({ item }) => <Block text={String(item)} height={80} />}
  />
);

const Content = () => (
  <>
    <Section title="Tabs that follow the scrolling, under a header that appears">
      <Phone screens={{ tabs: { component: TabbedScreen } }} />
    </Section>
    <Section title="Bottom sheet">
      <Phone screens={{ sheet: { component: SheetScreen } }} />
    </Section>
    <Section title="Drawer that hides">
      <Phone height={300} screens={{ drawer: { component: DrawerScreen } }} />
    </Section>
    <Section title="Carousel">
      <Carousel />
    </Section>
    <Section title="Scrolling to a field">
      <FormWithSections />
    </Section>
    <Section title="Header over the content">
      <Overlay />
    </Section>
  </>
);

const styles = StyleSheet.create({
  block: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
  strip: { height: 40 },
  form: { height: 260 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, padding: 16 },
  entry: { minHeight: 40, paddingHorizontal: 16, marginBottom: 16 },
  bar: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 16 },
  photo: { height: 120, marginHorizontal: -16 },
  overlay: { paddingHorizontal: 16 },
});

export default { title: "Scrolling", Content } satisfies ShowcasePage;
