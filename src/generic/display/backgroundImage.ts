import type { ViewStyle } from "react-native";

/** The toolkit's types don't know this style of browsers. */
export const backgroundImage = (image: string): ViewStyle => ({ backgroundImage: image }) as ViewStyle;
