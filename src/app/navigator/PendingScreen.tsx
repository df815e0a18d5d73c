import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { FlatList, Pressable, StyleSheet } from "react-native";
import { Input, Layout, Text } from "src/kit";
import { useDeleteAccount, useLogoutAlert } from "src/login";
import { MainRoutes, MainTabRoutes, ModalRoutes, navigate } from "src/navigation";
import { useSessionUserProfile } from "src/session";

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

interface RowProps {
  text: string;
  onPress: () => void;
}

const Row = ({ text, onPress }: RowProps) => (
  <Pressable role="link" style={styles.row} onPress={onPress}>
    <Text>{text}</Text>
  </Pressable>
);

/** The ways out of an account that the settings will offer. */
function WaysOut() {
  const user = useSessionUserProfile();
  const logOut = useLogoutAlert();
  const deleteAccount = useDeleteAccount();
  return user ? (
    <>
      <Row text={`Log out ${user.name ?? ""}`} onPress={logOut} />
      <Row text="Delete account" onPress={deleteAccount} />
    </>
  ) : null;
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
      {name === MainTabRoutes.MY_ACCOUNT && <WaysOut />}
      <FlatList
        data={routes}
        keyExtractor={(route) => route}
        renderItem={({ item }) => <Row text={item} onPress={() => navigate(item, parseParams(paramsText))} />}
      />
    </Layout>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 16, gap: 8 },
  row: { minHeight: 44, justifyContent: "center" },
});
