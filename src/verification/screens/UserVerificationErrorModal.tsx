import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { Button, Icon, Text } from "src/kit";
import { useNavigation } from "src/navigation";
import { Icons } from "src/theme";
import { UserVerificationActions } from "../actions";
import { OutcomeModal } from "../components/OutcomeModal";

export default function UserVerificationErrorModal() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const retry = () => {
    if (navigation.isFocused()) {
      navigation.goBack();
      dispatch({ type: UserVerificationActions.CREATE });
    }
  };
  return (
    <OutcomeModal dismissible={false}>
      <Icon name={Icons.SAD_FACE} width={100} height={100} />
      <Text category="h6" role="heading" style={styles.title}>
        {_("There was a problem while verifing your identity.")}
      </Text>
      <Button onPress={retry} style={styles.retry}>
        {_("Retry")}
      </Button>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({ title: { textAlign: "center" }, retry: { alignSelf: "stretch" } });
