import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { BottomScreenModal, ScrollArea, TinyDivider } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";

interface Advice {
  text: string;
  icon?: IconName;
}

function Tip({ text, icon }: Advice) {
  const theme = useTheme();
  return (
    <>
      <TinyDivider />
      <View style={styles.row}>
        {icon && (
          <Icon
            name={icon}
            width={Dimensions.actionIcon}
            height={Dimensions.actionIcon}
            fill={theme["color-basic-default"]}
          />
        )}
        <Text appearance="hint" style={styles.text}>
          {text}
        </Text>
      </View>
    </>
  );
}

interface AdviceSheetProps {
  title: string;
  icon: IconName;
  advice: readonly Advice[];
  /** The buttons. */
  children: ReactNode;
}

/** A sheet over the room with a title, lines of advice and buttons. */
export function AdviceSheet({ title, icon, advice, children }: AdviceSheetProps) {
  return (
    <BottomScreenModal accessibilityLabel={title} contentStyle={styles.sheet}>
      <ScrollArea>
        <View style={styles.row}>
          <Icon name={icon} width={2 * Dimensions.actionIcon} height={2 * Dimensions.actionIcon} />
          <Text category="h5" role="heading" style={styles.text}>
            {title}
          </Text>
        </View>
        {advice.map((tip) => (
          <Tip key={tip.text} {...tip} />
        ))}
      </ScrollArea>
      <View style={styles.buttons}>{children}</View>
    </BottomScreenModal>
  );
}

export function ChatCautionModal(props: Pick<AdviceSheetProps, "title" | "children">) {
  const brandName = useBrandName();
  const advice = [
    { text: _("Communicate safely on {brandName} chat without sharing your phone number.", { brandName }) },
    { text: _("Never make payments or send products in advance.") },
    { text: _("Be aware of fake links. Never enter your credit card details on unknown websites.") },
  ];
  return <AdviceSheet {...props} icon={Icons.SIGNAL_WARNING} advice={advice} />;
}

/** A second press must not close the room as well. */
export function useCloseSheet(): (beforeClosing?: () => void) => void {
  const navigation = useNavigation();
  return (beforeClosing) => {
    if (navigation.isFocused()) {
      beforeClosing?.();
      navigation.goBack();
    }
  };
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: "stretch",
    paddingHorizontal: Dimensions.primarySpacing,
  },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    paddingVertical: Dimensions.primarySpacing,
  },
  text: { flex: 1 },
  buttons: { marginTop: Dimensions.ternarySpacing },
});
