import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { selectWalletTopUpAmount } from "src/api";
import { useBrandName } from "src/api/settings";
import { _, BRANDING, ErrorTracker, useLocalizedBrandingCurrency, useReduxSnapshot } from "src/core";
import { BottomScreenModal, HighlightedText, shareSocialLink } from "src/generic";
import { Button, Icon, Text, useTheme } from "src/kit";
import { MainRoutes, navigate, useNavigation } from "src/navigation";
import { registerWithPhone, selectUserExternalID, selectUserPhoneNumber } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType, trackEventAction } from "src/tracking";
import { textStyles } from "../components/textStyles";

const tracked = (event: EventName) =>
  trackEventAction(createScreenTrackingEvent(PageType.WALLET_TOP_UP, event));

interface Variant {
  description: string;
  hint?: string;
  button: string;
  onPress: () => void;
}

/** Closes the sheet once, however often it is pressed, and goes on. */
function useClose() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  return (event: EventName, goOn?: () => void) => () => {
    if (navigation.isFocused()) {
      navigation.goBack();
      dispatch(tracked(event));
      goOn?.();
    }
  };
}

/** The one step that the user still lacks. */
function useVariant(): Variant {
  const dispatch = useDispatch();
  const close = useClose();
  const brandName = useBrandName();
  const isSignedIn = useReduxSnapshot(selectUserExternalID);
  const hasPhone = useReduxSnapshot(selectUserPhoneNumber);
  if (!isSignedIn) {
    return {
      description: _(
        "<em>Create your account using your phone number</em> and receive the gift in your {brandName} Wallet.",
        { brandName },
      ),
      button: _("Create account"),
      onPress: close(EventName.WALLET_TOP_UP_ACCEPT, () => dispatch(registerWithPhone())),
    };
  }
  if (!hasPhone) {
    return {
      description: _(
        "Become more reachable to buyers by <em>adding your phone number to your account</em> and receive the gift in your {brandName} Wallet.",
        { brandName },
      ),
      button: _("Add phone"),
      onPress: close(EventName.WALLET_TOP_UP_ACCEPT, () => navigate(MainRoutes.EDIT_PROFILE)),
    };
  }
  return {
    description: _("Looks like your phone number is already linked to your {brandName} account...", {
      brandName,
    }),
    hint: _("Share this link with a friend so they can enjoy this gift!"),
    button: _("Refer a friend"),
    onPress() {
      dispatch(tracked(EventName.USER_CLICK_INVITE_FRIENDS));
      const title = _("I'm using #{brandName}, buying and selling is much easier.", { brandName });
      shareSocialLink({ title, url: BRANDING.marketURL }).catch((error: unknown) =>
        ErrorTracker.captureException(error),
      );
    },
  };
}

/** The sheet of the wallet's gift campaign. */
export default function WalletTopUp() {
  const theme = useTheme();
  const { description, hint, button, onPress } = useVariant();
  const topUpAmount = useReduxSnapshot(selectWalletTopUpAmount);
  const currency = useLocalizedBrandingCurrency();
  const title = _("Receive a Gift of {topUpAmount} {currency}!", { topUpAmount, currency });
  const decline = useClose()(EventName.WALLET_TOP_UP_CANCEL);
  return (
    <BottomScreenModal dismissible={false} accessibilityLabel={title}>
      <ScrollView bounces={false} style={styles.wide} contentContainerStyle={styles.content}>
        <Icon
          name={Icons.GIFT}
          width={screenWidth - 2 * primarySpacing}
          height={Math.min(300, screenHeight / 3)}
        />
        <Text category="h3" role="heading" style={textStyles.centred}>
          {title}
        </Text>
        <HighlightedText text={description} textProps={{ style: textStyles.centred }} />
        {hint ? (
          <Text appearance="hint" style={textStyles.centred}>
            {hint}
          </Text>
        ) : null}
      </ScrollView>
      <View style={[styles.wide, styles.buttons, { borderTopColor: theme.grey_03 }]}>
        <Button size="large" appearance="outline" style={styles.button} onPress={decline}>
          {_("Maybe later")}
        </Button>
        <Button size="large" style={styles.button} onPress={onPress}>
          {button}
        </Button>
      </View>
    </BottomScreenModal>
  );
}

const { primarySpacing, secondarySpacing, ternarySpacing, screenWidth, screenHeight } = Dimensions;

const styles = StyleSheet.create({
  wide: { alignSelf: "stretch" },
  content: { alignItems: "center", gap: secondarySpacing, padding: primarySpacing },
  buttons: {
    flexDirection: "row",
    gap: ternarySpacing,
    padding: primarySpacing,
    paddingBottom: 0,
    borderTopWidth: 1,
  },
  button: { flex: 1, paddingHorizontal: ternarySpacing },
});
