import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { contactByPhone, contactBySMS } from "src/ad/actions";
import { useAvailableContactAction } from "src/ad/contact";
import { selectSellerProfile } from "src/ad/selectors";
import { _, useSelector } from "src/core";
import { HeaderBackButton, TOP_EDGE, TouchableIcon } from "src/generic";
import { type Theme, UnseenText, useThemedStyles, useTitleMark } from "src/kit";
import { SafeAreaView } from "src/platform/safeArea";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { PageSection, PageType, transformAdForTracking } from "src/tracking";
import { useChatSDK } from "../../client";
import { ChatOptionsButton } from "../../components/ChatOptionsButton";
import { useActiveChatRoomContactInfo, useChatRoomActions } from "../../hooks";
import { ContactHeader } from "./ContactHeader";

interface ContactProps {
  contactXID: string;
}

const ICON = { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary };

const useIsContactUserLoaded = (contactXID: string) =>
  useSelector((state) => selectSellerProfile(state)?.externalID === contactXID);

/** The room's ad goes along with the press: the store may hold the number of any ad that was looked at. */
function CallAndSMS({ contactXID }: ContactProps) {
  const dispatch = useDispatch();
  const { ad } = useActiveChatRoomContactInfo();
  const isContactLoaded = useIsContactUserLoaded(contactXID);
  const { isPhoneAvailable, isSMSAvailable } = useAvailableContactAction(ad);
  const isOwnAd = useCanActiveUserEditAd(ad);
  if (!ad || !isContactLoaded || !isPhoneAvailable || isOwnAd) {
    return null;
  }
  const pageParams = {
    page_type: PageType.CHAT,
    page_section: PageSection.HEADER,
    ...transformAdForTracking(ad),
  };
  return (
    <>
      <TouchableIcon
        {...ICON}
        testID="callUser"
        name={Icons.PHONE_OUTLINE}
        accessibilityLabel={_("Call")}
        onPress={() => dispatch(contactByPhone(pageParams, ad))}
      />
      {isSMSAvailable && (
        <TouchableIcon
          {...ICON}
          testID="smsUser"
          name={Icons.EMAIL_OUTLINE}
          accessibilityLabel={_("SMS")}
          onPress={() => dispatch(contactBySMS(pageParams, ad))}
        />
      )}
    </>
  );
}

function useChatRoomOptions({ contactXID }: ContactProps) {
  const { isBlocked, isLoading } = useChatSDK().useIsUserBlockedByMe(contactXID);
  const { deleteRoom, reportUser, blockUser, openSafetyTips, trackOptionsOpen } = useChatRoomActions();
  const optionsConfig = [
    { text: _("Delete chat"), action: deleteRoom },
    { text: _("Report user"), action: reportUser },
    {
      text: isBlocked ? _("Unblock user") : _("Block user"),
      action: () => blockUser(!isBlocked),
      disabled: isLoading,
    },
    { text: _("Show tips"), action: openSafetyTips },
  ];
  return { optionsConfig, trackOptionsOpen };
}

function ScreenHeaderAccessoryRight({ contactXID }: ContactProps) {
  const styles = useThemedStyles(createStyles);
  const { optionsConfig, trackOptionsOpen } = useChatRoomOptions({ contactXID });
  return (
    <View style={styles.buttons}>
      <CallAndSMS contactXID={contactXID} />
      <ChatOptionsButton optionsConfig={optionsConfig} onPress={trackOptionsOpen} />
    </View>
  );
}

export const ChatHeader = memo(function ChatHeader({ contactXID }: ContactProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <SafeAreaView edges={TOP_EDGE} style={styles.bar}>
      <View style={styles.row}>
        <HeaderBackButton />
        <UnseenText ref={useTitleMark()} role="heading">
          {useActiveChatRoomContactInfo().contactName}
        </UnseenText>
        <ContactHeader contactXID={contactXID} />
        <ScreenHeaderAccessoryRight contactXID={contactXID} />
      </View>
    </SafeAreaView>
  );
});

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: { borderBottomWidth: 1, borderColor: theme["border-basic-color-3"] },
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.ternarySpacing,
      paddingVertical: 6,
      paddingHorizontal: Dimensions.primarySpacing,
    },
    buttons: { flexDirection: "row", alignItems: "center", gap: Dimensions.sectionSpacing },
  });
