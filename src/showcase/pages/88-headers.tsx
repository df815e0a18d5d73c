import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import * as account from "src/account/components/titledHeaders";
import * as chat from "src/chat/components/titledHeaders";
import * as delivery from "src/delivery/components/titledHeaders";
import { Button } from "src/kit";
import * as listing from "src/listing/header/SortHeader";
import * as login from "src/login/components/titledHeaders";
import * as myads from "src/myads/components/titledHeaders";
import * as packages from "src/packages/components/titledHeaders";
import { WalletInformationHeader, WalletLandingHeader } from "src/packages/components/walletHeaders";
import * as posting from "src/posting/components/titledHeaders";
import * as search from "src/search/components/titledHeaders";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const { DeliveryOrdersListHeader, SellingOrdersHeader, ...titled } = {
  ...chat,
  ...myads,
  ...account,
  ...login,
  ...packages,
  ...delivery,
  ...listing,
  ...posting,
  ...search,
};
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
