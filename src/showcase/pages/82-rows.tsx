/*
 * Collects list rows, selection lists, rich texts, downloads, menus and corner layouts on one
 * page, each in a section of its own. Small components hold the state that the controls need, so a
 * press has a visible result, while handlers with nothing to show are left empty. The pieces that
 * open other screens or menus run inside a Phone, the rest sit directly on the page. Choices for
 * the lists come from one generator, which keeps their values predictable enough to preselect by
 * hand.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import AutocompleteListScreen from "src/filters/screens/AutocompleteListScreen";
import SingleChoiceSelectionScreen from "src/filters/screens/SingleChoiceSelectionScreen";
import {
  AnimatedDropdown,
  AutoCompleteList,
  Badge,
  type Choice,
  DownloadProgressIcon,
  FilterRow,
  HierarchicalSelectionRow,
  HighlightedText,
  type HtmlRendererProps,
  Loading,
  MoreMenuDropdown,
  PositionedLayout,
  ReadMore,
  renderArrowRight,
  SectionHeader,
  SelectedListItem,
  SingleChoiceSelectionRow,
  SingleSelectionList,
  shareSocialLink,
  TinyDivider,
  ToggleListItem,
  useDownloadDocument,
  useOpenLink,
} from "src/generic";
import { Button, ListItem, Text, useTheme } from "src/kit";
import { Icons } from "src/theme";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

/**
 * Numbers start at 1 while the index starts at 0, so choices(4) yields choice-1 to choice-4. Even
 * indexes get a real icon slug and odd ones get "unknown": choice-1 and choice-3 have an icon
 * name, choice-2 and choice-4 show how a row copes without one.
 */
const choices = (count: number): Choice[] =>
  Array.from({ length: count }, (_unused, index) => ({
    label: sample(`Choice ${index + 1}`, `خيار ${index + 1}`),
    value: `choice-${index + 1}`,
    slug: index % 2 === 0 ? Icons.MOBILES : "unknown",
  }));

/**
 * The toggles cover a known value, a disabled row with no value, and null for a value that is not
 * known yet. The null row shares the toggle handler, so pressing it flips the Notifications row,
 * while its own value stays null.
 */
function Rows() {
  const [isOn, setOn] = useState(true);
  const toggle = () => setOn((now) => !now);
  const text = sample("All brands", "كل الماركات");
  return (
    <View>
      <FilterRow title={sample("Brand", "الماركة")} text={text} onPress={() => {}} />
      <TinyDivider />
      <FilterRow title={sample("Model", "الطراز")} text={text} disabled />
      <TinyDivider />
      <ToggleListItem title={sample("Notifications", "الإشعارات")} active={isOn} onPress={toggle} />
      <ToggleListItem title={sample("Unavailable", "غير متاح")} disabled onPress={toggle} />
      <ToggleListItem title={sample("Not known yet", "غير معروف بعد")} active={null} onPress={toggle} />
      <ListItem
        title={sample("Settings", "الإعدادات")}
        accessoryRight={renderArrowRight}
        onPress={() => {}}
      />
    </View>
  );
}

function SelectionRows() {
  // Both hierarchical rows read and write this one array, so a choice made in one appears in the
  // other. The first joins the values with commas; the second shows the first value alone, or an
  // empty text when nothing is chosen.
  const [values, setValues] = useState<readonly (string | number | null)[]>([]);
  // The single choice row keeps its own value, where null means that nothing is chosen yet and is
  // displayed as an empty text.
  const [value, setValue] = useState<string | number | null>(null);
  return (
    <View style={styles.content}>
      <HierarchicalSelectionRow
        fieldName={sample("Brand", "الماركة")}
        displayValue={values.join(", ")}
        choices={choices(30)}
        selectedValues={values}
        onSubmitPress={setValues}
        allowEmptySelection
        shouldRenderIcons
      />
      <HierarchicalSelectionRow
        fieldName={sample("Colour", "اللون")}
        displayValue={String(values[0] ?? "")}
        choices={choices(4)}
        selectedValues={values}
        onSubmitPress={setValues}
        singleChoice
        showAllOptions
      />
      <SingleChoiceSelectionRow
        fieldName={sample("Condition", "الحالة")}
        displayValue={String(value ?? "")}
        choices={choices(4)}
        selectedValue={value}
        onChange={setValue}
      />
    </View>
  );
}

