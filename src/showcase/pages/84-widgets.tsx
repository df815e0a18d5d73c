/*
 * Gathers the small building blocks of the app's screens: avatars, titles, tags, download icons,
 * cards, gradients, curved views and a footer. The samples hold no state and their handlers do
 * nothing, so what is seen depends on the props and the theme alone. Where a component has a set
 * of variants, the samples are generated from that set, and elsewhere they are written out to
 * bring up a particular case. Content puts them in order and decides which sections flow inline.
 */
import { StyleSheet, View } from "react-native";
import { DownloadStatus } from "src/core";
import {
  AlternativeSeparator,
  BottomShadowContainer,
  BulletText,
  CardListItem,
  CurvedView,
  DownloadProgressIcon,
  Footer,
  GenericUserAvatar,
  InfoCardContainer,
  LinearGradient,
  LinearGradientRadio,
  renderButtonIcon,
  SubmitButton,
  Subtitle,
  Tag,
  TinyDivider,
  Title,
  UserAvatarVariant,
  VerticalDivider,
} from "src/generic";
import { Button, Text, useTheme } from "src/kit";
import { Icons } from "src/theme";
import { Section } from "../components/Section";
import { Specimen } from "../components/Specimen";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

/**
 * Goes through the values of UserAvatarVariant, so a new variant turns up without an edit. The 64
 * wide cell leaves 8 to spare around a 56 avatar.
 */
const Avatars = () =>
  Object.values(UserAvatarVariant).map((variant) => (
    <Specimen key={variant} name={variant} width={64}>
      <GenericUserAvatar variant={variant} width={56} height={56} />
    </Specimen>
  ));

/**
 * One short bullet and one long enough to wrap on a narrow page, which shows how the following
 * lines align with the mark.
 */
function Texts() {
  return (
    <>
      <Title text={sample("Create an account", "إنشاء حساب")} />
      <Subtitle text={sample("Please verify your identity", "يرجى تأكيد هويتك")} />
      <AlternativeSeparator />
      <BulletText text={sample("Meet the seller in a public place.", "قابل البائع في مكان عام.")} />
      <BulletText
        text={sample(
          "Look at the item before you pay, and never send money in advance to someone you don't know.",
          "عاين السلعة قبل الدفع، ولا ترسل المال مسبقًا إلى شخص لا تعرفه.",
        )}
      />
    </>
  );
}

/**
 * Tag takes its colours from the caller, so each sample pairs a text colour with a background from
 * the theme. The values range from a single digit to a whole sentence to show how the tag grows.
 */
function Tags() {
  const theme = useTheme();
  return (
    <>
      <Tag
        value={sample("Active", "نشط")}
        textColor={theme["color-active-tag-text"]}
        backgroundColor={theme["color-active-tag-background"]}
      />
      <Tag value="1" textColor={theme.blue_05} backgroundColor={theme.blue_02} />
      <Tag
        value={sample("Waiting for approval by our team", "بانتظار موافقة فريقنا")}
        textColor={theme.red_05}
        backgroundColor={theme.red_01}
      />
      <View style={styles.divided}>
        <Text>{sample("Left", "قبل")}</Text>
        <VerticalDivider />
        <Text>{sample("Right", "بعد")}</Text>
      </View>
    </>
  );
}

/**
 * One specimen for each entry of DownloadStatus, labelled with the entry's name in lower case, so
 * a new status is picked up by itself.
 */
function Downloads() {
  const theme = useTheme();
  // Shared by all specimens, so that the status is what makes them differ. It is spread first,
  // which lets the props after it win.
  const icon = { width: 24, height: 24, fill: theme.grey_07 };
  // The last specimen combines fileExists with a status of DOWNLOADING, to show which of the two
  // the icon follows when they disagree.
  return (
    <>
      {Object.entries(DownloadStatus).map(([name, status]) => (
        <Specimen key={name} name={name.toLowerCase()} width={72}>
          <DownloadProgressIcon {...icon} status={status} />
        </Specimen>
      ))}
      <Specimen name="file exists" width={72}>
        <DownloadProgressIcon {...icon} fileExists status={DownloadStatus.DOWNLOADING} />
      </Specimen>
    </>
  );
}

