import { StyleSheet, View } from "react-native";
import { useFresh } from "src/api/fresh";
import { useDeliveryConfig } from "src/api/settings";
import { _, Resource, useI18n, useSelector } from "src/core";
import { DeliveryInfoUtils, DeliveryProvider, DeliveryServiceType } from "src/domain";
import { ErrorCaption, useFormField } from "src/generic";
import { Radio, RadioGroup, Text } from "src/kit";
import { useUpdateDraftAdDeliveryInformation } from "src/posting";
import { Dimensions } from "src/theme";
import { selectIsUserVerified } from "src/verification/selectors";
import type { DeliveryFormProps } from "./types";

function useProviderChoices() {
  const i18n = useI18n();
  const { provider, subtitle } = useDeliveryConfig();
  const isVerified = useSelector(selectIsUserVerified);
  useFresh(Resource.USER_VERIFICATION);
  return [
    {
      value: DeliveryServiceType.SERVICE_DELIVERY,
      label: DeliveryInfoUtils.getProviderName(provider, i18n),
      hint: subtitle,
      disabled: false,
    },
    {
      value: DeliveryServiceType.SELF_DELIVERY,
      label: DeliveryInfoUtils.getProviderName(DeliveryProvider.SELF_DELIVERY, i18n),
      hint: isVerified
        ? _("You will have to contract a delivery service provider to send the order to the buyers.")
        : _("Available only for Verified Users."),
      disabled: !isVerified,
    },
  ];
}

const describeChoice = () => _("You must select a delivery provider");
const providerRules = () => ({ required: describeChoice() });

/** Who brings the parcel: the edition's delivery service, or the seller. */
export function DeliveryProvidersField({ form }: DeliveryFormProps) {
  const { value, onChange, errorCaption } = useFormField(form, "deliveryType", providerRules);
  const update = useUpdateDraftAdDeliveryInformation();
  const choices = useProviderChoices();
  const choose = (index: number) => {
    const chosen = choices[index]?.value ?? null;
    update("deliveryType", chosen);
    onChange(chosen);
  };
  return (
    <>
      <RadioGroup
        accessibilityLabel={_("Delivery")}
        selectedIndex={choices.findIndex((choice) => choice.value === value)}
        onChange={choose}
        style={styles.group}
      >
        {choices.map(({ label, hint, disabled }) => (
          <Radio key={label} disabled={disabled} status={errorCaption ? "danger" : undefined}>
            {() => (
              <View style={styles.texts}>
                <Text category="s1" appearance={disabled ? "hint" : "default"}>
                  {label}
                </Text>
                <Text category="p2" appearance="hint">
                  {hint}
                </Text>
              </View>
            )}
          </Radio>
        ))}
      </RadioGroup>
      {!value && !errorCaption && (
        <Text category="c1" appearance="hint">
          {describeChoice()}
        </Text>
      )}
      <ErrorCaption text={errorCaption} />
    </>
  );
}

const styles = StyleSheet.create({
  group: { gap: Dimensions.primarySpacing },
  texts: { flex: 1, marginStart: Dimensions.secondarySpacing },
});
