import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { BackHeader, LoadingWithText, Screen } from "src/generic";
import { goBack } from "src/navigation";
import { LiveChatWebview } from "../help/LiveChatWebview";

export default function LiveChatSupportScreen() {
  const [isLoading, setLoading] = useState(true);
  const endLoading = () => setLoading(false);
  return (
    <Screen header={<BackHeader title={_("Chat with us")} />}>
      <View style={styles.body}>
        <LiveChatWebview onChatLoaded={endLoading} onLoadingFailed={endLoading} onChatClosed={goBack} />
        {isLoading && <LoadingWithText text={_("Loading ...")} style={StyleSheet.absoluteFill} />}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