/**
 * The card and the info container get empty press handlers so that they are drawn as pressable.
 * Both the accent border and the gradient are given by start and forward instead of left and
 * right, which suits texts in either direction.
 */
function Cards() {
  const theme = useTheme();
  return (
    <>
      <InfoCardContainer borderStartColor={theme.teal_04} onPress={() => {}}>
        <Text style={styles.padded}>{sample("Order on its way", "الطلب في الطريق")}</Text>
      </InfoCardContainer>
      <CardListItem
        onPress={() => {}}
        header={<Text category="s1">{sample("Head", "الرأس")}</Text>}
        bodySeparator={<TinyDivider />}
        body={<Text>{sample("Body", "النص")}</Text>}
      />
      <LinearGradient
        direction="forward"
        colors={[theme["elite-badge-color-1"], theme["elite-badge-color-2"]]}
        style={styles.padded}
      >
        <Text style={{ color: theme.black }}>{sample("From start to end", "من البداية إلى النهاية")}</Text>
      </LinearGradient>
      <LinearGradientRadio checked colors={[theme.red_01, theme["background-basic-color-1"]]}>
        {sample("Featured for 7 days", "مميز لمدة 7 أيام")}
      </LinearGradientRadio>
      <BottomShadowContainer shadowHeight={4} style={styles.padded}>
        <Text>{sample("Shadow below only", "ظل من الأسفل فقط")}</Text>
      </BottomShadowContainer>
    </>
  );
}

function Curves() {
  const theme = useTheme();
  // One style for both views, so position is the sole difference: "bottom" gives the bowl and
  // "top" the dome. The fixed height gives the two curves the same room.
  const style = { backgroundColor: theme.red_02, paddingHorizontal: 24, height: 48 };
  return (
    <View style={styles.wide}>
      <CurvedView position="bottom" style={style}>
        <Text>{sample("Bowl", "انحناء سفلي")}</Text>
      </CurvedView>
      <CurvedView position="top" style={style}>
        <Text>{sample("Dome", "انحناء علوي")}</Text>
      </CurvedView>
    </View>
  );
}

/**
 * The footer pairs a plain Button with a SubmitButton to compare them side by side. Both use the
 * half style, so they split the row evenly after the gap: in a row 300 wide each gets (300 - 8) /
 * 2 = 146. The disabled one stands outside the footer.
 */
const Content = () => (
  <>
    <Section title="Avatars" inline>
      <Avatars />
    </Section>
    <Section title="Titles and texts">
      <Texts />
    </Section>
    <Section title="Tags" inline>
      <Tags />
    </Section>
    <Section title="Downloads" inline>
      <Downloads />
    </Section>
    <Section title="Cards and gradients">
      <Cards />
    </Section>
    <Section title="Curves">
      <Curves />
    </Section>
    <Section title="Footer">
      <View style={styles.wide}>
        <Footer>
          <View style={styles.buttons}>
            <Button
              appearance="outline"
              size="medium"
              accessoryLeft={renderButtonIcon(Icons.PHONE_OUTLINE)}
              style={styles.half}
              onPress={() => {}}
            >
              {sample("Call", "اتصال")}
            </Button>
            <SubmitButton text={sample("Publish", "نشر")} style={styles.half} onPress={() => {}} />
          </View>
        </Footer>
      </View>
      <SubmitButton text={sample("Not ready", "غير جاهز")} disabled onPress={() => {}} />
    </Section>
  </>
);

/**
 * The -16 in wide lets curves and footer reach past the section's content on both sides. The
 * height of 24 in divided matters because the divider has no length of its own set here, so the
 * row is what bounds it.
 */
const styles = StyleSheet.create({
  padded: { padding: 12 },
  wide: { marginHorizontal: -16 },
  buttons: { flex: 1, flexDirection: "row", gap: 8 },
  half: { flex: 1 },
  divided: { flexDirection: "row", gap: 8, height: 24 },
});

export default { title: "Widgets", Content } satisfies ShowcasePage;
