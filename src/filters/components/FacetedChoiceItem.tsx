import { memo, type ReactNode } from "react";
import { _, addTestID, formatNumber, useSelector } from "src/core";
import type { Choice } from "src/generic";
import { Icon, ListItem, Text } from "src/kit";
import { EXTRA_FIELDS_PREFIX, type SearchRootState } from "src/search/engine";
import { Dimensions, Icons } from "src/theme";
import { selectFacetsGrouppedByChoiceValue } from "../facets";
import { BrandLogo } from "./BrandLogo";

interface FacetedChoiceItemProps {
  choice: Choice;
  onPress: (choice: Choice) => void;
  /** The attribute of the choice's field. */
  facetsKey: string;
  showFacetsCount: boolean;
}

const isAll = ({ key }: Choice) => key === "any";

/** The row for all choices counts the ads of all of them. */
const useAdsCount = (choice: Choice, facetsKey: string): number =>
  useSelector((state: SearchRootState) => {
    const counts = selectFacetsGrouppedByChoiceValue(state, EXTRA_FIELDS_PREFIX + facetsKey);
    return isAll(choice)
      ? Object.values(counts).reduce<number>((sum, count = 0) => sum + count, 0)
      : (counts[String(choice.value)] ?? 0);
  });

function AdsCount({ choice, facetsKey }: Pick<FacetedChoiceItemProps, "choice" | "facetsKey">) {
  return (
    <Text category="p2" appearance="hint">
      {formatNumber(useAdsCount(choice, facetsKey))}
    </Text>
  );
}

interface RowProps extends FacetedChoiceItemProps {
  title: () => ReactNode;
}

const Row = ({ title, choice, onPress, facetsKey, showFacetsCount }: RowProps) => (
  <ListItem
    {...addTestID(isAll(choice) ? "seeAllOptionRow" : `facetedChoice-${choice.value}`)}
    onPress={() => onPress(choice)}
    title={title}
    accessoryLeft={isAll(choice) ? undefined : () => <BrandLogo make={choice} style={logoGap} />}
    accessoryRight={() => (
      <>
        {showFacetsCount && <AdsCount choice={choice} facetsKey={facetsKey} />}
        <Icon name={Icons.ARROW_RIGHT} style={arrowSize} />
      </>
    )}
  />
);

/** A choice with its logo and the number of its ads, or the row that stands for all choices. */
export const FacetedChoiceItem = memo(function FacetedChoiceItem(props: FacetedChoiceItemProps) {
  const title = isAll(props.choice)
    ? () => (
        <Text category="s1" status="info-primary" {...addTestID("seeAllAds")}>
          {_("See all ads")}
        </Text>
      )
    : () => (
        <Text category="p1" numberOfLines={1}>
          {props.choice.label}
        </Text>
      );
  return <Row {...props} title={title} />;
});

const logoGap = { marginEnd: Dimensions.secondarySpacing };
const arrowSize = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };
