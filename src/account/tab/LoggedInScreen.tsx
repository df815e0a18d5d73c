import { ScrollView, StyleSheet } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, Boundaries } from "src/core";
import { BottomTabScreen, TOP_EDGE } from "src/generic/screen";
import { Text } from "src/kit";
import { LoggingOutOverlay } from "src/login";
import { WalletBanner } from "src/packages";
import type { UserProfile } from "src/session";
import { Dimensions } from "src/theme";
import { VerificationBanner } from "src/verification";
import { EditProfileButton, MyAccountHeader } from "./MyAccountHeader";
import { MyAccountSectionsList } from "./MyAccountSectionsList";

export function LoggedInScreen({ profile }: { profile: UserProfile }) {
  const brandName = useBrandName();
  return (
    <>
      <BottomTabScreen edges={TOP_EDGE}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <Boundaries>
            <MyAccountHeader profile={profile}>
              <Text category="h3" role="heading">
                {profile.name || _("{brandName} User", { brandName })}
              </Text>
              <EditProfileButton />
            </MyAccountHeader>
            <VerificationBanner />
            <WalletBanner />
            <MyAccountSectionsList />
          </Boundaries>
        </ScrollView>
      </BottomTabScreen>
      <LoggingOutOverlay />
    </>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: Dimensions.primarySpacing } });
