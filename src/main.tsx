import { AppRegistry, Text, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";

function Root() {
  const s = useAnimatedStyle(() => ({ opacity: 1 }));
  return (
    <View>
      <Text>hello</Text>
      <Animated.View style={s}>
        <Text>x</Text>
      </Animated.View>
    </View>
  );
}
AppRegistry.registerComponent("x", () => Root);
const rootTag = document.getElementById("root");
AppRegistry.runApplication("x", { rootTag });
