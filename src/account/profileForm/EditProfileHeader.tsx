import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { HeaderCloseButton, NavigationScreenHeader } from "src/generic/screen";
import { Button } from "src/kit";
import { useNavigation } from "src/navigation";
import { commonStyles } from "src/theme";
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
        <Button
          {...addTestID("editProfileHeaderSaveButton")}
          appearance="ghost"
          status="basic"
          disabled={disabled}
          onPress={() => onSave()}
          style={[commonStyles.textAtMargin, disabled && styles.textOnly]}
        >
          {_("Save")}
        </Button>
      }
    />
  );
}

const styles = StyleSheet.create({
  textOnly: { backgroundColor: "transparent", borderColor: "transparent" },
});
