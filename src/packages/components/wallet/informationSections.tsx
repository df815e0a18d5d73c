import { memo, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useBrandName, useWalletTopUpInfoConfig } from "src/api/settings";
import { _, addTestID } from "src/core";
import { useCollapsibleContainer } from "src/core/screen";
import { WalletInformationSectionKey as SectionKey } from "src/domain";
import { HighlightedText, TinyDivider, useInertProps } from "src/generic";
import { Text, Touchable, useTheme, useTitleMark } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";
import { SectionContent } from "./SectionContent";

interface Row {
  sectionKey: SectionKey;
  text: string;
  icon: IconName;
}

function useInformationSections(): Row[] {
  const brandName = useBrandName();
  const topUp = useWalletTopUpInfoConfig();
  return [
    {
      sectionKey: SectionKey.WALLET_PAYMENT,
      text: _("Payment with {brandName} Wallet", { brandName }),
      icon: Icons.WALLET_OUTLINE,
    },
    ...(topUp
      ? [{ sectionKey: SectionKey.WALLET_TOP_UP, text: topUp.title, icon: Icons.COIN_MONEY_OUTLINE }]
      : []),
    {
      sectionKey: SectionKey.BALANCE_EXPIRATION,
      text: _("Balance expiration date"),
      icon: Icons.TIME_OUTLINE,
    },
    { sectionKey: SectionKey.REFUNDS, text: _("Refunds"), icon: Icons.REFUNDS_OUTLINE },
    {
      sectionKey: SectionKey.UNSUCCESSFUL_TRANSACTION,
      text: _("Unsuccessful transaction"),
      icon: Icons.UNSUCCESSFUL_PAYMENT_OUTLINE,
    },
  ];
}

interface CollapsibleListItemProps extends Row {
  expanded: boolean;
  selectItem: (key: SectionKey) => void;
}

const CollapsibleListItem = memo(function CollapsibleListItem({
  sectionKey,
  text,
  icon,
  expanded,
  selectItem,
}: CollapsibleListItemProps) {
  const theme = useTheme();
  const { collapsibleStyle, arrowStyle, onLayout } = useCollapsibleContainer(expanded);
  const inertWhileCollapsed = useInertProps(!expanded);
  return (
    <View style={expanded && { backgroundColor: theme.grey_01 }}>
      <Touchable
        {...addTestID(sectionKey)}
        aria-expanded={expanded}
        focusInside
        onPress={() => selectItem(sectionKey)}
        style={styles.row}
      >
        <SquareIcon name={icon} color="grey_06" />
        <Text category="s1" style={textStyles.filling}>
          {text}
        </Text>
        <Animated.View style={arrowStyle}>
          <SquareIcon name={Icons.CHEVRON_DOWN} color="grey_06" />
        </Animated.View>
      </Touchable>
      <Animated.View style={[styles.clip, collapsibleStyle]}>
        <View {...inertWhileCollapsed} onLayout={onLayout} style={styles.content}>
          <SectionContent sectionKey={sectionKey} />
        </View>
      </Animated.View>
      {!expanded && <TinyDivider />}
    </View>
  );
});

/** At most one row is open. */
function CollapsibleList({ data }: { data: readonly Row[] }) {
  const [openKey, setOpenKey] = useState<SectionKey | null>(null);
  const toggle = useCallback((key: SectionKey) => setOpenKey((open) => (open === key ? null : key)), []);
  return (
    <View style={styles.list}>
      <TinyDivider />
      {data.map((row) => (
        <CollapsibleListItem
          key={row.sectionKey}
          {...row}
          expanded={row.sectionKey === openKey}
          selectItem={toggle}
        />
      ))}
    </View>
  );
}

export const WalletInformationSection = () => <CollapsibleList data={useInformationSections()} />;

export const WalletInformationSectionDescription = () => (
  <View style={styles.description}>
    <Text ref={useTitleMark()} category="h2" role="heading">
      {_("Learn more")}
    </Text>
    <HighlightedText
      text={_("Everything you need to know about <em>{brandName}</em> Wallet and how it works.", {
        brandName: useBrandName(),
      })}
    />
  </View>
);

const { primarySpacing, secondarySpacing, sectionSpacing } = Dimensions;

const styles = StyleSheet.create({
  description: { gap: secondarySpacing, paddingHorizontal: primarySpacing, paddingBottom: sectionSpacing },
  list: { paddingBottom: 2 * sectionSpacing },
  row: { flexDirection: "row", alignItems: "center", gap: primarySpacing, padding: primarySpacing },
  clip: { overflow: "hidden" },
  content: {
    position: "absolute",
    start: 0,
    end: 0,
    gap: secondarySpacing,
    padding: primarySpacing,
    paddingTop: 0,
  },
});
