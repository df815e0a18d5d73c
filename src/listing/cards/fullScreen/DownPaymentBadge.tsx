import { AdExtraFieldsKeys, type ReadableAd } from "src/domain";
import { Badge } from "src/generic";
import { Text, useTheme } from "src/kit";
import type { Styled } from "../types";
import { getDownPaymentText } from "./downPaymentText";

export function DownPaymentBadge({
  ad,
  style,
  shortText = true,
}: Styled & { ad: ReadableAd; shortText?: boolean }) {
  const theme = useTheme();
  const amount = ad.extraFields?.[AdExtraFieldsKeys.DOWN_PAYMENT];
  if (amount === undefined || amount === null) {
    return null;
  }
  return (
    <Badge backgroundColor={theme["color-pill-background-inactive"]} style={style}>
      <Text category="s2" numberOfLines={1} style={{ color: theme.white, maxWidth: "100%" }}>
        {getDownPaymentText(Number(amount), shortText)}
      </Text>
    </Badge>
  );
}
