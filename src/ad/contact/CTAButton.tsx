import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { type Ad, CTAKey } from "src/domain";
import { renderButtonIcon } from "src/generic/display";
import { Button, type ButtonProps } from "src/kit";
import { Dimensions, type IconName, Icons, useIsNarrow } from "src/theme";
import type { EventParameters } from "src/tracking/types";
import { contactByChat, contactByPhone, contactBySMS, contactByWhatsApp } from "../actions";

interface CTAButtonProps extends Omit<ButtonProps, "children" | "accessoryLeft"> {
  icon: IconName;
  text?: string;
}

/** One of the buttons that share a row: in equal parts, or by their texts where these would not fit. */
export function CTAButton({ icon, text, style, ...button }: CTAButtonProps) {
  const width = useIsNarrow() && styles.asWideAsText;
  return (
    <Button
      size="large"
      {...button}
      accessoryLeft={renderButtonIcon(icon)}
      style={[styles.button, width, style]}
    >
      {text}
    </Button>
  );
}

type ContactWay = Exclude<CTAKey, typeof CTAKey.BUY_WITH_DELIVERY>;

function describe(way: ContactWay) {
  switch (way) {
    case CTAKey.CALL:
      return { contact: contactByPhone, testID: "callButton", icon: Icons.PHONE_OUTLINE, text: _("Call") };
    case CTAKey.SMS:
      return { contact: contactBySMS, testID: "smsButton", icon: Icons.EMAIL_OUTLINE, text: _("SMS") };
    case CTAKey.CHAT:
      return {
        contact: contactByChat,
        testID: "chatButton",
        icon: Icons.MESSAGE_CIRCLE_OUTLINE,
        text: _("Chat"),
      };
    case CTAKey.WHATSAPP:
      return {
        contact: contactByWhatsApp,
        testID: "whatsAppButton",
        icon: Icons.WHATSAPP_OUTLINE,
        status: "success",
        accessibilityLabel: _("WhatsApp"),
      } as const;
  }
}

interface ContactButtonProps extends Pick<ButtonProps, "size" | "appearance"> {
  way: ContactWay;
  ad: Ad;
  pageParams: EventParameters;
}

/** Reaches the seller of the ad in one way. */
export function ContactButton({ way, ad, pageParams, ...look }: ContactButtonProps) {
  const dispatch = useDispatch();
  const { contact, ...button } = describe(way);
  return <CTAButton {...look} {...button} onPress={() => dispatch(contact(pageParams, ad))} />;
}

const styles = StyleSheet.create({
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingHorizontal: Dimensions.elementSpacing },
  asWideAsText: { flexBasis: "auto" },
});
