import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Provider, useStore } from "react-redux";
import { combineReducers, createStore, type Reducer } from "redux";
import { ResourceActionStatus } from "src/api";
import { clock } from "src/core";
import type { NotificationRecord } from "src/domain";
import { OpenNotificationsButton } from "src/notifications";
import NotificationCenterScreen from "src/notifications/screens/NotificationCenterScreen";
import { addDebugEvent, analyticsDebugReducer, type DebugEvent } from "src/tracking";
import EventList from "src/tracking/debug/components/EventList";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const HOUR = 3600;

const notifications = (): NotificationRecord[] => {
  const now = clock().unixEpochNow();
  return [
    {
      id: 1,
      text: sample("We added 5 USD to your wallet", "أضفنا 5 دولارات إلى محفظتك"),
      url: "",
      createdAt: now,
    },
    {
      id: 2,
      text: sample(
        "The price of an ad that you saved has fallen. Look at it again before somebody else does.",
        "انخفض سعر إعلان حفظته. ألقِ نظرة عليه قبل أن يسبقك أحد.",
      ),
      url: "",
      createdAt: now - 30 * HOUR,
      viewedAt: now,
      readAt: now,
    },
  ];
};

const events: readonly DebugEvent[] = [
  { eventName: "page_view", parameters: { event_id: "1", page_type: "home" } },
  { eventName: "click_ad", parameters: { event_id: "2", ad_id: "4100204", engagement_flag: "false" } },
];

interface StageProps {
  component: ComponentType;
  results?: readonly NotificationRecord[] | null;
  height?: number;
}

/** A component with the notifications that it reads from the store. */
function Stage({ component, results = notifications(), height }: StageProps) {
  const outer = useStore<Record<string, unknown>>();
  const [store] = useState(() => {
    const state: Record<string, unknown> = {
      ...outer.getState(),
      notifications: {
        data: results && { results, next: null },
        fetch: { status: results ? ResourceActionStatus.SUCCESS : ResourceActionStatus.LOADING },
      },
      session: { userProfile: null },
    };
    const reducers = Object.entries(state).map(([key, value]): [string, Reducer] => [key, () => value]);
    const created = createStore(
      combineReducers({ ...Object.fromEntries(reducers), analyticsDebug: analyticsDebugReducer }),
    );
    events.map(addDebugEvent).forEach(created.dispatch);
    return created;
  });
  return (
    <Provider store={store}>
      <Phone height={height} screens={{ stage: { component } }} />
    </Provider>
  );
}

const Bell = () => (
  <View style={styles.bell}>
    <OpenNotificationsButton />
  </View>
);

const Content = () => (
  <>
    <Section title={sample("Something new", "جديد")}>
      <Stage component={Bell} height={72} />
    </Section>
    <Section title={sample("Nothing new", "لا جديد")}>
      <Stage component={Bell} results={[]} height={72} />
    </Section>
    <Section title={sample("Notifications", "الإشعارات")}>
      <Stage component={NotificationCenterScreen} height={280} />
    </Section>
    <Section title={sample("None", "فارغة")}>
      <Stage component={NotificationCenterScreen} results={[]} height={420} />
    </Section>
    <Section title={sample("Loading", "تحميل")}>
      <Stage component={NotificationCenterScreen} results={null} height={280} />
    </Section>
    <Section title={sample("Analytics events", "أحداث التحليلات")}>
      <Stage component={EventList} height={320} />
    </Section>
  </>
);

const styles = StyleSheet.create({ bell: { padding: 24, alignItems: "flex-start" } });

const page: ShowcasePage = { title: "Notifications", Content };
export default page;
