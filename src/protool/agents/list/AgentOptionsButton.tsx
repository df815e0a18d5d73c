import type { StyleProp, ViewStyle } from "react-native";
import { _ } from "src/core";
import type { Agent } from "src/domain";
import { OptionsButton } from "src/generic";
import { ModalRoutes, useNavigation } from "src/navigation";

export function AgentOptionsButton({ agent, style }: { agent: Agent; style?: StyleProp<ViewStyle> }) {
  const navigation = useNavigation();
  const forAds = [
    {
      label: _("Change Ads Ownership"),
      open: () =>
        navigation.navigate(ModalRoutes.AGENT_ACTION_MODAL, {
          agent,
          shouldRemoveAgent: false,
          title: _("Change Ownership"),
          subtitle: _("You're about to change this agent."),
        }),
    },
    {
      label: _("Unassign Agent Ads"),
      open: () => navigation.navigate(ModalRoutes.UNASSIGN_AGENT_ADS_MODAL, { agent }),
    },
  ];
  const removal = {
    label: _("Remove agent"),
    open: () =>
      navigation.navigate(ModalRoutes.AGENT_ACTION_MODAL, {
        agent,
        shouldRemoveAgent: true,
        title: _("Remove Agent"),
        subtitle: _("You are about to remove this agent permanently"),
      }),
  };
  const options = [...(agent.totalAds > 0 ? forAds : []), removal];
  return (
    <OptionsButton
      options={[...options.map(({ label }) => label), _("Cancel")]}
      destructiveButtonIndex={options.length - 1}
      cancelButtonIndex={options.length}
      callback={(index) => options[index]?.open()}
      testID={`optionsButton-${agent.externalID}`}
      style={style}
    />
  );
}
