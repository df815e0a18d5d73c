import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { Button } from "src/kit";
import * as headers from "src/screens/headers";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const {
  AddAddressNavigation,
  DeliveryOrdersListHeader,
  SellingOrdersHeader,
  WalletInformationHeader,
  WalletLandingHeader,
  ...titled
} = headers;
const plain = Object.entries(titled) as [string, ComponentType][];

function ScrolledHeaders() {
  const [offset, setOffset] = useState(42);
  const scrollValue = useSharedValue(offset);
  const scroll = () => {
    const next = offset === 42 ? 0 : offset + 21;
    scrollValue.value = next;
    setOffset(next);
  };
  return (
    <View style={styles.list}>
      <WalletLandingHeader scrollValue={scrollValue} />
      <WalletInformationHeader scrollValue={scrollValue} />
      <Button onPress={scroll}>{sample(`Scrolled by ${offset}`, `التمرير ${offset}`)}</Button>
    </View>
  );
}

const Titles = () => (
  <View style={styles.list}>
    {plain.map(([name, Header]) => (
      <Header key={name} />
    ))}
    <SellingOrdersHeader
      adTitle={sample(
        "Toyota Corolla 2019, one owner, all papers",
        "تويوتا كورولا 2019، مالك واحد، جميع الأوراق",
      )}
    />
    <SellingOrdersHeader adTitle="" />
    <DeliveryOrdersListHeader title={sample("Selling Orders", "طلبات البيع")} />
  </View>
);

const titles = { titles: { component: Titles } };
const scrolled = { scrolled: { component: ScrolledHeaders } };

const Headers = () => (
  <>
    <Section title="Titles">
      <Phone screens={titles} height={1900} />
    </Section>
    <Section title="While the page scrolls">
      <Phone screens={scrolled} height={220} />
    </Section>
  </>
);

const styles = StyleSheet.create({ list: { gap: 8 } });

export default { title: "Headers", Content: Headers } satisfies ShowcasePage;
