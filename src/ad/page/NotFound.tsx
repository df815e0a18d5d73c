import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Button, type ButtonProps, Icon, Text } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

const DRAWING = 142;

interface NotFoundProps {
  title: string;
  message: string;
  /** The message's test identifier. */
  testID?: string;
  /** Further ways on, above the way back. */
  children?: ReactNode;
}

/** Stands in place of what the marketplace has no longer. */
export function NotFound({ title, message, testID, children }: NotFoundProps) {
  const navigation = useNavigation();
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Icon name={Icons.SEARCH_SAD} width={DRAWING} height={DRAWING} />
      <Text category="h3" role="heading" style={styles.text}>
        {title}
      </Text>
      <Text style={styles.text} testID={testID}>
        {message}
      </Text>
      {children}
      <NotFoundButton {...addTestID("goHomeBtn")} appearance="ghost" onPress={() => navigation.goBack()}>
        {_("Go back")}
      </NotFoundButton>
    </ScrollView>
  );
}

export const NotFoundButton = (props: ButtonProps) => (
  <Button size="large" {...props} style={styles.button} />
);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
    padding: Dimensions.sectionSpacing,
  },
  text: { textAlign: "center" },
  button: { alignSelf: "stretch" },
});
