import { addDays } from "date-fns/addDays";
import { subDays } from "date-fns/subDays";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { today } from "src/core";
import {
  Button,
  Calendar,
  type CalendarRange,
  Layout,
  ListItem,
  Modal,
  Popover,
  Text,
  Tooltip,
} from "src/kit";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

function MenuSample() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <Popover
      visible={isOpen}
      role="menu"
      placement="bottom start"
      onBackdropPress={close}
      anchor={() => (
        <Button appearance="outline" status="basic" onPress={() => setOpen(true)}>
          {sample("Menu", "القائمة")}
        </Button>
      )}
    >
      <ListItem title={sample("Share", "مشاركة")} onPress={close} />
      <ListItem title={sample("Report this ad", "الإبلاغ عن الإعلان")} onPress={close} />
    </Popover>
  );
}

function TooltipSample({ appearance }: { appearance: "default" | "large" }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Tooltip
      appearance={appearance}
      visible={isOpen}
      onBackdropPress={() => setOpen(false)}
      anchor={() => (
        <Button appearance="outline" status="basic" onPress={() => setOpen(true)}>
          {appearance === "large" ? sample("Large tip", "تلميح كبير") : sample("Tip", "تلميح")}
        </Button>
      )}
    >
      {sample("Start a conversation to get a price offer.", "ابدأ محادثة للحصول على عرض سعر.")}
    </Tooltip>
  );
}

function ModalSample({ position }: { position: "center" | "bottom" }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button appearance="outline" status="basic" onPress={() => setOpen(true)}>
        {position === "center" ? sample("Dialog", "نافذة") : sample("Sheet", "لوحة سفلية")}
      </Button>
      <Modal
        visible={isOpen}
        position={position}
        onBackdropPress={close}
        accessibilityLabel={sample("Delete", "حذف")}
      >
        <Layout style={[styles.dialog, position === "bottom" && styles.sheet]}>
          <Text category="h5">{sample("Delete this ad?", "حذف هذا الإعلان؟")}</Text>
          <Text appearance="hint">{sample("This can't be undone.", "لا يمكن التراجع عن ذلك.")}</Text>
          <View style={styles.actions}>
            <Button appearance="outline" status="basic" style={styles.action} onPress={close}>
              {sample("Cancel", "إلغاء")}
            </Button>
            <Button style={styles.action} onPress={close}>
              {sample("Delete", "حذف")}
            </Button>
          </View>
        </Layout>
      </Modal>
    </>
  );
}

function CalendarSamples() {
  const [day] = useState(today);
  const [date, setDate] = useState(day);
  const [range, setRange] = useState<CalendarRange>({ start: subDays(day, 9), end: subDays(day, 3) });
  const extend = (day: Date) => setRange(range.end ? { start: day } : { start: range.start, end: day });
  return (
    <>
      <Section title="Calendar: one day">
        <Calendar date={date} onSelect={setDate} min={subDays(day, 40)} max={addDays(day, 5)} />
      </Section>
      <Section title="Calendar: a period">
        <Calendar range={range} onSelect={extend} max={day} />
      </Section>
    </>
  );
}

function Content() {
  return (
    <>
      <Section title="Overlays" inline>
        <MenuSample />
        <TooltipSample appearance="default" />
        <TooltipSample appearance="large" />
        <ModalSample position="center" />
        <ModalSample position="bottom" />
      </Section>
      <CalendarSamples />
    </>
  );
}

const styles = StyleSheet.create({
  dialog: { width: 320, padding: 24, gap: 8, borderRadius: 16 },
  sheet: { width: "100%", borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  actions: { flexDirection: "row", gap: 12, marginTop: 16 },
  action: { flex: 1 },
});

export default { title: "Overlays", Content } satisfies ShowcasePage;
