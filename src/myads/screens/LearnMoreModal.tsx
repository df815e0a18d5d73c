/*
 * Shows the moderation message for one ad, with the button that fits the ad's state beneath it.
 * The ad arrives in the route params and the message is read from the store by that ad. Nothing
 * here dispatches the request for it, so it has to be started by whoever opens the modal. Until
 * that request has ended a loading text stands in for the message, while the buttons are there
 * from the start.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useBrandName, useTermsAndConditionsConfig } from "src/api/settings";
import { _, useSelector } from "src/core";
import { type Ad, AdUtils, AdVirtualState } from "src/domain";
import { CenteredScreenModal, HighlightedText, HtmlText, LoadingWithText } from "src/generic";
import { Button, Text, useTheme } from "src/kit";
import {
  MainRoutes,
  MainTabRoutes,
  ModalRoutes,
  replaceAction,
  useGoToEditAd,
  useNavigation,
  useRouteParams,
  useShouldShowProTool,
} from "src/navigation";
import { Dimensions } from "src/theme";
import { EventName, PostAdFlowType, useTrackEvent } from "src/tracking";
import { useFinalizeDeleteAd } from "../closing";
import { selectModerationMessage } from "../selectors";

/**
 * Built once outside the component, so the tracking hook gets the same object on each render.
 */
const supportClick = { event: EventName.CUSTOMER_SUPPORT_CLICK };

/**
 * Stands in when the request has ended without a message. Each reason is translated on its own and
 * then joined with line breaks into one text, so a new reason needs its own translated entry in
 * the array.
 */
function DefaultMessage() {
  const brandName = useBrandName();
  return (
    <>
      <Text category="h5" role="heading">
        {_("This ad was not published")}
      </Text>
      <Text>{_("Hello {brandName} user,", { brandName })}</Text>
      <Text>
        {[
          _(
            "We regret to inform you that your ad could have been rejected for one of the following reasons listed below:",
          ),
          _("*  This ad is considered a duplicate"),
          _("*  The content you are selling is prohibited"),
          _("*  Price set is too high or too low"),
          _("*  Photos are unclear or objectionable"),
          _("*  Title or description is inappropiate"),
        ].join("\n")}
      </Text>
      <Text>
        {_(
          "To know more about why your ad was rejected and post again, please go through our rules under posting guidelines.",
        )}
      </Text>
      <Text>{_("Team {brandName}.", { brandName })}</Text>
    </>
  );
}

/**
 * The link comes from the settings, which may be absent or lack it; then nothing is rendered,
 * since the web view would have no page to open. The hooks still run on each render, as they stand
 * above that check.
 */
function CustomerSupportCTA() {
  const navigation = useNavigation();
  const track = useTrackEvent(supportClick);
  const url = useTermsAndConditionsConfig()?.submitRequestLink;
  const onPress = () => {
    // A replace rather than a navigate: the web view is to take the place of the modal instead of
    // opening over it.
    navigation.dispatch(replaceAction(MainRoutes.WEB_VIEW, { title: _("Help"), url }));
    track();
  };
  return url ? (
    <HighlightedText
      text={_("Need help? Please contact <em>customer support</em>")}
      highlightedTextProps={{ status: "info", role: "link", onPress }}
    />
  ) : null;
}

/**
 * The message has three outcomes. Null means that the request is still under way and shows the
 * loading text, an empty string means that it ended without a reason and shows the default
 * message, and other text is rendered as HTML.
 */
function LearnMoreContent({ ad }: { ad: Ad }) {
  const message = useSelector((state) => selectModerationMessage(state, ad));
  // Must compare with null and not test for truthiness: an empty string is a finished answer, and
  // treating it like null would leave the loading text up for good.
  return message === null ? (
    <LoadingWithText
      text={_("We are taking a look to see what is wrong with your ad.")}
      style={styles.loading}
    />
  ) : (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.message} tabIndex={0}>
      {message ? <HtmlText html={message} /> : <DefaultMessage />}
      <CustomerSupportCTA />
    </ScrollView>
  );
}

/**
 * Cancel is there for every ad. A hard reject adds deletion and a soft reject adds editing, so at
 * most two buttons share the row.
 */
function BottomCTA({ ad }: { ad: Ad }) {
  const navigation = useNavigation();
  const confirmDeletion = useFinalizeDeleteAd();
  const goToEdit = useGoToEditAd();
  // False for an ad that is not a full one, which matches neither reject state and so leaves only
  // Cancel.
  const state = AdUtils.isFullAd(ad) && ad.virtualState;
  const edit = () => {
    // The modal goes first, so that it does not stay beneath the edit flow and come up again when
    // the user leaves it.
    navigation.goBack();
    goToEdit(ad, PostAdFlowType.EDIT);
  };
  // Asked during render and not inside the handler, because hooks may not be called from a
  // callback.
  const screen = useShouldShowProTool() ? MainTabRoutes.PROTOOL : MainTabRoutes.MY_ADS;
  // The navigation is handed over as a callback, so the deletion hook decides when the user leaves
  // for the tab.
  const remove = () => confirmDeletion(ad, () => navigation.navigate(MainRoutes.TAB, { screen }));
  return (
    <View style={styles.buttons}>
      <Button
        size="large"
        appearance="outline"
        onPress={() => navigation.goBack()}
        style={styles.button}
        testID="cancelButton"
      >
        {_("Cancel")}
      </Button>
      {state === AdVirtualState.MODERATION_HARD_REJECT && (
        <Button size="large" onPress={remove} style={styles.button} testID="deleteButton">
          {_("Delete")}
        </Button>
      )}
      {state === AdVirtualState.MODERATION_SOFT_REJECT && (
        <Button size="large" onPress={edit} style={styles.button} testID="editNowButton">
          {_("Edit now")}
        </Button>
      )}
    </View>
  );
}

/** Tells the owner why an ad was not published, and what to do next. */
export default function LearnMoreModal() {
  const { ad } = useRouteParams(ModalRoutes.LEARN_MORE);
  return (
    <CenteredScreenModal
      dismissible
      backdropColor={useTheme()["color-black-transparent-500"]}
      accessibilityLabel={_("Learn more")}
      style={styles.card}
    >
      <LearnMoreContent ad={ad} />
      <BottomCTA ad={ad} />
    </CenteredScreenModal>
  );
}

const { primarySpacing, secondarySpacing, ternarySpacing, screenHeight } = Dimensions;
/**
 * The heights are shares of the screen: at a screen height of 800 the card grows to at most 480
 * and the loading text takes at least 160. A longer message scrolls inside the card.
 */
const styles = StyleSheet.create({
  card: {
    maxHeight: 0.6 * screenHeight,
    alignItems: "stretch",
    padding: primarySpacing,
    gap: secondarySpacing,
  },
  loading: { minHeight: 0.2 * screenHeight },
  message: { gap: secondarySpacing },
  buttons: { flexDirection: "row", gap: ternarySpacing },
  button: { flex: 1 },
});
