import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { PackageGroupKey } from "src/domain";
import { ForwardLabel } from "src/generic";
import { Text, Touchable } from "src/kit";
import { useNavigateToPackagesExample } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";

interface GroupDescription {
  title: string;
  description: string;
  icon: IconName;
}

const describeGroups = (): Partial<Record<string, GroupDescription>> => ({
  [PackageGroupKey.ELITE]: {
    title: _("Elite Ad"),
    description: _("Place your ad above all other ads in the chosen category"),
    icon: Icons.ELITE_AD_PACKAGE,
  },
  [PackageGroupKey.FEATURED]: {
    title: _("Feature Your Ad"),
    description: _("Reach more buyers and get noticed with “Featured” tag in a top position"),
    icon: Icons.FEATURE_AD_PACKAGE,
  },
  [PackageGroupKey.BOOST_TO_TOP]: {
    title: _("Boost your Ad to top"),
    description: _("Sell faster by boosting your ad back on top like a new ad"),
    icon: Icons.BOOST_TO_TOP,
  },
  [PackageGroupKey.AUTOBOOST]: {
    title: _("Auto boost to top"),
    description: _("Re-post your Ad everyday within the selected duration to increase visibility"),
    icon: Icons.BOOST_TO_TOP,
  },
  [PackageGroupKey.LIMIT]: {
    title: _("Post your Ad"),
    description: _("Have your ad posted for a number of days."),
    icon: Icons.POST_MORE_ADS,
  },
  [PackageGroupKey.LIMIT_AND_AUTOBOOST]: {
    title: _("Post your Ad and Autoboost"),
    description: _("Post more, ad get boosted to the top every few days."),
    icon: Icons.POST_MORE_ADS_BOOST,
  },
  [PackageGroupKey.LIMIT_AND_FEATURED]: {
    title: _("Post your Ad and get Featured"),
    description: _("Post more ads and get featured in searches belonging to the category of your ad."),
    icon: Icons.POST_MORE_ADS_FEATURED,
  },
});

/** The mark behind a purchase of the group. */
export const computeIconFromSectionType = (sectionType: string): IconName | undefined =>
  sectionType === PackageGroupKey.LIMIT_AND_AUTOBOOST
    ? Icons.BOOST_TO_TOP
    : describeGroups()[sectionType]?.icon;

function SeeExample() {
  const seeExample = useNavigateToPackagesExample();
  return (
    <Touchable hitSlop={Dimensions.secondarySpacing} onPress={() => seeExample()} style={styles.link}>
      <ForwardLabel text={_("See example")} />
    </Touchable>
  );
}

export function PackageSectionHeader({ groupKey }: { groupKey: string }) {
  const group = describeGroups()[groupKey];
  return group ? (
    <View style={styles.header}>
      <SquareIcon name={group.icon} size={3 * Dimensions.iconPrimary} />
      <View style={textStyles.filling}>
        <Text category="s1" role="heading">
          {group.title}
        </Text>
        <Text category="p2">{group.description}</Text>
        {groupKey === PackageGroupKey.FEATURED && <SeeExample />}
      </View>
    </View>
  ) : null;
}

export function ApplyPackageSectionHeader({ groupKey }: { groupKey: string }) {
  const title =
    groupKey === PackageGroupKey.AUTOBOOST
      ? _("Auto boost your Ad to top")
      : describeGroups()[groupKey]?.title;
  return title ? (
    <Text category="s1" role="heading">
      {title}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  link: { alignSelf: "flex-start", marginTop: Dimensions.elementSpacing },
});
