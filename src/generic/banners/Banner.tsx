import { cloneElement, Fragment, type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID } from "src/core";
import { Divider, elementsIn, Icon, Text, type TextProps, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { TouchableIcon } from "../menus";

export type BannerStatus = "info" | "info-primary" | "warning" | "danger" | "success";

export interface BannerProps {
  title: string;
  titleProps?: TextProps;
  /** Each text stands on a line of its own. */
  description?: string | readonly string[];
  icon?: IconName;
  /** Stands under the description. */
  cta?: ReactNode;
  status: BannerStatus;
  closable?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const useBackground = (status: BannerStatus) => ({
  backgroundColor: useTheme()[`color-${status}-ad-details-banner`],
});

/** A notice in the colour of its status. */
export function Banner({
  title,
  titleProps,
  description = [],
  icon,
  cta,
  status,
  closable = false,
  testID = "banner",
  style,
}: BannerProps) {
  const background = useBackground(status);
  const [isClosed, setClosed] = useState(false);
  if (isClosed) {
    return null;
  }
  const lines = typeof description === "string" ? [description] : description;
  return (
    <View {...addTestID(testID)} style={[styles.banner, background, !cta && styles.withoutAction, style]}>
      <View style={styles.texts}>
        <Text
          category="s1"
          style={cta && lines.length === 0 ? styles.aboveAction : undefined}
          {...titleProps}
        >
          {title}
        </Text>
        {lines.map((line, index) => (
          <Text
            key={index}
            category="p2"
            style={cta && index === lines.length - 1 ? styles.aboveAction : undefined}
          >
            {line}
          </Text>
        ))}
        {cta}
      </View>
      {icon && <Icon name={icon} width={ICON_SIZE} height={ICON_SIZE} />}
      {closable && (
        <TouchableIcon
          name={Icons.CLOSE}
          accessibilityLabel={_("Close")}
          width={Dimensions.iconSecondary}
          height={Dimensions.iconSecondary}
          style={styles.close}
          onPress={() => setClosed(true)}
        />
      )}
    </View>
  );
}

interface BannersGroupProps {
  status: BannerStatus;
  /** `Banner` elements; they take the group's status. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Several banners as one card. */
export function BannersGroup({ status, children, style }: BannersGroupProps) {
  const theme = useTheme();
  const background = useBackground(status);
  return (
    <View style={[styles.group, background, style]}>
      {elementsIn<BannerProps>(children).map((banner, index) => (
        <Fragment key={banner.key}>
          {index > 0 && (
            <Divider appearance="tiny" style={[styles.divider, { backgroundColor: theme.grey_03 }]} />
          )}
          {cloneElement(banner, { status, style: styles.inGroup })}
        </Fragment>
      ))}
    </View>
  );
}

const ICON_SIZE = 3 * Dimensions.iconPrimary;

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.secondarySpacing,
    marginTop: Dimensions.primarySpacing,
    marginHorizontal: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  withoutAction: { paddingVertical: Dimensions.contentSpacing },
  texts: { flex: 1, alignItems: "flex-start" },
  aboveAction: { marginBottom: Dimensions.ternarySpacing },
  close: { position: "absolute", top: Dimensions.secondarySpacing, end: Dimensions.secondarySpacing },
  group: { alignItems: "stretch", borderRadius: Dimensions.primaryBorderRadius },
  divider: { marginHorizontal: Dimensions.primarySpacing },
  inGroup: { marginTop: 0, marginHorizontal: 0 },
});
