import { StyleSheet, View } from "react-native";
import { useIsKnown } from "src/api";
import { useFresh } from "src/api/fresh";
import { useBrandName, useUserVerificationHelpLink, useVerificationExpireType } from "src/api/settings";
import { _, Resource, useSelector } from "src/core";
import { ExpireDateStrategy, type UserVerification, VerifiedUserStatus } from "src/domain";
import { useOpenLink } from "src/generic";
import { Button, Icon, Text, useTheme } from "src/kit";
import { useNavigateToVerificationFlowModal } from "src/navigation";
import { commonStyles, Dimensions, Icons } from "src/theme";
import { EventName, PageType } from "src/tracking";
import { useTrackPress, useUserVerification } from "../hooks";
import { selectCanBeVerified } from "../selectors";
import { Banner } from "./Banner";
import { computeTime, formatExpiry, isAlmostExpiredVerification } from "./dates";

interface Props {
  verification: UserVerification;
}

function useInvitation(trackedValue: string): () => void {
  const openInvitation = useNavigateToVerificationFlowModal();
  const track = useTrackPress(PageType.MY_PROFILE);
  return () => {
    openInvitation();
    track(EventName.START_VERIFICATION, trackedValue);
  };
}

const ReapplyButton = ({ from, appearance }: { from: string; appearance: "ghost" | "outline" }) => (
  <Button appearance={appearance} onPress={useInvitation(from)} style={styles.small}>
    {_("Reapply for verification")}
  </Button>
);

const ApprovedVerificationBanner = () => (
  <Banner status="info" style={styles.row}>
    <Text category="s1" style={styles.words}>
      {_("You are a verified user.")}
    </Text>
    <Icon name={Icons.VERIFIED_BADGE} width={24} height={24} />
  </Banner>
);

const PendingVerificationBanner = ({ verification }: Props) => (
  <Banner status="info" style={styles.row}>
    <View style={styles.words}>
      <Text category="s1">{_("Verification request is under review")}</Text>
      <Text category="p2">
        {_("Application submitted {timeSincePosted}", {
          timeSincePosted: computeTime(verification.submittedAt),
        })}
      </Text>
    </View>
    <Icon name={Icons.BADGE_PENDING_INFO} width={40} height={40} />
  </Banner>
);

const RejectedVerificationBanner = ({ verification: { rejectionReason } }: Props) => (
  <Banner status="error" style={styles.row}>
    <View style={styles.words}>
      <Text category="s1">{_("Verification denied")}</Text>
      {rejectionReason ? <Text category="p2">{rejectionReason}</Text> : null}
      <ReapplyButton appearance="outline" from="verification-not-verified" />
    </View>
    <Icon name={Icons.SOFT_REJECT_BANNER} width={72} height={72} />
  </Banner>
);

const ExpiredVerificationBanner = ({ verification }: Props) => (
  <Banner status="error">
    <Text>{_("Your verification expired on {expireTime}.", { expireTime: formatExpiry(verification) })}</Text>
    <View style={[styles.actions, commonStyles.textAtMargin]}>
      <Button appearance="ghost" onPress={useOpenLink(useUserVerificationHelpLink() ?? "")}>
        {_("Learn more")}
      </Button>
      <ReapplyButton appearance="ghost" from="verification-expired" />
    </View>
  </Banner>
);

function useVerificationMessage(verification: UserVerification): string {
  const [formattedDate, brandName] = [formatExpiry(verification), useBrandName()];
  return useVerificationExpireType() === ExpireDateStrategy.ID
    ? _(
        "Your ID is set to expire on {formattedDate}. If you have obtained a new ID, reapply for vendoro verification.",
        { formattedDate },
      )
    : _(
        "Your {brandName} Verification is set to expire on {formattedDate}. Reapply for verification anytime before that date to keep your profile updated.",
        { brandName, formattedDate },
      );
}

const VerificationExpireWarningBanner = ({ verification }: Props) => (
  <Banner status="warning">
    <Text>{useVerificationMessage(verification)}</Text>
    <View style={[styles.actions, commonStyles.textAtMargin]}>
      <ReapplyButton appearance="ghost" from="verification-almost-expired" />
    </View>
  </Banner>
);

const renderBadge = () => (
  <Icon
    name={Icons.VERIFIED_BADGE}
    width={Dimensions.iconSecondary}
    height={Dimensions.iconSecondary}
    style={styles.badge}
  />
);

const NotVerifiedBanner = () => (
  <Banner status="primary">
    <Text category="s1" style={styles.centred}>
      {_("Get verified now, while it's free!")}
    </Text>
    <Text category="p2" style={styles.centred}>
      {_("This service will be free for a limited period of time.")}
    </Text>
    <Button
      appearance="outline"
      accessoryLeft={renderBadge}
      onPress={useInvitation("verification-not-verified")}
      style={{ borderColor: useTheme().blue_04 }}
    >
      {_("Become a verified user")}
    </Button>
  </Banner>
);

/** Tells people where their own verification stands. */
export function VerificationBanner() {
  useFresh(Resource.USER_VERIFICATION);
  const verification = useUserVerification();
  const isKnown = useIsKnown(Resource.USER_VERIFICATION);
  if (!useSelector(selectCanBeVerified) || !isKnown) {
    return null;
  }
  switch (verification?.status) {
    case VerifiedUserStatus.APPROVED:
      return isAlmostExpiredVerification(verification) ? (
        <VerificationExpireWarningBanner verification={verification} />
      ) : (
        <ApprovedVerificationBanner />
      );
    case VerifiedUserStatus.PENDING:
      return <PendingVerificationBanner verification={verification} />;
    case VerifiedUserStatus.REJECTED:
      return <RejectedVerificationBanner verification={verification} />;
    case VerifiedUserStatus.EXPIRED:
      return <ExpiredVerificationBanner verification={verification} />;
    default:
      return <NotVerifiedBanner />;
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  words: { flex: 1, gap: Dimensions.elementSpacing },
  centred: { textAlign: "center" },
  actions: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end" },
  small: { alignSelf: "flex-start", marginTop: Dimensions.elementSpacing },
  badge: { marginEnd: Dimensions.ternarySpacing },
});
