import { subDays } from "date-fns/subDays";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { now } from "src/core";
import {
  Calendar,
  CircularProgressBar,
  ExpandableBar,
  LinearGradient,
  MultipleValuesProgressBar,
  ProgressBar,
  Screen,
  VerticalProgressPoints,
} from "src/generic";
import { Text, useTheme } from "src/kit";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const day = (daysAgo: number) => subDays(now(), daysAgo).toISOString().slice(0, 10);

function Period() {
  const [dates, setDates] = useState([day(6), day(2)]);
  const choose = (date: string) =>
    setDates(([first, second]) => (first && !second && date >= first ? [first, date] : [date]));
  return (
    <>
      <Calendar selectedDates={dates} onDateChange={choose} />
      <Text category="c1">{dates.join(" – ")}</Text>
    </>
  );
}

const Rings = () => (
  <>
    <CircularProgressBar status="success" size={44} completedSteps={3} totalSteps={4} />
    <CircularProgressBar status="info" size={44} completedSteps={3} totalSteps={4} renderType="percentage" />
    <CircularProgressBar status="primary" size={44} completedSteps={1} totalSteps={3} />
    <CircularProgressBar
      status="warning"
      size={44}
      completedSteps={0}
      totalSteps={0}
      renderType="percentage"
    />
    <CircularProgressBar status="danger" size={64} completedSteps={5} totalSteps={4} />
  </>
);

function Bars() {
  const theme = useTheme();
  const values = [
    { value: 10, fill: theme.yellow_07 },
    { value: 20, fill: theme.yellow_05 },
  ];
  return (
    <>
      <ProgressBar maxValue={100} currentValue={40} width={280} />
      <ProgressBar maxValue={100} currentValue={140} width={280} />
      <ProgressBar maxValue={0} currentValue={0} width={280} />
      <MultipleValuesProgressBar maxValue={100} values={values} width={280} />
    </>
  );
}

const Timeline = () => (
  <View>
    {[sample("Ordered", "تم الطلب"), sample("Shipped", "تم الشحن"), sample("Delivered", "تم التوصيل")].map(
      (step) => (
        <VerticalProgressPoints key={step}>
          <Text category="s1">{step}</Text>
          <Text>{sample("On Monday", "يوم الاثنين")}</Text>
        </VerticalProgressPoints>
      ),
    )}
  </View>
);

function BarScreen() {
  const theme = useTheme();
  return (
    <Screen>
      <View style={styles.screen}>
        <Text style={styles.padded}>{sample("Ads of the agency", "إعلانات الوكالة")}</Text>
      </View>
      <ExpandableBar
        initialHeight={52}
        expendedHeight={230}
        shrinkComponent={
          <LinearGradient
            direction="forward"
            colors={[theme.grey_00, theme.yellow_02]}
            locations={[0.05, 1]}
            style={[styles.screen, styles.padded]}
          >
            <Text>{sample("Available Credits", "الرصيد المتاح")}</Text>
          </LinearGradient>
        }
        expendedComponent={
          <LinearGradient
            colors={[theme.yellow_02, theme.grey_00]}
            locations={[0.5, 1]}
            style={[styles.screen, styles.padded, styles.sheet]}
          >
            <Text category="h6">{sample("Available Credits", "الرصيد المتاح")}</Text>
            <Text category="h3">{"1,250"}</Text>
          </LinearGradient>
        }
      />
      <Text style={styles.padded}>{sample("Tab bar", "شريط التبويب")}</Text>
    </Screen>
  );
}

const Content = () => (
  <>
    <Section title="Period of days">
      <Period />
    </Section>
    <Section title="Rings" inline>
      <Rings />
    </Section>
    <Section title="Bars">
      <Bars />
    </Section>
    <Section title="Timeline">
      <Timeline />
    </Section>
    <Section title="Bar that expands">
      <Phone height={420} screens={{ bar: { component: BarScreen } }} />
    </Section>
  </>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  padded: { padding: 16 },
  sheet: { borderTopStartRadius: 28, borderTopEndRadius: 28 },
});

export default { title: "Progress", Content } satisfies ShowcasePage;