/**
 * Built once, outside the component, so ReadMore gets the same object on each render. It has an
 * entry for the phone tag alone. The message also contains a constructor tag, a name that plain
 * objects inherit, so a lookup by tag name has to tell own entries from inherited ones.
 */
const renderers = { phone: ({ children }: HtmlRendererProps) => <Text category="s1">{children}</Text> };

function Texts() {
  // A javascript: address instead of a web page, so that pressing the button shows how the hook
  // answers such a scheme.
  const open = useOpenLink("javascript:alert(1)");
  // Five lines in either language, against a limit of three in ReadMore, so there is text left to
  // reveal. The English text mixes both kinds of line break with known, custom and script tags to
  // exercise the parser.
  const message = sample(
    "Bought last year, hardly used.\r\nWith <b>two</b> batteries and <i>all</i> papers.\nCall <phone>03 123 456</phone> <constructor>after five</constructor>.\n<script>alert(1)</script>Delivery <a href='https://example.com'>possible</a>.\nNo exchange.",
    "اشتُري العام الماضي وقليل الاستعمال.\r\nمع <b>بطاريتين</b> وكل الأوراق.\nاتصل بعد الخامسة.\nالتوصيل ممكن.\nلا تبديل.",
  );
  // Takes the label first and returns the function that ReadMore calls with its toggle, so one
  // helper serves both the truncated and the revealed footer.
  const footer = (label: string) => (toggle: () => void) => (
    <Button appearance="ghost" onPress={toggle}>
      {label}
    </Button>
  );
  // The highlighted sample has a marked part inside a number, a second one later on, and a last em
  // that is opened but not closed.
  return (
    <>
      <SectionHeader title={sample("Recent", "الأخيرة")} />
      <HighlightedText
        text={sample("5<em>500</em> left, <em>12</em> sold, <em>open", "بقي <em>500</em> وبيع <em>12</em>")}
      />
      <ReadMore
        message={message}
        renderers={renderers}
        numberOfLines={3}
        renderTruncatedFooter={footer(sample("Read more", "اقرأ المزيد"))}
        renderRevealedFooter={footer(sample("Read less", "اقرأ أقل"))}
      />
      <Button appearance="outline" onPress={open}>
        {sample("Unsafe link", "رابط غير آمن")}
      </Button>
    </>
  );
}

/**
 * The hook's press handler goes to the row and the rest of its result to the icon. State is spread
 * after the row's own props, so it wins where both carry the same name. The title doubles as the
 * download id, so two documents need different titles, and path must begin with a slash because it
 * is joined straight onto the origin.
 */
function Document({ title, path }: { title: string; path: string }) {
  const { onPress, ...state } = useDownloadDocument({ url: location.origin + path, id: title, type: "png" });
  return (
    <ListItem
      title={title}
      onPress={onPress}
      accessoryRight={(props) => <DownloadProgressIcon {...props} {...state} />}
    />
  );
}

function Documents() {
  const share = sample("Share", "مشاركة");
  return (
    <View>
      <Document title={sample("Document", "مستند")} path="/icon-192.png" />
      <Document title={sample("Lost document", "مستند مفقود")} path="/files/0.pdf" />
      <ListItem title={share} onPress={() => shareSocialLink({ title: share, url: location.href })} />
    </View>
  );
}

