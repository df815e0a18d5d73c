import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { type Ad, CTAKey } from "src/domain";
import { Divider } from "src/kit";
import { useGoToEditAd } from "src/navigation";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { PostAdFlowType } from "src/tracking/constants";
import { shareAd } from "../actions";
import { ON_AD_CARD } from "../constants";
import { keepOffered, MOST_BUTTONS, useAvailableContactAction, useButtonsConfig } from "./availability";
import { ContactButton, CTAButton } from "./CTAButton";

const PLAIN = { size: "medium", appearance: "outline" } as const;

function EditAndShare({ ad }: { ad: Ad }) {
  const dispatch = useDispatch();
  const edit = useGoToEditAd();
  return (
    <>
      {useCanActiveUserEditAd(ad) && (
        <CTAButton
          {...PLAIN}
          testID="editButton"
          icon={Icons.EDIT_OUTLINE}
          text={_("Edit")}
          onPress={() => edit(ad, PostAdFlowType.EDIT)}
        />
      )}
      <CTAButton
        {...PLAIN}
        testID="shareButton"
        icon={Icons.SHARE_OUTLINE}
        text={_("Share")}
        onPress={() => dispatch(shareAd(ad, ON_AD_CARD))}
      />
    </>
  );
}

/** The buttons at the foot of a large card. */
export const CardCTAs = memo(function CardCTAs({ ad }: { ad: Ad }) {
  const buttons = keepOffered(useButtonsConfig(ad), useAvailableContactAction(ad), false).slice(
    0,
    MOST_BUTTONS,
  );
  return (
    <View>
      <Divider appearance="tiny" />
      <View style={styles.row}>
        {buttons.length === 0 && <EditAndShare ad={ad} />}
        {buttons.map(
          ({ key, appearance }) =>
            key !== CTAKey.BUY_WITH_DELIVERY && (
              <ContactButton
                key={key}
                way={key}
                ad={ad}
                pageParams={ON_AD_CARD}
                size="medium"
                appearance={appearance}
              />
            ),
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: Dimensions.ternarySpacing, marginTop: Dimensions.secondarySpacing },
});
