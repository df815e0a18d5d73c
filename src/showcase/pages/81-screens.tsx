/*
 * Runs sample screens inside a small phone, where a start screen links to one example of each
 * screen layout. The screens map ties it together: its keys are the route names that the openers
 * navigate to, and Phone receives the map to run them. Most samples are static, but the guarded
 * one holds back navigation until the user answers, and the picture one drives its header from the
 * scroll position. Below the phone, a few initials icons are drawn on their own.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useAnimatedTransparentHeader } from "src/animations";
import {
  BottomTabScreen,
  BrandedHeaderScreen,
  FormScreen,
  GraphicWithTitleAndMessage,
  HeaderBackButton,
  HeaderCloseButton,
  KeyboardAwareScrollView,
  LeftAccessoryType,
  LoadingWithText,
  Logo,
  NameInitialsIcon,
  NavigationScreenHeader,
  OptionsButton,
  Screen,
  ScreenHeader,
  TouchableIcon,
  useBeforeLeaveScreen,
  useCallbackBeforeLeaveScreen,
  useDispatchNavigationEventAction,
} from "src/generic";
import { Button, Input, Text, useTheme } from "src/kit";
import { alerts } from "src/platform/alerts";
import { Icons } from "src/theme";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

/**
 * The name has to be a key of the screens map further down, since it goes to navigate unchanged.
 * It is a plain string here, so a typing mistake is not caught by the compiler.
 */
function Opener({ name, title }: { name: string; title: string }) {
  const navigation = useNavigation();
  return (
    <Button appearance="outline" onPress={() => navigation.navigate(name)}>
      {title}
    </Button>
  );
}

/**
 * The two indexes point into the options array by position: 1 is Delete and 2 is Cancel.
 * Reordering the options means changing the indexes with them.
 */
const Options = () => (
  <OptionsButton
    options={[sample("Edit", "تعديل"), sample("Delete", "حذف"), sample("Cancel", "إلغاء")]}
    destructiveButtonIndex={1}
    cancelButtonIndex={2}
    callback={() => {}}
  />
);

function Start() {
  const header = (
    <NavigationScreenHeader
      title={sample("Screens", "الشاشات")}
      accessoryLeft={HeaderCloseButton}
      accessoryRight={Options}
    />
  );
  return (
    <Screen header={header}>
      <View style={styles.content}>
        <Opener name="form" title={sample("Form", "نموذج")} />
        <Opener name="guarded" title={sample("Unsaved changes", "تغييرات غير محفوظة")} />
        <Opener name="picture" title={sample("Transparent header", "ترويسة شفافة")} />
        <Opener name="branded" title={sample("Branded header", "ترويسة العلامة")} />
        <Opener name="loading" title={sample("Loading", "تحميل")} />
        <Opener name="empty" title={sample("Empty", "فارغة")} />
        <Opener name="tab" title={sample("Tab", "تبويب")} />
      </View>
    </Screen>
  );
}

/**
 * A function rather than a constant, so the texts are chosen at render time and not once at load.
 * Form and Picture use the texts as React keys, which is why they have to differ from each other.
 */
const fields = () => [
  sample("Title", "العنوان"),
  sample("Price", "السعر"),
  sample("City", "المدينة"),
  sample("Street", "الشارع"),
  sample("Phone", "الهاتف"),
  sample("Email", "البريد الإلكتروني"),
  sample("Note", "ملاحظة"),
];

/**
 * The form starts with its submit button disabled. Typing into a field sets the flag and enables
 * it, and emptying that field clears the flag again.
 */
function Form() {
  const [isFilled, setFilled] = useState(false);
  return (
    <FormScreen
      header={<NavigationScreenHeader title={sample("Your ad", "إعلانك")} accessoryLeft={HeaderBackButton} />}
      submitButtonText={sample("Save", "حفظ")}
      disabled={!isFilled}
      onSubmit={() => alerts.alert(sample("Saved", "تم الحفظ"))}
      innerContainerStyle={styles.fields}
    >
      {fields().map((label) => (
        <Input key={label} label={label} onChangeText={(text) => setFilled(text !== "")} />
      ))}
    </FormScreen>
  );
}

/**
 * Kept outside the component so that each render passes the same function to the hook.
 */
const tellOfLeaving = () => alerts.alert(sample("The draft is gone", "حُذفت المسودة"));

