import { createContext, useContext, useMemo } from "react";
import { addTestID } from "src/core";
import { type HtmlRendererProps, ReadMore, type ReadMoreProps } from "src/generic";
import { Text } from "src/kit";
import { useAdjustedSize } from "src/theme";
import { PHONE_TAG } from "./markup";

const PhonePress = createContext<(() => void) | undefined>(undefined);

function PhoneTag({ children }: HtmlRendererProps) {
  const onPress = useContext(PhonePress);
  const isEmpty = Array.isArray(children) && children.length === 0;
  return isEmpty ? null : (
    <Text {...addTestID("descriptionPhone")} category="s2" status="info-primary" onPress={onPress}>
      {children}
    </Text>
  );
}

const renderers = { [PHONE_TAG]: PhoneTag };

/** A seller's text, as `useRedactedAdDescription` prepares it. */
export function Description({ onPhonePress, ...text }: ReadMoreProps & { onPhonePress: () => void }) {
  const fontSize = useAdjustedSize(16);
  const textStyle = useMemo(() => ({ fontSize, lineHeight: Math.round(1.5 * fontSize) }), [fontSize]);
  return (
    <PhonePress value={onPhonePress}>
      <ReadMore textStyle={textStyle} {...text} renderers={renderers} />
    </PhonePress>
  );
}
