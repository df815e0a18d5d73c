import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { CenteredScreenModal, HighlightedText } from "src/generic";
import { Button, Icon, useTheme } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

export default function MileageInfoModal() {
  const theme = useTheme();
  const navigation = useNavigation();
  return (
    <CenteredScreenModal
      dismissible
      accessibilityLabel={_("Where do I find the kilometres?")}
      backdropColor={theme["color-black-transparent-500"]}
      style={styles.card}
    >
      <View style={styles.row}>
        <HighlightedText
          text={_("You can <em>find the kilometres on your car’s dashboard</em> (AKA car mileage)")}
          textProps={{ style: styles.text }}
        />
        <Icon name={Icons.CAR_ICON} width={100} height={100} />
      </View>
      <Button size="large" onPress={() => navigation.goBack()}>
        {_("Ok, got it")}
      </Button>
    </CenteredScreenModal>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "stretch", gap: Dimensions.primarySpacing, padding: Dimensions.primarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  text: { flex: 1 },
});
