import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, useI18n } from "src/core";
import { AdExtraFieldsKeys, AdUtils, CategoryUtils, type ReadableAd } from "src/domain";
import { Icon, Text, type TextCategory, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { BLANK_TEXT } from "../../constants";
import { displayValueOf } from "../../hooks";
import type { Styled } from "../types";
import { keepLine } from "./lines";
import { displayNumberOf, getSubtitleText, hasField } from "./subtitleText";

const { YEAR, MILEAGE, PETROL } = AdExtraFieldsKeys;
const { iconTernary, ternarySpacing, secondarySpacing } = Dimensions;

interface IconWithTextProps extends Styled {
  iconName: IconName;
  /** Without one, the icon is left out too. */
  text: string | undefined;
  textCategory?: TextCategory;
  testID?: string;
}

export function IconWithText({ iconName, text, style, textCategory = "c1", testID }: IconWithTextProps) {
  const theme = useTheme();
  return text ? (
    <View style={[styles.fact, style]}>
      <Icon name={iconName} width={iconTernary} height={iconTernary} fill={theme["text-hint-color"]} />
      <Text category={textCategory} appearance="hint" numberOfLines={1} style={styles.text} testID={testID}>
        {text}
      </Text>
    </View>
  ) : null;
}

interface SubtitleProps extends Styled {
  ad: ReadableAd;
  textCategory?: TextCategory;
}

export function PropertySubtitle({ ad, style, textCategory }: SubtitleProps) {
  const i18n = useI18n();
  const bedrooms = AdUtils.getBedroomsCount(ad, i18n);
  const bathrooms = String(AdUtils.getBathroomsCount(ad) ?? "");
  const area = AdUtils.getArea(ad);
  const areaText = area ? `${area} ${AdUtils.getAreaUnit(ad, i18n)}` : undefined;
  return (
    <View style={[styles.facts, style]}>
      <IconWithText iconName={Icons.BEDROOM} text={bedrooms} textCategory={textCategory} testID="bedrooms" />
      <IconWithText
        iconName={Icons.BATHROOM}
        text={bathrooms}
        textCategory={textCategory}
        testID="bathrooms"
      />
      <IconWithText iconName={Icons.AREA} text={areaText} textCategory={textCategory} testID="area" />
    </View>
  );
}

export function VehiclesSubtitle({ ad, style }: Omit<SubtitleProps, "textCategory">) {
  const mileage = AdUtils.hasNewAdConditionSubtitle(ad) ? _("New") : displayNumberOf(ad, MILEAGE);
  return (
    <View style={[styles.facts, style]}>
      <IconWithText
        iconName={Icons.CALENDAR}
        text={displayValueOf(ad, YEAR)}
        textCategory="s2"
        testID="year"
      />
      {hasField(ad, MILEAGE) && (
        <IconWithText iconName={Icons.MILLAGE_1} text={mileage} textCategory="s2" testID="mileage" />
      )}
      <IconWithText
        iconName={Icons.FUEL_TYPE}
        text={displayValueOf(ad, PETROL)}
        textCategory="s2"
        testID="fuel"
      />
    </View>
  );
}

export const Subtitle = memo(function Subtitle({
  ad,
  placeholder = BLANK_TEXT,
  style,
  textCategory = "c1",
}: SubtitleProps & { placeholder?: string }) {
  if (AdUtils.hasPropertySubtitle(ad)) {
    return <PropertySubtitle ad={ad} style={style} textCategory={textCategory} />;
  }
  const text = getSubtitleText(ad);
  if (text && CategoryUtils.isOfCarsType(AdUtils.getLeafCategory(ad))) {
    return <IconWithText iconName={Icons.MILLAGE} text={text} style={style} textCategory={textCategory} />;
  }
  const shown = text ?? placeholder;
  return shown ? (
    <View style={style}>
      <Text category={textCategory} appearance="hint" numberOfLines={1} {...addTestID("subtitle")}>
        {keepLine(shown)}
      </Text>
    </View>
  ) : null;
});

const styles = StyleSheet.create({
  facts: { flexDirection: "row", overflow: "hidden" },
  fact: { flexDirection: "row", alignItems: "center", gap: ternarySpacing, marginEnd: secondarySpacing },
  text: { flexShrink: 1 },
});
