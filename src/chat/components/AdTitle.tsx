import { _ } from "src/core";
import { Text } from "src/kit";
import { TextPlaceholder } from "./TextPlaceholder";

export const AdTitle = ({ title, error }: { title?: string; error: boolean }) =>
  error || title ? (
    <Text category="s1" numberOfLines={1}>
      {error ? _("Failed to load title") : title}
    </Text>
  ) : (
    <TextPlaceholder />
  );
