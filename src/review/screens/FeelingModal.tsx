import { StyleSheet } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, addTestID } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Icon, type Theme, Touchable, useTheme, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { ButtonsGroup } from "../components/ButtonsGroup";
import { ModalTitle } from "../components/ModalTitle";
import { ReviewForm } from "../components/ReviewForm";
import { ReviewModal } from "../components/ReviewModal";
import { useIsNegativeReview, useTrackedCloseModal } from "../hooks";

function CloseModalButton({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  const styles = useThemedStyles(createStyles);
  return (
    <Touchable
      {...addTestID("closeFeedbackModalButton")}
      accessibilityLabel={_("Close")}
      hitSlop={Dimensions.elementSpacing}
      style={styles.close}
      onPress={onPress}
    >
      <Icon
        name={Icons.ARROW_DOWN}
        width={Dimensions.iconPrimary}
        height={Dimensions.iconPrimary}
        style={{ tintColor: theme["color-basic-default"] }}
      />
    </Touchable>
  );
}

/** Asks how satisfied the user is with the app, and what could be better. */
export default function FeelingModal() {
  const brandName = useBrandName();
  const isNegative = useIsNegativeReview();
  const close = useTrackedCloseModal();
  useBackButtonHandler(close);
  return (
    <ReviewModal dismissible={false} closeButton={<CloseModalButton onPress={close} />}>
      <ModalTitle
        testID="feedbackModalTitle"
        text={
          isNegative
            ? _("Tell us about your experience. What could be improved?")
            : _("How satisfied are you with the {brandName} app today?", { brandName })
        }
      />
      <ButtonsGroup />
      {isNegative && <ReviewForm />}
    </ReviewModal>
  );
}

const CLOSE_SIZE = 40;

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    // Half of it stands above the sheet.
    close: {
      position: "absolute",
      top: -CLOSE_SIZE / 2,
      end: Dimensions.primarySpacing,
      width: CLOSE_SIZE,
      height: CLOSE_SIZE,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: CLOSE_SIZE / 2,
      borderWidth: 1,
      borderColor: theme["border-basic-color-3"],
      backgroundColor: theme["background-basic-color-1"],
      boxShadow: "0 1px 4px rgba(0, 0, 0, 0.24)",
    },
  });
