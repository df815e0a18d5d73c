import { addTestID, searchHitRegex } from "src/core";
import { Text, type TextProps } from "src/kit";

interface HighlightedTextProps {
  text: string;
  textProps?: TextProps;
  highlightedTextProps?: TextProps;
  testID?: string;
}

/** A text whose parts between `<em>` and `</em>` stand out. */
export function HighlightedText({ text, textProps, highlightedTextProps, testID }: HighlightedTextProps) {
  // Split by a pattern with one group, the marked parts stand at the odd places.
  const parts = text.split(searchHitRegex);
  return (
    <Text {...textProps} {...(testID === undefined ? {} : addTestID(testID))}>
      {parts.map((part, index) =>
        index % 2 === 1 && part ? (
          <Text key={`${index}${part}`} category="s1" {...highlightedTextProps}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  );
}