function Guarded() {
  const leave = useDispatchNavigationEventAction();
  // The callback is handed the navigation action that wants to leave the screen. Leave dispatches
  // that same action, so the user ends up where they were heading, whether by the back button or
  // otherwise. Stay has no handler: the alert closes and the action is dropped.
  useBeforeLeaveScreen({
    callback: (action) =>
      alerts.alert(sample("Leave without saving?", "المغادرة دون حفظ؟"), undefined, [
        { text: sample("Stay", "البقاء") },
        { text: sample("Leave", "المغادرة"), onPress: () => leave(action) },
      ]),
  });
  useCallbackBeforeLeaveScreen({ callback: tellOfLeaving });
  return (
    <Screen
      header={<NavigationScreenHeader title={sample("Draft", "مسودة")} accessoryLeft={HeaderBackButton} />}
    >
      <View />
    </Screen>
  );
}

/**
 * The header is not given to Screen but placed after the scroll view and positioned absolutely, so
 * it lies over the content. The coloured block of 260 stands in for a photo beneath it.
 */
function Picture() {
  const theme = useTheme();
  const scroller = useRef<ScrollView>(null);
  const navigation = useNavigation();
  // One hook supplies both ends: scrollHandler must be attached to the scroll view, or the header,
  // icon and title styles never move. The content is tall enough to scroll in the 620 phone: 260
  // for the block, 7 paragraphs of 120, 6 gaps of 12 and 32 of padding make 1204.
  const { scrollHandler, headerAnimatedStyles, iconStyle, titleStyle } = useAnimatedTransparentHeader(200);
  return (
    <Screen>
      <KeyboardAwareScrollView scrollRef={scroller} onScroll={scrollHandler}>
        <View style={{ height: 260, backgroundColor: theme["color-info-default"] }} />
        <View style={styles.content}>
          {fields().map((text) => (
            <Text key={text} style={styles.paragraph}>
              {text}
            </Text>
          ))}
        </View>
      </KeyboardAwareScrollView>
      <Animated.View style={[styles.floating, headerAnimatedStyles]}>
        <TouchableIcon
          name={Icons.ARROW_LEFT}
          accessibilityLabel={sample("Back", "رجوع")}
          iconStyle={iconStyle}
          onPress={() => navigation.goBack()}
        />
        <Animated.View style={titleStyle}>
          <Text category="h6">{sample("Bicycle", "دراجة")}</Text>
        </Animated.View>
      </Animated.View>
    </Screen>
  );
}

const Branded = () => (
  <BrandedHeaderScreen leftAccessory={LeftAccessoryType.BACK}>
    <Logo height={60} />
  </BrandedHeaderScreen>
);

/**
 * Called as a function while rendering, not used as a component. The empty title leaves a bar with
 * just the back button.
 */
const back = () => <NavigationScreenHeader title="" accessoryLeft={HeaderBackButton} />;

const LoadingSample = () => (
  <Screen header={back()}>
    <LoadingWithText text={sample("Preparing data...", "جارٍ تحضير البيانات...")} />
  </Screen>
);

const Empty = () => (
  <Screen header={back()}>
    <GraphicWithTitleAndMessage
      image={Icons.NO_CONVERSATIONS}
      title={sample("No messages yet", "لا رسائل بعد")}
      message={sample("Write to a seller to begin.", "راسل بائعًا للبدء.")}
    />
  </Screen>
);

const TabSample = () => (
  <BottomTabScreen header={<ScreenHeader title={sample("Explore", "استكشف")} />}>
    <View style={styles.fill} />
  </BottomTabScreen>
);

/**
 * A new sample needs an entry here and an Opener with the same name in Start. The start key has no
 * opener, as it is the screen that holds them.
 */
const screens = {
  start: { component: Start },
  form: { component: Form },
  guarded: { component: Guarded },
  picture: { component: Picture },
  branded: { component: Branded },
  loading: { component: LoadingSample },
  empty: { component: Empty },
  tab: { component: TabSample },
};

/**
 * The three names cover two Latin words, two Arabic words and a single lowercase word at a larger
 * size.
 */
const Content = () => (
  <>
    <Section title="Screens">
      <Phone screens={screens} height={620} />
    </Section>
    <Section title="Initials" inline>
      <NameInitialsIcon name="Rana Khoury" />
      <NameInitialsIcon name="رنا خوري" />
      <NameInitialsIcon name="omar" height={72} width={72} />
    </Section>
  </>
);

/**
 * The floating header uses start and end in place of left and right, so it follows the writing
 * direction when the texts are Arabic.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: 16, gap: 12 },
  fields: { gap: 16 },
  paragraph: { height: 120 },
  floating: {
    position: "absolute",
    top: 0,
    start: 0,
    end: 0,
    height: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
  },
});

export default { title: "Screens", Content } satisfies ShowcasePage;
