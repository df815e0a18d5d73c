/*
 * Asks where an ad was sold when the buyer came from outside, then dispatches the sale with that
 * place. The form starts from the place in the route params, and a valid submit hands the new one
 * back through the callback before the action goes out. The opener thus holds the value between
 * two openings of the modal.
 */
import type { UseFormReturn } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { SoldType } from "src/domain";
import { BottomScreenModal, TextFormFieldInput, useDefaultForm, useFormField } from "src/generic";
import { Button, Text } from "src/kit";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { markAdAsSoldAction } from "../actions";

/**
 * A function and not a constant, so that the messages are translated when the rules are asked for
 * and not when the module loads. Both limits are inclusive: 2 characters are too short, 3 and 256
 * pass, 257 are too long.
 */
const placeRules = () => ({
  minLength: { value: 3, message: _("Place is too short") },
  maxLength: { value: 256, message: _("Place is too long") },
});

interface FormProps {
  form: UseFormReturn<{ soldInfo: string }>;
  onSubmit: () => void;
}

/**
 * The field name must match the key in the form's type and in its default values; the submit
 * handler reads the place from the same key.
 */
const useSellingPlatformField = (form: FormProps["form"]) => useFormField(form, "soldInfo", placeRules);

/**
 * The submit key of the keyboard runs the same handler as the button, so both ways go through
 * validation.
 */
const SellingPlatformField = ({ form, onSubmit }: FormProps) => (
  <TextFormFieldInput
    {...useSellingPlatformField(form)}
    placeholder={_("Selling Platform")}
    accessibilityLabel={_("Selling Platform")}
    onSubmitEditing={onSubmit}
  />
);

/**
 * Draws the sheet from the form and handler it is given and holds no state. It is not dismissible,
 * so Cancel is the way out without a sale.
 */
function OutsideKivoFormModal({ form, onSubmit }: FormProps) {
  const navigation = useNavigation();
  return (
    <BottomScreenModal dismissible={false} contentStyle={styles.sheet}>
      <Text category="s1" role="heading">
        {_("Where did you sell it?")}
      </Text>
      <SellingPlatformField form={form} onSubmit={onSubmit} />
      <View style={styles.buttons}>
        <Button onPress={onSubmit} style={styles.button} testID="markAsSoldModalButton">
          {_("Mark as sold")}
        </Button>
        <Button appearance="ghost" onPress={() => navigation.goBack()} style={styles.button}>
          {_("Cancel")}
        </Button>
      </View>
    </BottomScreenModal>
  );
}

export default function SoldOutsideModal() {
  const dispatch = useDispatch();
  const { ad, place, onPlaceChosen } = useRouteParams(ModalRoutes.SOLD_OUTSIDE);
  // Fills in the place typed before, so that a seller who tries again need not type it once more.
  const { form } = useDefaultForm({ soldInfo: place });
  // The form library calls this only when the rules hold; otherwise neither the callback nor the
  // dispatch runs.
  const submit = form.handleSubmit(({ soldInfo }) => {
    // Comes before the dispatch, so the place is already kept if the sale then fails. Someone who
    // typed "Market" finds it again on reopening.
    onPlaceChosen(soldInfo);
    // No buyer is named, since someone from outside has no ID here; the place is recorded in its
    // stead.
    dispatch(markAdAsSoldAction(ad, null, SoldType.OUTSIDE_KIVO, soldInfo));
  });
  // The submit function returns a promise, which void discards, because the handler's type expects
  // no result.
  return <OutsideKivoFormModal form={form} onSubmit={() => void submit()} />;
}

const { primarySpacing, ternarySpacing } = Dimensions;
const styles = StyleSheet.create({
  sheet: { alignItems: "stretch", padding: primarySpacing, gap: ternarySpacing },
  buttons: { flexDirection: "row", gap: ternarySpacing },
  button: { flex: 1 },
});
