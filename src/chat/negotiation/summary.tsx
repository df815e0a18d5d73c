import { Children, memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { NegotiationState } from "src/chatsdk";
import { _ } from "src/core";
import { Button, Icon, Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useFormattedPrice, useSendNegotiation } from "../hooks";

export const PriceLabel = memo(function PriceLabel({ price, faded }: { price: number; faded?: boolean }) {
  const styles = useThemedStyles(createStyles);
  return (
    <Text category="h4" style={faded && styles.faded}>
      {useFormattedPrice(price)}
    </Text>
  );
});

export function RejectedLabel() {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.rejected}>
      <Text category="c1" style={styles.capitals}>
        {_("rejected")}
      </Text>
    </View>
  );
}

export function Line({ children }: { children: ReactNode }) {
  return <View style={useThemedStyles(createStyles).line}>{children}</View>;
}

/** Buttons side by side, of equal width. */
export function Actions({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.actions}>
      {Children.map(children, (button) => (
        <View style={styles.action}>{button}</View>
      ))}
    </View>
  );
}

export function Title({ children }: { children: string }) {
  const styles = useThemedStyles(createStyles);
  return (
    <Text category="s2" style={[styles.capitals, styles.centred]}>
      {children}
    </Text>
  );
}

/** Where the bargaining stands: a title, the amount with what goes beside it, and whose turn it is. */
export function Summary({ title, info, children }: { title: string; info: string; children?: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.summary}>
      <Title>{title}</Title>
      <Line>{children}</Line>
      <Text isNews category="p2" appearance="hint" style={styles.centred}>
        {info}
      </Text>
    </View>
  );
}

export function RejectedOffer({
  rejectedOfferPrice,
  title = _("Buyer's offer"),
  info = _("You asked for better offer, waiting for buyer's response"),
}: {
  rejectedOfferPrice: number;
  title?: string;
  info?: string;
}) {
  return (
    <Summary title={title} info={info}>
      <PriceLabel price={rejectedOfferPrice} faded />
      <RejectedLabel />
    </Summary>
  );
}

export function LetsMeet({ currentOffer }: { currentOffer: number }) {
  const send = useSendNegotiation();
  const iconSize = 2 * Dimensions.iconPrimary;
  return (
    <>
      <Summary title={_("Offer accepted")} info={_("Now you're one step closer to the final deal")}>
        <PriceLabel price={currentOffer} />
        <Icon name={Icons.HANDSHAKE_INFO} width={iconSize} height={iconSize} />
      </Summary>
      <Button testID="letsMeetButton" onPress={() => send(NegotiationState.ACCEPTED)}>
        {_("Let's meet")}
      </Button>
    </>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    summary: { flexGrow: 1, justifyContent: "center", gap: Dimensions.elementSpacing },
    line: {
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      justifyContent: "center",
      columnGap: Dimensions.ternarySpacing,
    },
    actions: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
    action: { flex: 1 },
    rejected: {
      paddingVertical: 2,
      paddingHorizontal: Dimensions.ternarySpacing,
      borderRadius: 12,
      backgroundColor: theme.red_04,
    },
    capitals: { textTransform: "uppercase" },
    centred: { textAlign: "center" },
    faded: { opacity: 0.7 },
  });
