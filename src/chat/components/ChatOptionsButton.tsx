import { _ } from "src/core";
import { OptionsButton } from "src/generic";

interface ChatOptionsButtonProps {
  /** The first is the deletion; "Cancel" is added behind the last. */
  optionsConfig: readonly { text: string; action: () => void; disabled?: boolean }[];
  onPress?: () => void;
}

/** Opens the options of a conversation, in the inbox and in the room. */
export function ChatOptionsButton({ optionsConfig, onPress }: ChatOptionsButtonProps) {
  const onOptionSelected = (index: number) => {
    const option = optionsConfig[index];
    if (option && !option.disabled) {
      option.action();
    }
  };
  return (
    <OptionsButton
      testID="chatOptionsButton"
      options={[...optionsConfig.map(({ text }) => text), _("Cancel")]}
      destructiveButtonIndex={0}
      cancelButtonIndex={optionsConfig.length}
      callback={onOptionSelected}
      onPress={onPress}
    />
  );
}
