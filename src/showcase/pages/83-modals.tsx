/*
 * Demonstrates the modal screens of the app in a phone: bottom sheets, a centred card, a full
 * screen one and a loading one. The start screen builds its buttons from a table of names, whose
 * keys must exist as routes in the screens map. Sheets and card share the same question as
 * content, so the differences lie in the wrapper and the route options. One sample removes itself
 * from the stack while another screen is above it.
 */
import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import {
  BottomScreenModal,
  bottomScreenModalOptions,
  CenteredScreenModal,
  centeredScreenModalOptions,
  FullscreenScreenModal,
  fullScreenModalOptions,
  HeaderCloseButton,
  NavigationScreenHeader,
  Screen,
} from "src/generic";
import { Button, Input, Text, useTheme } from "src/kit";
import LoadingModal from "src/modals/screens/LoadingModal";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

/**
 * Keys are route names and values are button titles, in the order shown. A key without a matching
 * entry in screens gives a button that leads nowhere.
 */
const names = () => ({
  bottom: sample("Sheet", "ورقة سفلية"),
  lasting: sample("Sheet that stays", "ورقة باقية"),
  centred: sample("Card", "بطاقة"),
  full: sample("Full screen", "ملء الشاشة"),
  loading: sample("Loading", "تحميل"),
  overtaken: sample("Loading that ends under a card", "تحميل ينتهي تحت بطاقة"),
});

/**
 * The title travels along as the text param. The modals defined on this page don't read it.
 */
function Start() {
  const navigation = useNavigation();
  return (
    <Screen header={<NavigationScreenHeader title={sample("Modals", "النوافذ")} />}>
      <View style={styles.content}>
        {Object.entries(names()).map(([name, title]) => (
          <Button key={name} appearance="outline" onPress={() => navigation.navigate(name, { text: title })}>
            {title}
          </Button>
        ))}
      </View>
    </Screen>
  );
}

/**
 * Its button simply goes back, which closes whichever modal is on top, so the same content fits
 * both sheets and the card.
 */
function Question() {
  const navigation = useNavigation();
  return (
    <View style={styles.question}>
      <Text category="h6" role="heading">
        {sample("Delete this ad?", "حذف هذا الإعلان؟")}
      </Text>
      <Text>{sample("Nobody will find it any more.", "لن يجده أحد بعد الآن.")}</Text>
      <Input label={sample("Reason", "السبب")} />
      <Button onPress={() => navigation.goBack()}>{sample("Delete", "حذف")}</Button>
    </View>
  );
}

const Sheet = () => (
  <BottomScreenModal>
    <Question />
  </BottomScreenModal>
);
/**
 * With dismissible off, the way out offered here is the button in Question, which calls goBack
 * itself.
 */
const LastingSheet = () => (
  <BottomScreenModal dismissible={false}>
    <Question />
  </BottomScreenModal>
);
function Card() {
  const theme = useTheme();
  return (
    <CenteredScreenModal backdropColor={theme["color-black-transparent-500"]}>
      <Question />
    </CenteredScreenModal>
  );
}
const Full = () => (
  <FullscreenScreenModal>
    <NavigationScreenHeader title={sample("Countries", "الدول")} accessoryRight={HeaderCloseButton} />
  </FullscreenScreenModal>
);

/** As when a link opens something while somebody works. */
function Overtaken() {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(() => {
    // Source names this route and target names its stack, so the pop takes out this screen and not
    // the one on top. With [start, overtaken, centred] the result is [start, centred]; a bare pop
    // would close the card and leave the loading screen in view. The state is read when the timer
    // fires, not when the effect runs.
    const end = () =>
      navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key });
    // The card opens at 500 ms and the loading ends at 1000, so the pop comes while the card
    // covers this screen.
    const timers = [setTimeout(() => navigation.navigate("centred"), 500), setTimeout(end, 1000)];
    // Leaving early cancels what is still pending, so no card opens over a screen that has already
    // gone.
    return () => timers.forEach(clearTimeout);
  }, [navigation, key]);
  return <LoadingModal />;
}

/**
 * The animation comes after the spread so that it replaces one set in the shared options.
 */
const rising = { ...bottomScreenModalOptions, animation: "slide_from_bottom" } as const;
const screens = {
  start: { component: Start },
  bottom: { component: Sheet, options: rising },
  lasting: { component: LastingSheet, options: bottomScreenModalOptions },
  centred: { component: Card, options: { ...centeredScreenModalOptions, animation: "fade" } as const },
  full: { component: Full, options: fullScreenModalOptions },
  overtaken: { component: Overtaken, options: centeredScreenModalOptions },
  loading: { component: LoadingModal, options: centeredScreenModalOptions },
};

const Content = () => (
  <Section title="Modal screens">
    <Phone screens={screens} height={620} />
  </Section>
);

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  question: { alignSelf: "stretch", padding: 16, gap: 12 },
});

export default { title: "Modals", Content } satisfies ShowcasePage;
