import { StyleSheet, View } from "react-native";
import { useDeliveryConfig } from "src/api/settings";
import { _, joinWithCommas, leftToRight, useSelector } from "src/core";
import type { Ad, AddressInformation } from "src/domain";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { useAdPrice } from "src/listing/hooks";
import { useNavigateToDeliveryPricing } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { namePlaces, selectAddressByID } from "../../addresses";
import type { PersonalDetails } from "../../types";
import { RowEntry } from "../RowEntry";
import { AdReview } from "./AdReview";
import { FormSection } from "./FormSection";

function DeliveryPriceInvoice({ productPrice }: { productPrice: string }) {
  const { summarySentence, deliveryPricingURL } = useDeliveryConfig();
  const openPricing = useNavigateToDeliveryPricing();
  return (
    <>
      <RowEntry label={_("Product Price:")} labelCategory="s1" value={productPrice} />
      {deliveryPricingURL ? (
        <Touchable role="link" onPress={() => openPricing()}>
          <Text category="p2" status="info">
            {summarySentence}
          </Text>
        </Touchable>
      ) : (
        <Text category="p2">{summarySentence}</Text>
      )}
    </>
  );
}

const DeliveryAddressReview = ({ address }: { address: AddressInformation }) => (
  <>
    <Text category="s1">{address.name}</Text>
    <Text category="p2">
      {_("Address Line 1: {addressLineOne}", { addressLineOne: address.addressLineOne })}
    </Text>
    <Text category="p2" appearance="hint">
      {_("City/Area: {cityArea}", { cityArea: joinWithCommas(namePlaces(address.locationPath).reverse()) })}
    </Text>
  </>
);

const PersonalDetailsReview = ({ name, phone, altPhone }: PersonalDetails) => (
  <>
    <RowEntry label={_("Full name")} value={name} />
    <RowEntry label={_("Phone number")} value={leftToRight(phone)} />
    {altPhone ? <RowEntry label={_("Alternative number")} value={leftToRight(altPhone)} /> : null}
  </>
);

function PaymentMethodReview() {
  const size = Dimensions.iconPrimary;
  return (
    <View style={styles.payment}>
      <Icon name={Icons.WALLET} width={size} height={size} fill={useTheme()["text-basic-color"]} />
      <Text category="s1">{_("Cash on Delivery")}</Text>
    </View>
  );
}

interface DeliveryRequestReviewProps {
  ad: Ad;
  addressID: number;
  personalDetails: PersonalDetails;
  onEdit: () => void;
}

export function DeliveryRequestReview({
  ad,
  addressID,
  personalDetails,
  onEdit,
}: DeliveryRequestReviewProps) {
  const address = useSelector(selectAddressByID(addressID));
  return (
    <>
      <FormSection>
        <AdReview ad={ad} />
        <DeliveryPriceInvoice productPrice={useAdPrice(ad)} />
      </FormSection>
      <FormSection title={_("Delivery Address")} onEdit={onEdit}>
        {address && <DeliveryAddressReview address={address} />}
      </FormSection>
      <FormSection title={_("Personal Details")} onEdit={onEdit}>
        <PersonalDetailsReview {...personalDetails} />
      </FormSection>
      <FormSection title={_("Payment Method")} onEdit={onEdit}>
        <PaymentMethodReview />
      </FormSection>
    </>
  );
}

const styles = StyleSheet.create({
  payment: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
});
