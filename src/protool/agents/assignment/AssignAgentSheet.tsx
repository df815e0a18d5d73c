import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, useSelector } from "src/core";
import { BottomScreenModal, HeaderCloseButton, List } from "src/generic";
import { Divider, Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { ActionBar } from "../../components/ActionBar";
import { nameWithRole } from "../agentName";
import { AgentsFooter, keyOfAgent } from "../list/AgentsList";
import { selectAgencyAgents } from "../selectors";

interface AssignAgentsListProps {
  selectedAgentExternalID?: string;
  /** Whose ads are given away, and who is no choice therefore. */
  formerAgentExternalID?: string;
  onChange: (agentExternalID: string) => void;
  /** Stands above the agents and scrolls with them. */
  children?: ReactNode;
}

function AssignAgentsList({
  selectedAgentExternalID,
  formerAgentExternalID,
  onChange,
  children,
}: AssignAgentsListProps) {
  const agents = useSelector(selectAgencyAgents).filter(
    ({ externalID }) => externalID !== formerAgentExternalID,
  );
  const fill = useTheme()["text-basic-color"];
  return (
    <List
      rows={agents}
      keyOf={keyOfAgent}
      header={
        <View>
          {children}
          <Divider appearance="tiny" />
        </View>
      }
      footer={<AgentsFooter isEmpty={agents.length === 0} />}
      renderRow={(agent) => {
        const isChosen = agent.externalID === selectedAgentExternalID;
        return (
          <>
            <Touchable
              role="radio"
              aria-checked={isChosen}
              focusInside
              onPress={() => onChange(agent.externalID)}
              style={styles.agent}
            >
              <Text category={isChosen ? "s1" : "p1"} style={styles.fill}>
                {nameWithRole(agent)}
              </Text>
              {isChosen && (
                <Icon name={Icons.CHECKMARK_OUTLINE} width={iconPrimary} height={iconPrimary} fill={fill} />
              )}
            </Touchable>
            <Divider appearance="tiny" />
          </>
        );
      }}
    />
  );
}

interface AssignAgentSheetProps extends AssignAgentsListProps {
  title: string;
  isDestructive?: boolean;
  canConfirm: boolean;
  onConfirm: () => void;
}

/** Asks who becomes responsible for ads. */
export const AssignAgentSheet = ({
  title,
  isDestructive,
  canConfirm,
  onConfirm,
  ...list
}: AssignAgentSheetProps) => (
  <BottomScreenModal dismissible contentStyle={styles.sheet}>
    <View style={styles.header}>
      <Text category="h6" role="heading" status={isDestructive ? "danger" : "basic"} style={styles.fill}>
        {title}
      </Text>
      <HeaderCloseButton />
    </View>
    <View style={styles.fill}>
      <AssignAgentsList {...list} />
    </View>
    <ActionBar confirmText={_("Confirm")} disabled={!canConfirm} onConfirm={onConfirm} />
  </BottomScreenModal>
);

const { primarySpacing, sectionSpacing, screenHeight, iconPrimary } = Dimensions;
const styles = StyleSheet.create({
  sheet: {
    height: screenHeight - 3 * sectionSpacing,
    alignItems: "stretch",
    borderTopStartRadius: 28,
    borderTopEndRadius: 28,
  },
  header: { flexDirection: "row", alignItems: "center", padding: primarySpacing, paddingTop: sectionSpacing },
  agent: { flexDirection: "row", alignItems: "center", minHeight: 56, paddingHorizontal: primarySpacing },
  fill: { flex: 1 },
});
