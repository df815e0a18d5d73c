import { useBlogURL, useContactSalesURL, useShouldShowContactSalesOnProfile } from "src/api/settings";
import { _, getLanguageName, i18n } from "src/core";
import { useOpenLink } from "src/generic/links";
import {
  MainRoutes,
  useNavigateToHelpAndSupport,
  useNavigateToSettings,
  useNavigation,
} from "src/navigation";
import { useUserProfile } from "src/session";
import { Icons } from "src/theme";
import {
  createScreenTrackingEvent,
  EventName,
  PageSection,
  PageType,
  selectProfilePageType,
  type TrackedEvent,
  useTrackedCallback,
} from "src/tracking";
import { getOtherLanguage, useSwitchLanguage } from "../settings/language";
import { MyAccountSectionRow } from "./MyAccountSectionRow";

const settingsEvent = createScreenTrackingEvent(PageType.MY_PROFILE, EventName.USER_SETTINGS_CLICK);
const helpEvent: TrackedEvent = {
  event: EventName.USER_HELP_AND_SUPPORT_CLICK,
  parameters: { page_section: PageSection.BODY },
  selectors: { page_type: selectProfilePageType },
};

export function SettingsSectionRow() {
  return (
    <MyAccountSectionRow
      testID="settingsSectionRow"
      icon={Icons.SETTINGS_OUTLINE}
      title={_("Settings")}
      description={useUserProfile() ? _("Privacy and manage account") : undefined}
      onPress={useTrackedCallback(useNavigateToSettings(), settingsEvent)}
    />
  );
}

function BlogSectionRow({ blogURL }: { blogURL: string }) {
  return (
    <MyAccountSectionRow
      testID="blogSectionRow"
      icon={Icons.BLOG}
      title={_("Blog")}
      onPress={useOpenLink(blogURL)}
    />
  );
}

function HelpAndSupportSectionRow() {
  return (
    <MyAccountSectionRow
      testID="helpAndSupportSectionRow"
      icon={Icons.SMALL_LOGO}
      title={_("Help & Support")}
      description={_("Help center and legal terms")}
      onPress={useTrackedCallback(useNavigateToHelpAndSupport(), helpEvent)}
    />
  );
}

function ContactSalesSectionRow() {
  const navigation = useNavigation();
  const url = useContactSalesURL() ?? undefined;
  const title = _("Contact Our Sales");
  return (
    <MyAccountSectionRow
      testID="contactSalesSectionRow"
      icon={Icons.CARD_OUTLINE}
      title={title}
      description={_("Get Access to Business Packages")}
      onPress={() => navigation.navigate(MainRoutes.WEB_VIEW, { url, title })}
    />
  );
}

function LanguageSwitcherSectionRow() {
  const switchLanguage = useSwitchLanguage();
  const language = getOtherLanguage(i18n.language);
  const name = language && getLanguageName(language);
  return language && name ? (
    <MyAccountSectionRow
      testID="languageSwitcherSectionRow"
      icon={Icons.GLOBE}
      title={name}
      description={_("Change language")}
      disableArrow
      onPress={() => switchLanguage(language)}
    />
  ) : null;
}

/** The rows that are the same whether somebody is signed in or not. */
export function GeneralSectionRows() {
  const blogURL = useBlogURL();
  const showsContactSales = useShouldShowContactSalesOnProfile();
  return (
    <>
      {blogURL ? <BlogSectionRow blogURL={blogURL} /> : null}
      <HelpAndSupportSectionRow />
      {showsContactSales && <ContactSalesSectionRow />}
      <LanguageSwitcherSectionRow />
    </>
  );
}
