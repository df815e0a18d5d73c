import { ScrollView, View } from "react-native";
import { _, addTestID, ToggleStatus } from "src/core";
import { ToggleListItem, type ToggleListItemProps } from "src/generic/layout";
import { useNotificationsStatus } from "src/generic/permissions";
import { TinyDivider } from "src/generic/rows";
import { ListItem } from "src/kit";
import { useNavigateToActivateNotificationsModal } from "src/navigation";
import {
  createScreenTrackingEvent,
  EventName,
  PageSection,
  PageType,
  type TrackedEvent,
  useTrackEvent,
} from "src/tracking";
import { useOffersNotificationsSetting, useRecommendationsNotificationSetting } from "../userSettings";

const createToggleEvent = (event: EventName, name: string) =>
  createScreenTrackingEvent(PageType.NOTIFICATIONS, event, PageSection.BODY, { name });
const recommendationsEvent = createToggleEvent(EventName.USER_TOGGLE_RECOMMENDATIONS, "hint-toggle");
const offersEvent = createToggleEvent(EventName.USER_TOGGLE_SPECIAL_COMMS_OFFERS, "marketing-toggle");

interface NotificationSettingProps extends Pick<ToggleListItemProps, "title" | "description" | "disabled"> {
  setting: [isOn: boolean | null, setOn: (isOn: boolean) => void];
  event: TrackedEvent;
  testID: string;
}

function NotificationSetting({ setting: [isOn, setOn], event, testID, ...row }: NotificationSettingProps) {
  const track = useTrackEvent(event);
  const toggle = () => {
    setOn(!isOn);
    track({ value: isOn ? ToggleStatus.OFF : ToggleStatus.ON });
  };
  return (
    <View {...addTestID(testID)}>
      <ToggleListItem {...row} appearance="large" active={isOn} onPress={toggle} />
      <TinyDivider />
    </View>
  );
}

function ActivateNotificationsSetting({ isAvailable }: { isAvailable: boolean }) {
  const openModal = useNavigateToActivateNotificationsModal();
  return (
    <ListItem
      {...addTestID("ActivateNotificationsListItem")}
      appearance="large"
      title={_("Activate Notifications")}
      description={
        isAvailable ? _("Activate Notifications") : _("Notifications are not available on this device.")
      }
      disabled={!isAvailable}
      onPress={() => openModal()}
    />
  );
}

const NotificationsRecommendationsSetting = ({ disabled }: { disabled: boolean }) => (
  <NotificationSetting
    testID="NotificationsRecommendationsListItem"
    title={_("Recommendations")}
    description={_("Receive recommendations based on your activity")}
    setting={useRecommendationsNotificationSetting()}
    event={recommendationsEvent}
    disabled={disabled}
  />
);

const NotificationsSpecialOffersSetting = ({ disabled }: { disabled: boolean }) => (
  <NotificationSetting
    testID="NotificationsSpecialOffersListItem"
    title={_("Special communications & offers")}
    description={_("Receive updates, offers, surveys and more")}
    setting={useOffersNotificationsSetting()}
    event={offersEvent}
    disabled={disabled}
  />
);

export function NotificationsSettingsList() {
  const status = useNotificationsStatus();
  const isAllowed = status === "granted";
  return (
    <ScrollView>
      {!isAllowed && <ActivateNotificationsSetting isAvailable={status !== "unavailable"} />}
      <NotificationsRecommendationsSetting disabled={!isAllowed} />
      <NotificationsSpecialOffersSetting disabled={!isAllowed} />
    </ScrollView>
  );
}
