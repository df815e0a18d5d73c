import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Layout } from "src/kit";
import { Strip } from "./components/Strip";
import { readSettings, writeSettings } from "./settings";
import type { ShowcasePage } from "./types";

const files = import.meta.glob<ShowcasePage>("./pages/*.tsx", { eager: true, import: "default" });
const pages = Object.keys(files)
  .sort()
  .flatMap((file) => files[file] ?? []);
const titles = pages.map(({ title }) => title);

export function Showcase() {
  const [index, setIndex] = useState(() => Math.max(0, titles.indexOf(readSettings().page)));
  const Content = pages[index]?.Content;
  const open = (next: number) => {
    writeSettings({ page: titles[next] });
    setIndex(next);
  };
  return (
    <Layout style={styles.page}>
      <Strip titles={titles} selectedIndex={index} onSelect={open} />
      <ScrollView tabIndex={0} key={index} contentContainerStyle={styles.content}>
        {Content && <Content />}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: "100%", maxWidth: 480, alignSelf: "center" },
  content: { padding: 16, gap: 32, paddingBottom: 64 },
});
