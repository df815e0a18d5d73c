import { _, addTestID, ToggleStatus } from "src/core";
import { ToggleListItem, type ToggleListItemProps } from "src/generic/layout";
import { OptionListItem } from "src/generic/rows";
import { useIsPasswordLessLogin } from "src/login";
import { useNavigateToChangePassword, useNavigateToCreatePassword } from "src/navigation";
import {
  createScreenTrackingEvent,
  EventName,
  PageType,
  useTrackEvent,
  useTrackedCallback,
} from "src/tracking";
import { CommunicationMethodSelectionList } from "../contactMethod";
import {
  useChangeCommunicationSettings,
  useCurrentCommunicationMethods,
  usePhoneNumberVisibilitySetting,
} from "../userSettings";

const passwordEvent = createScreenTrackingEvent(PageType.PRIVACY, EventName.USER_CLICK_CHANGE_PASSWORD);
const phoneEvent = createScreenTrackingEvent(PageType.PRIVACY, EventName.USER_HIDE_NUMBER);

export function CommunicationMethodSetting() {
  const method = useCurrentCommunicationMethods();
  const change = useChangeCommunicationSettings();
  return (
    <CommunicationMethodSelectionList
      value={method}
      onChange={({ value }) => change(value)}
      disabled={method === null}
    />
  );
}

export function ChangePasswordSetting() {
  const isPasswordless = useIsPasswordLessLogin();
  const create = useNavigateToCreatePassword();
  const change = useNavigateToChangePassword();
  return (
    <OptionListItem
      {...addTestID("ChangePasswordListItem")}
      title={isPasswordless ? _("Create password") : _("Change password")}
      onPress={useTrackedCallback(isPasswordless ? create : change, passwordEvent)}
    />
  );
}

export function PhoneNumberVisibilitySetting({
  onToggle,
  ...row
}: Partial<ToggleListItemProps> & { onToggle?: () => void }) {
  const [isShown, setShown] = usePhoneNumberVisibilitySetting();
  const track = useTrackEvent(phoneEvent);
  const toggle = () => {
    track({ value: isShown ? ToggleStatus.OFF : ToggleStatus.ON });
    setShown(!isShown);
    onToggle?.();
  };
  return (
    <ToggleListItem
      appearance="large"
      title={_("Show my phone number in ads")}
      active={isShown}
      onPress={toggle}
      {...row}
    />
  );
}
