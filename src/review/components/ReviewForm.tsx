import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { TextFormFieldInput, useDefaultForm, useFormField } from "src/generic";
import { Button } from "src/kit";
import { submitReview } from "../actions";
import { useCurrentOptionValue } from "../hooks";

interface ReviewValues {
  reviewText: string;
}

const MIN_LENGTH = 10;

const reviewTextRules = () => ({
  required: _("Field should not be empty"),
  minLength: { value: MIN_LENGTH, message: _("Review is too short") },
  validate: (text: unknown) => String(text).trim() !== "" || _("Review should not contain only whitespace"),
});

/** Asks for the reasons of a bad answer. */
export function ReviewForm() {
  const dispatch = useDispatch();
  const selectedValue = useCurrentOptionValue();
  const { form, disabled } = useDefaultForm<ReviewValues>({ reviewText: "" });
  const reviewText = useFormField(form, "reviewText", reviewTextRules);
  const send = form.handleSubmit((values) => {
    if (selectedValue) {
      dispatch(submitReview(values.reviewText, selectedValue));
    }
  });
  return (
    <>
      <TextFormFieldInput
        {...reviewText}
        testID="reviewTextInput"
        accessibilityLabel={_("Your review")}
        autoFocus
        autoCorrect
        spellCheck
        multiline
        numberOfLines={4}
        textStyle={styles.text}
      />
      <Button
        {...addTestID("sendReviewButton")}
        appearance="outline"
        disabled={disabled}
        style={styles.send}
        onPress={() => void send()}
      >
        {_("Send answer")}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  text: { height: 80 },
  send: { alignSelf: "flex-end" },
});
