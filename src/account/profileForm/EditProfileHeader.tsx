import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { RowEndButton } from "src/generic/rows";
import { HeaderCloseButton, NavigationScreenHeader } from "src/generic/screen";
import { useNavigation } from "src/navigation";
import { useTrackEvent } from "src/tracking";
import { profileChangesEvent } from "./useSubmitChangedProfileValues";

export function EditProfileHeader({ disabled, onSave }: { disabled: boolean; onSave: () => void }) {
  const navigation = useNavigation();
  const track = useTrackEvent(profileChangesEvent);
  const discard = () => {
    track({ value: "discard" });
    navigation.goBack();
  };
  return (
    <NavigationScreenHeader
      title=""
      accessoryLeft={<HeaderCloseButton onPress={discard} />}
      accessoryRight={
        <RowEndButton
          {...addTestID("editProfileHeaderSaveButton")}
          status="basic"
          disabled={disabled}
          onPress={() => onSave()}
          style={disabled && styles.textOnly}
        >
          {_("Save")}
        </RowEndButton>
      }
    />
  );
}

const styles = StyleSheet.create({
  textOnly: { backgroundColor: "transparent", borderColor: "transparent" },
});
