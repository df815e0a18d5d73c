import type { StyleProp, ViewStyle } from "react-native";
import { addTestID } from "src/core";
import type { Ad } from "src/domain";
import { type AccessoryProps, Button, Icon } from "src/kit";
import { Icons } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { useBuyWithDeliveryCTA } from "./hooks";

const ON_CARD = { page_type: PageType.SEARCH, page_section: PageSection.AD_BODY };

const DeliveryIcon = ({ style }: AccessoryProps) => <Icon name={Icons.REQUEST_DELIVERY} style={style} />;

/** The button on the card of an ad that is sold with delivery. */
export function BuyWithDeliveryCTA({ ad, style }: { ad: Ad; style?: StyleProp<ViewStyle> }) {
  const { text, onPress } = useBuyWithDeliveryCTA(ad, ON_CARD);
  return (
    <Button
      status="primary"
      size="medium"
      accessoryLeft={DeliveryIcon}
      onPress={onPress}
      style={style}
      {...addTestID("buyWithDeliveryCTA")}
    >
      {text}
    </Button>
  );
}
