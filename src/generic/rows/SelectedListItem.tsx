import { memo } from "react";
import { View } from "react-native";
import { addTestID } from "src/core";
import { ChoiceType } from "src/domain";
import { type AccessoryProps, Icon, ListItem, Text, useTheme } from "src/kit";
import { Dimensions, Icons, isIcon } from "src/theme";
import type { Choice } from "./types";

interface SelectedListItemProps {
  item: Choice;
  selected: boolean;
  shouldRenderIcons?: boolean;
  onPress: (item: Choice) => void;
}

const iconSize = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

const Checkmark = (props: AccessoryProps) => <Icon {...props} name={Icons.CHECKMARK_OUTLINE} />;

function ChoiceIcon({ slug, style }: AccessoryProps & { slug: string }) {
  const theme = useTheme();
  return isIcon(slug) ? (
    <Icon name={slug} style={[style, iconSize, { tintColor: theme["color-basic-default"] }]} />
  ) : (
    <View style={style} />
  );
}

/** One entry of a list of choices, or the heading of a group of them. */
export const SelectedListItem = memo(function SelectedListItem({
  item,
  selected,
  shouldRenderIcons = false,
  onPress,
}: SelectedListItemProps) {
  const { label, slug, value } = item;
  const isHeader = item.choiceType === ChoiceType.CHOICE_HEADER;
  const behaviour = isHeader
    ? // A list box may hold options only.
      ({ role: "none" } as const)
    : ({ role: "option", "aria-selected": selected, onPress: () => onPress(item) } as const);
  return (
    <ListItem
      {...behaviour}
      {...addTestID(`selectionItem-${value ?? "all"}`)}
      title={() => (
        <Text category={isHeader ? "s1" : "p1"} numberOfLines={2}>
          {label}
        </Text>
      )}
      accessoryLeft={shouldRenderIcons && slug ? (props) => <ChoiceIcon {...props} slug={slug} /> : undefined}
      accessoryRight={selected && !isHeader ? Checkmark : undefined}
    />
  );
});
