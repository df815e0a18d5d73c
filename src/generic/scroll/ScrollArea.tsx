import { ScrollView, type ScrollViewProps } from "react-native";
import { scrollByKeys } from "src/kit";

/** The scroll view of content that may hold no control: the keyboard can scroll it all the same. */
export const ScrollArea = (props: ScrollViewProps) => <ScrollView {...props} ref={scrollByKeys} />;