function Menus() {
  const theme = useTheme();
  // The two menus report changes differently. The first just signals that visibility changed, so
  // the handler flips the flag, while the second receives the setter and its anchor button opens
  // it by passing true.
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isDropdownOpen, setDropdownOpen] = useState(false);
  const entry = <ListItem title={sample("Report", "إبلاغ")} onPress={() => setMenuOpen(false)} />;
  return (
    <View style={styles.menus}>
      <MoreMenuDropdown visible={isMenuOpen} onVisibilityChanged={() => setMenuOpen((now) => !now)}>
        {entry}
      </MoreMenuDropdown>
      <AnimatedDropdown
        visible={isDropdownOpen}
        setVisible={setDropdownOpen}
        anchor={() => <Button onPress={() => setDropdownOpen(true)}>{sample("Sort", "ترتيب")}</Button>}
      >
        {entry}
      </AnimatedDropdown>
      <Badge borderColor={theme["color-primary-default"]}>
        <Text category="c1">{sample("Featured", "مميز")}</Text>
      </Badge>
      <Badge backgroundColor={theme["background-basic-color-3"]}>
        <Text category="c1">{sample("New", "جديد")}</Text>
      </Badge>
      <Loading />
    </View>
  );
}

function Corners() {
  const theme = useTheme();
  // Takes the text and returns a component, because the layout expects something to render in each
  // corner and not a finished element.
  const mark = (text: string) => () => <Text category="c2">{text}</Text>;
  return (
    <PositionedLayout
      style={{ height: 96, backgroundColor: theme["background-basic-color-3"] }}
      topLeftComponent={mark(sample("top start", "أعلى البداية"))}
      topRightComponent={mark(sample("top end", "أعلى النهاية"))}
      bottomLeftComponent={mark(sample("bottom start", "أسفل البداية"))}
      bottomRightComponent={mark(sample("bottom end", "أسفل النهاية"))}
      margins={{ top: 0 }}
    />
  );
}

/**
 * With 200 choices at an itemSize of 52 the rows would be 10400 high, while the wrapper in Content
 * is 360, so about seven fit at once. The selection starts at choice-2, a value that the generator
 * is known to produce.
 */
function LongList() {
  const [selected, setSelected] = useState<Choice["value"]>("choice-2");
  return (
    <AutoCompleteList
      data={choices(200)}
      showAllChoice
      itemSize={52}
      placeholder={sample("Search for a brand", "ابحث عن ماركة")}
      renderItem={(item) => (
        <SelectedListItem
          item={item}
          selected={item.value === selected}
          onPress={({ value }) => setSelected(value)}
        />
      )}
    />
  );
}

/**
 * The selection is fixed and submitting does nothing here, so the page stays unaffected by what is
 * picked.
 */
const RadioList = () => (
  <SingleSelectionList choices={choices(4)} selectedValue="choice-2" onSubmit={() => {}} />
);

/**
 * Nothing on this page navigates to the two longer names directly. They have to match the route
 * names that the selection rows ask for, so don't rename them here alone.
 */
const screens = {
  start: { component: SelectionRows },
  autocompleteListScreen: { component: AutocompleteListScreen },
  singleSelectionListScreen: { component: SingleChoiceSelectionScreen },
};

const Content = () => (
  <>
    <Section title="Rows">
      <Rows />
    </Section>
    <Section title="Rows that open a list">
      <Phone screens={screens} />
    </Section>
    <Section title="Long list">
      <View style={styles.list}>
        <LongList />
      </View>
    </Section>
    <Section title="Radios">
      <View style={styles.list}>
        <RadioList />
      </View>
    </Section>
    <Section title="Texts">
      <Texts />
    </Section>
    <Section title="Documents and sharing">
      <Documents />
    </Section>
    <Section title="Menus and small things">
      <Phone height={200} screens={{ menus: { component: Menus } }} />
    </Section>
    <Section title="Corners">
      <Corners />
    </Section>
  </>
);

/**
 * The list style needs its height, which gives the lists a bounded area to scroll in. Its negative
 * margin cancels 16 of spacing on either side.
 */
const styles = StyleSheet.create({
  menus: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, padding: 16 },
  content: { padding: 16 },
  list: { height: 360, marginHorizontal: -16 },
});

export default { title: "Rows", Content } satisfies ShowcasePage;
