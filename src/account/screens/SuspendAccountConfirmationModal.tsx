import { ScrollView, StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { CenteredScreenModal } from "src/generic/modals";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { SuspendAccountActionsButtons, SuspendAccountWarningDescription } from "../deletion";

const FACE_SIZE = 155;

export default function SuspendAccountConfirmationModal() {
  const theme = useTheme();
  return (
    <CenteredScreenModal backdropColor={theme["color-black-transparent-500"]}>
      <ScrollView style={styles.card} contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <Icon name={Icons.SAD_FACE} width={FACE_SIZE} height={FACE_SIZE} />
          <Text category="h3" status="danger" role="heading" style={styles.title}>
            {_("Deleting your account?")}
          </Text>
        </View>
        <SuspendAccountWarningDescription />
        <SuspendAccountActionsButtons />
      </ScrollView>
    </CenteredScreenModal>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: "stretch" },
  content: { padding: Dimensions.contentSpacing },
  top: { alignItems: "center", gap: Dimensions.secondarySpacing },
  title: { textAlign: "center" },
});
