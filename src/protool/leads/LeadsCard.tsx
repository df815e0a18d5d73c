import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, computeImageURL, formatShortDate, formatTimestamp, joinWithCommas } from "src/core";
import { LeadType } from "src/domain";
import { Image, renderButtonIcon, Tag, TouchableIcon } from "src/generic";
import { Button, Icon, Layout, Text, useTheme } from "src/kit";
import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { ModalRoutes, useOpener } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { useCardFrame } from "../components/cardFrame";
import { contactLead, navigateToProtoolAdFromLead } from "./actions";
import { LeadBadge } from "./LeadBadge";
import type { ProToolLead } from "./types";

interface LeadProps {
  lead: ProToolLead;
}

const formatMoment = (time: number): string =>
  Number.isNaN(time) ? "" : joinWithCommas([formatShortDate(time), formatTimestamp(time, "HH:mm")]);

/** Keeps the plus in front of the digits in Arabic too. */
export const formatNumberOf = ({ phoneNumber }: ProToolLead) => phoneNumber && `\u2066${phoneNumber}\u2069`;

function Buyer({ lead }: LeadProps) {
  const theme = useTheme();
  const number = formatNumberOf(lead);
  return (
    <View style={styles.buyer}>
      <View style={styles.row}>
        <Text category="s1" numberOfLines={1} style={styles.fill}>
          {lead.name || number}
        </Text>
        {lead.isNewLead && (
          <Tag value={_("New")} textColor={theme.blue_07} backgroundColor={theme.blue_02} textCategory="c1" />
        )}
      </View>
      {lead.name && number ? <Text numberOfLines={1}>{number}</Text> : null}
      <View style={[styles.row, styles.kind]}>
        <LeadBadge leadType={lead.type} />
        {lead.type !== LeadType.EMAIL && (
          <View style={[styles.separator, { backgroundColor: theme.grey_03 }]} />
        )}
        <Text category="p2">{formatMoment(lead.datetime)}</Text>
      </View>
    </View>
  );
}

function LeadAd({ lead: { ad, agent } }: LeadProps) {
  const theme = useTheme();
  const dispatch = useDispatch();
  return (
    <Layout level="3" style={styles.ad}>
      <Image source={computeImageURL(ad.coverPhoto)} resizeMode="cover" style={styles.photo} />
      <View style={styles.fill}>
        <Text category="s2" numberOfLines={2}>
          {ad.title}
        </Text>
        {ad.price && (
          <Text category="p2" numberOfLines={1}>
            {ad.price}
          </Text>
        )}
        <View style={styles.agent}>
          <Icon name={Icons.PERSON_OUTLINE} width={iconTernary} height={iconTernary} fill={theme.grey_04} />
          <Text category="p2" appearance="hint" numberOfLines={1} style={styles.fill}>
            {agent.name || _("No agent assigned")}
          </Text>
        </View>
      </View>
      <TouchableIcon
        testID="openLeadAd"
        accessibilityLabel={_("View full ad")}
        name={Icons.EXTERNAL_LINK}
        width={iconPrimary}
        height={iconPrimary}
        fill={theme["color-primary-default"]}
        onPress={() => dispatch(navigateToProtoolAdFromLead(ad.externalID))}
      />
    </Layout>
  );
}

const ANSWERS: Partial<Record<LeadType, { label: () => string; icon: IconName; testID: string }>> = {
  chat: { label: () => _("Chat"), icon: Icons.MESSAGE_CIRCLE_OUTLINE, testID: "leadChatCTA" },
  phone: { label: () => _("Call"), icon: Icons.PHONE_OUTLINE, testID: "leadPhoneCTA" },
  sms: { label: () => _("SMS"), icon: Icons.EMAIL_OUTLINE, testID: "leadSMSCTA" },
  whatsapp: { label: () => _("Whatsapp"), icon: Icons.WHATSAPP_OUTLINE, testID: "leadWhatsAppCTA" },
};

function LeadCTA({ lead }: LeadProps) {
  const dispatch = useDispatch();
  const play = useOpener(ModalRoutes.PROTOOL_LEAD_DETAILS, () => ({ lead, autoplayRecording: true }));
  const answer = ANSWERS[lead.type];
  return answer ? (
    <View style={styles.buttons}>
      {lead.type === LeadType.PHONE && lead.recordingURL && (
        <Button
          {...addTestID("playRecording")}
          size="medium"
          appearance="outline"
          accessoryLeft={renderButtonIcon(Icons.PLAY_OUTLINE)}
          onPress={play}
          style={styles.button}
        >
          {_("Play recording")}
        </Button>
      )}
      <Button
        {...addTestID(answer.testID)}
        size="medium"
        appearance="soft"
        status={lead.type === LeadType.WHATSAPP ? "success" : undefined}
        disabled={lead.type !== LeadType.CHAT && !lead.phoneNumber}
        accessoryLeft={renderButtonIcon(answer.icon)}
        onPress={() => dispatch(contactLead(lead))}
        style={styles.button}
      >
        {answer.label()}
      </Button>
    </View>
  ) : null;
}

export const LeadsCard = memo(function LeadsCard({ lead }: LeadProps) {
  return (
    <View {...addTestID("leadCard")} style={[useCardFrame(), styles.card]}>
      <Buyer lead={lead} />
      <LeadAd lead={lead} />
      <LeadCTA lead={lead} />
    </View>
  );
});

const BARS: Bar[] = [
  [16, 16, 143, 20],
  [16, 40, 109, 18],
  [16, 62, 222, 26],
  [0, 96, "100%", 104],
];

export const CardPlaceholder = () => (
  <PlaceholderShapes testID="leadsCardPlaceholder" bars={BARS} style={[styles.card, styles.placeholder]} />
);

const { primarySpacing, secondarySpacing, ternarySpacing, elementSpacing, iconPrimary, iconTernary } =
  Dimensions;
const styles = StyleSheet.create({
  card: { marginBottom: primarySpacing },
  placeholder: { height: 200 },
  buyer: { padding: secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  kind: { flexWrap: "wrap", marginTop: ternarySpacing },
  separator: { width: 1, height: iconTernary },
  fill: { flex: 1 },
  ad: { flexDirection: "row", alignItems: "center", gap: secondarySpacing, padding: secondarySpacing },
  photo: { width: 80, height: 80, borderRadius: 7 },
  agent: { flexDirection: "row", alignItems: "center", gap: elementSpacing },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: ternarySpacing, padding: secondarySpacing },
  button: { flexGrow: 1, minWidth: "45%" },
});
