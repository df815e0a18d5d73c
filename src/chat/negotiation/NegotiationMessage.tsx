import { StyleSheet, View } from "react-native";
import { type NegotiationInfo, NegotiationState, RoomMemberRole } from "src/chatsdk";
import { Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions } from "src/theme";
import { useChatSDK } from "../client";
import { useFormattedPrice } from "../hooks";
import { getInfoBoxText, getMessageText, getVerdictText } from "./messageTexts";

export const getIsMessageOffer = (negotiation?: NegotiationInfo): boolean =>
  negotiation?.state === NegotiationState.BUYER_MADE_OFFER ||
  negotiation?.state === NegotiationState.SELLER_MADE_OFFER;

function useIsUserSeller(): boolean {
  const role = useChatSDK().useActiveRoom()?.myRole;
  return role === RoomMemberRole.SELLER || role === RoomMemberRole.OWNER;
}

interface NegotiationMessageProps {
  negotiation: NegotiationInfo;
  isMessageFromUser: boolean;
}

/** Whose offer it is; for an answer also its amount and the verdict. */
function InfoBox({ negotiation, isMessageFromUser }: NegotiationMessageProps) {
  const styles = useThemedStyles(createStyles);
  const { state, value = 0 } = negotiation;
  const price = useFormattedPrice(value);
  const label = getInfoBoxText(state, isMessageFromUser, useIsUserSeller());
  if (getIsMessageOffer(negotiation)) {
    return (
      <Text appearance="alternative" style={styles.body}>
        {label}
      </Text>
    );
  }
  const isAccepted = state === NegotiationState.ACCEPTED;
  return isAccepted || state === NegotiationState.OFFER_REJECTED ? (
    <View style={styles.infoBox}>
      <Text category="c1">{`${label}:`}</Text>
      <Text category="s1">{price}</Text>
      <Text category="s2" style={[styles.verdict, isAccepted ? styles.accepted : styles.rejected]}>
        {getVerdictText(state)}
      </Text>
    </View>
  ) : null;
}

function MessageText({ negotiation }: { negotiation: NegotiationInfo }) {
  const styles = useThemedStyles(createStyles);
  const price = useFormattedPrice(negotiation.value ?? 0);
  return getIsMessageOffer(negotiation) ? (
    <Text testID="Price offer message" category="h5" appearance="alternative" style={styles.price}>
      {price}
    </Text>
  ) : (
    <Text testID="Price offer message" style={styles.body}>
      {getMessageText(negotiation.state)}
    </Text>
  );
}

/** What stands in the bubble of an offer, or of the answer to one. */
export const NegotiationMessage = (props: NegotiationMessageProps) => (
  <>
    <InfoBox {...props} />
    <MessageText negotiation={props.negotiation} />
  </>
);

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    body: { paddingTop: Dimensions.ternarySpacing, paddingHorizontal: Dimensions.secondarySpacing },
    price: { paddingHorizontal: Dimensions.secondarySpacing },
    infoBox: {
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      columnGap: Dimensions.ternarySpacing,
      margin: Dimensions.elementSpacing,
      marginBottom: 0,
      padding: Dimensions.ternarySpacing,
      borderRadius: 12,
      backgroundColor: theme["background-basic-color-1"],
    },
    verdict: { marginStart: "auto", textTransform: "uppercase" },
    accepted: { color: theme.teal_06 },
    rejected: { color: theme.red_06 },
  });
