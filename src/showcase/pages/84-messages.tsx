/*
 * Shows how the app reports things to the user: toasts, banners, and full states such as errors,
 * loading and empty lists. The toasts are driven by buttons and share a small Redux store, so that
 * a retry pressed in a toast can be seen as a rising count. Banners are laid straight on the page,
 * whereas each full state is wrapped in a screen and gets a phone of its own. Adding an entry to
 * the toast or state table is enough to have it shown.
 */
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { Provider, useSelector } from "react-redux";
import { createStore } from "redux";
import {
  Banner,
  type BannerStatus,
  BannersGroup,
  ErrorMessage,
  ErrorMessageWithRetry,
  LoadingOverlay,
  LoadingOverlayWithText,
  LogoScreen,
  NoInternetView,
  NoResults,
  Screen,
  Toast,
  type ToastRecord,
} from "src/generic";
import { Button, Text } from "src/kit";
import { Icons } from "src/theme";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

/**
 * Links the actionable toast to the reducer below: the toast carries an action of this type and
 * the store counts it.
 */
const RETRY = "SHOWCASE/RETRY";

/**
 * The keys label the buttons and serve as React keys. The samples vary one thing at a time: title
 * or none, a toast that doesn't hide by itself, a button with its own handler, and an action to
 * dispatch. The last has a type outside the usual set, to show what becomes of it.
 */
const toasts = (): Readonly<Record<string, ToastRecord>> => ({
  success: { type: "success", text2: sample("Saved", "تم الحفظ") },
  "error with title": {
    type: "error",
    text1: sample("Oops!", "عذرًا!"),
    text2: sample("The internet connection appears to be offline", "يبدو أن الاتصال بالإنترنت مقطوع"),
  },
  warning: { type: "warning", text2: sample("Nearly full", "يكاد يمتلئ") },
  "info, stays": {
    type: "info",
    text2: sample("Deactivating ad ...", "جارٍ إيقاف الإعلان ..."),
    autoHide: false,
  },
  "full width": {
    type: "fullWidth",
    text1: sample("Unsupported", "غير مدعوم"),
    text2: sample("Update the app", "حدّث التطبيق"),
  },
  "with button": {
    type: "success",
    text1: sample("Credits applied", "تم استخدام الرصيد"),
    text2: sample("Your ad is featured now.", "إعلانك مميز الآن."),
    props: { buttonActionText: sample("Go to My Ads", "إعلاناتي"), onActionPress: Toast.hide },
  },
  actionable: {
    type: "actionableToast",
    text1: sample("Some resources failed to load!", "تعذّر تحميل بعض البيانات!"),
    text2: sample("Press to retry", "اضغط لإعادة المحاولة"),
    props: { action: { type: RETRY } },
  },
  unknown: {
    type: "somethingNew",
    text1: sample("Wallet", "المحفظة"),
    text2: sample("Topped up", "تم الشحن"),
  },
});

/**
 * Created once at module level, so the count outlives the screen and goes on from its old value
 * when Toasts mounts again. Actions of another type, including the one Redux sends at the start,
 * return the state as it is, which is how the count begins at 0.
 */
const retries = createStore((state: { count: number } = { count: 0 }, { type }: { type: string }) =>
  type === RETRY ? { count: state.count + 1 } : state,
);

/**
 * Must be rendered under the Provider, since useSelector reads the store from there. One retry
 * takes the text from 0 to 1.
 */
function Retries() {
  const count = useSelector((state: { count: number }) => state.count);
  return (
    <Text style={styles.retries}>{sample(`Retried ${count} times`, `أعيدت المحاولة ${count} مرات`)}</Text>
  );
}

/**
 * Toast sits inside the Provider so that it has a store to dispatch the retry action to. The
 * buttons can stay outside, because Toast.show is called on the component itself and needs no
 * context.
 */
const Toasts = () => (
  <Screen>
    <View style={styles.buttons}>
      {Object.entries(toasts()).map(([name, record]) => (
        <Button key={name} appearance="outline" size="medium" onPress={() => Toast.show(record)}>
          {name}
        </Button>
      ))}
    </View>
    <Provider store={retries}>
      <Retries />
      <Toast />
    </Provider>
  </Screen>
);

