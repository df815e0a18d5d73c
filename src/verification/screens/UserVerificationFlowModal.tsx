import { StyleSheet, View } from "react-native";
import { useBrandName, useUserVerificationHelpLink } from "src/api/settings";
import { _ } from "src/core";
import { BottomScreenModal, ScrollArea, TinyDivider, useOpenLink } from "src/generic";
import { Button, Icon, Text, useTheme } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { EventName, PageType } from "src/tracking";
import { ButtonFooter } from "../components/ButtonFooter";
import { useStartVerificationFlow, useTrackPress } from "../hooks";

const Benefit = ({ title, description }: { title: string; description: string }) => (
  <View style={styles.benefit}>
    <Text category="s1">{title}</Text>
    <Text category="p2">{description}</Text>
  </View>
);

/** The invitation to get verified. */
export default function UserVerificationFlowModal() {
  const navigation = useNavigation();
  const startFlow = useStartVerificationFlow();
  const track = useTrackPress(PageType.VERIFICATION_START);
  const leave = (goOn: () => void, event: EventName) => () => {
    if (navigation.isFocused()) {
      goOn();
      track(event);
    }
  };
  return (
    <BottomScreenModal dismissible={false} contentStyle={styles.sheet}>
      <ScrollArea bounces={false} showsVerticalScrollIndicator={false} style={styles.body}>
        <View style={[styles.banner, { backgroundColor: useTheme()["color-verification-background"] }]}>
          <Icon name={Icons.VERIFY_ACCOUNT_PHONE} width={96} height={96} />
        </View>
        <View style={styles.words}>
          <Text category="h5" role="heading">
            {_("Get verified on {brandName}!", { brandName: useBrandName() })}
          </Text>
          <TinyDivider />
          <Benefit
            title={_("Help us build a safer community!")}
            description={_(
              "Play your part in building a safer environment for all vendorors. Gain the verified badge to increase trust and credibility",
            )}
          />
          <Benefit
            title={_("Rise above the rest!")}
            description={_(
              "Your ad will rise to the top of search results. Get noticed by enthusiastic buyers and sellers who are ready to connect",
            )}
          />
          <Benefit
            title={_("Sell faster!")}
            description={_("Verified users get increased engagement from both buyers and sellers.")}
          />
          <Button appearance="tertiary" onPress={useOpenLink(useUserVerificationHelpLink() ?? "")}>
            {_("Learn more")}
          </Button>
        </View>
      </ScrollArea>
      <ButtonFooter>
        <Button
          size="large"
          appearance="outline"
          onPress={leave(navigation.goBack, EventName.ABORT_VERIFICATION)}
          style={styles.later}
        >
          {_("Later")}
        </Button>
        <Button
          size="large"
          onPress={leave(startFlow, EventName.INITIALIZE_VERIFICATION)}
          style={styles.start}
        >
          {_("Get Verified")}
        </Button>
      </ButtonFooter>
    </BottomScreenModal>
  );
}

const { primarySpacing, secondarySpacing, elementSpacing, screenHeight } = Dimensions;
const styles = StyleSheet.create({
  sheet: { overflow: "hidden" },
  body: { alignSelf: "stretch", maxHeight: Math.min(0.8 * screenHeight, 550) },
  banner: { alignItems: "center", padding: primarySpacing },
  words: { padding: primarySpacing, gap: secondarySpacing },
  benefit: { gap: elementSpacing },
  later: { flex: 1 },
  start: { flex: 2 },
});
