import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { FlatList, Pressable, StyleSheet } from "react-native";
import { Input, Layout, Text } from "src/kit";
import { MainRoutes, MainTabRoutes, ModalRoutes, navigate } from "src/navigation";

const allRoutes: readonly string[] = [MainTabRoutes, ModalRoutes, MainRoutes].flatMap((group) =>
  Object.values(group),
);

function parseParams(text: string): Record<string, unknown> | undefined {
  try {
    return text.trim() ? (JSON.parse(text) as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

/** Stands for a screen that is not built yet and opens any other one. Not translated: it goes when the last screen is built. */
export function PendingScreen() {
  const { name, params } = useRoute();
  const [search, setSearch] = useState("");
  const [paramsText, setParamsText] = useState("");
  const routes = allRoutes.filter((route) => route.toLowerCase().includes(search.toLowerCase()));

  return (
    <Layout style={styles.screen}>
      <Text category="h5">{name}</Text>
      <Text appearance="hint">{params ? JSON.stringify(params) : "Not built yet. Open another route:"}</Text>
      <Input label="Route" value={search} onChangeText={setSearch} />
      <Input
        label='Parameters, such as {"filter":"active"}'
        value={paramsText}
        onChangeText={setParamsText}
      />
      <FlatList
        data={routes}
        keyExtractor={(route) => route}
        renderItem={({ item }) => (
          <Pressable role="link" style={styles.row} onPress={() => navigate(item, parseParams(paramsText))}>
            <Text>{item}</Text>
          </Pressable>
        )}
      />
    </Layout>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 16, gap: 8 },
  row: { minHeight: 44, justifyContent: "center" },
});