const statuses: readonly BannerStatus[] = ["info", "info-primary", "warning", "danger", "success"];

function Banners() {
  // Two sentences, used in both forms that Banner takes: description[0] passes a single text, and
  // the whole array passes several.
  const description = [
    sample("It runs for 7 days.", "يستمر 7 أيام."),
    sample("You can renew it at any time.", "يمكنك تجديده في أي وقت."),
  ];
  const action = (
    <Button size="medium" onPress={() => {}}>
      {sample("Promote", "ترويج")}
    </Button>
  );
  // The status loop keeps the content equal so that the colours can be compared. After it come a
  // banner with action and close button, one with a title alone, and a group whose own status
  // differs from those of its members.
  return (
    <View style={styles.wide}>
      {statuses.map((status) => (
        <Banner
          key={status}
          status={status}
          title={status}
          description={description[0]}
          icon={Icons.SOFT_REJECT_BANNER}
        />
      ))}
      <Banner
        status="info"
        title={sample("Your ad is live", "إعلانك منشور")}
        description={description}
        icon={Icons.SOFT_REJECT_BANNER}
        cta={action}
        closable
      />
      <Banner status="warning" title={sample("Title alone", "عنوان فقط")} />
      <BannersGroup status="success" style={styles.group}>
        <Banner status="info" title={sample("Featured", "مميز")} description={description[0]} />
        <Banner status="danger" title={sample("Boosted", "معزّز")} description={description[1]} />
      </BannersGroup>
    </View>
  );
}

/**
 * Each key becomes a section title and each value the body of a screen. The overlay samples put a
 * text beside the overlay, so one can see what it covers.
 */
const states: Readonly<Record<string, ComponentType>> = {
  "Error card": () => (
    <ErrorMessage
      message={sample("Your ad could not be posted.", "تعذّر نشر إعلانك.")}
      buttonText={sample("Retry", "إعادة المحاولة")}
      onPress={() => {}}
    />
  ),
  "Load failure": () => (
    <ErrorMessageWithRetry subtitle={sample("user profile", "الملف الشخصي")} onRetryPress={() => {}} />
  ),
  "Loading overlay": () => (
    <>
      <Text>{sample("What is being worked on", "ما يجري العمل عليه")}</Text>
      <LoadingOverlay />
    </>
  ),
  "Loading overlay with a text": () => (
    <>
      <Text>{sample("What is being worked on", "ما يجري العمل عليه")}</Text>
      <LoadingOverlayWithText loadingText={sample("Preparing your ad...", "جارٍ تجهيز إعلانك...")} />
    </>
  ),
  "No internet": NoInternetView,
  "Empty list": () => (
    <NoResults noResultText={sample("You haven't liked anything yet.", "لم يعجبك أي شيء بعد.")} />
  ),
  "Logo screen": () => (
    <LogoScreen>
      <Text category="h6">{sample("We'll be right back", "سنعود قريبًا")}</Text>
    </LogoScreen>
  ),
};

/**
 * Wraps a state in a Screen and returns a new component on each call. That is why it runs at load,
 * below, and not in Content: a new component type per render would make React unmount and rebuild
 * the screen each time.
 */
const inScreen = (State: ComponentType) => () => (
  <Screen>
    <State />
  </Screen>
);
const screens = Object.entries(states).map(([title, State]) => ({ title, component: inScreen(State) }));

/**
 * Each phone here has a single route, so its name, toasts or state, is never navigated to on this
 * page.
 */
const Content = () => (
  <>
    <Section title="Toasts">
      <Phone height={480} screens={{ toasts: { component: Toasts } }} />
    </Section>
    <Section title="Banners">
      <Banners />
    </Section>
    {screens.map(({ title, component }) => (
      <Section key={title} title={title}>
        <Phone height={300} screens={{ state: { component } }} />
      </Section>
    ))}
  </>
);

/**
 * The group's margin of 16 undoes the -16 of the wide container around it, so the group lines up
 * with the page while the single banners reach further out.
 */
const styles = StyleSheet.create({
  retries: { paddingHorizontal: 16 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, padding: 16 },
  wide: { marginHorizontal: -16 },
  group: { marginTop: 16, marginHorizontal: 16 },
});

export default { title: "Messages", Content } satisfies ShowcasePage;
