import { Fragment } from "react";
import { _, addTestID, BRANDING, getLanguageName, i18n } from "src/core";
import { BackHeader, Screen, TinyDivider } from "src/generic";
import { type AccessoryProps, Icon, ListItem } from "src/kit";
import { Icons } from "src/theme";
import { useSwitchLanguage } from "../settings/language";

const Checkmark = (props: AccessoryProps) => <Icon {...props} name={Icons.CHECKMARK_OUTLINE} />;

export default function LanguageSwitcherScreen() {
  const switchLanguage = useSwitchLanguage();
  return (
    <Screen header={<BackHeader title={_("Language")} />}>
      {BRANDING.availableLanguages.map((language) => (
        <Fragment key={language}>
          <ListItem
            {...addTestID(`setLanguageBtn-${language}`)}
            appearance="large"
            title={getLanguageName(language) ?? language}
            disabled={language === i18n.language}
            accessoryRight={language === i18n.language ? Checkmark : undefined}
            onPress={() => switchLanguage(language)}
          />
          <TinyDivider />
        </Fragment>
      ))}
    </Screen>
  );
}
