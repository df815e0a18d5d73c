import { useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID, formatNumber, transformArabicNumbersToEnglish, useSelector } from "src/core";
import { Slider } from "src/generic";
import { Button, Icon, Input, Layout, Text, useTheme } from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { Dimensions, Icons } from "src/theme";
import { creditsLeftTo } from "../../agents/selectors";
import type { OfAgent } from "../../agents/types";
import { useCardFrame } from "../../components/cardFrame";
import { setNewCredit } from "../actions";
import { selectAvailableCredits, selectNewCredits } from "../selectors";

const STEP = 50;

/** The agency's free credits, and what the agent still holds. */
const useAvailableCreditsToDistributeForAgent = ({ agent }: OfAgent) =>
  useSelector(selectAvailableCredits) + creditsLeftTo(agent);

/** Sets what an agent is to have left. Each change is pending at once: a press on the footer does not leave the input. */
export function AgentCredits({ agent }: OfAgent) {
  const dispatch = useDispatch();
  const agentAvailableCredits = creditsLeftTo(agent);
  const most = useAvailableCreditsToDistributeForAgent({ agent });
  const value = useSelector(selectNewCredits) ?? agentAvailableCredits;
  const [isErased, setErased] = useState(false);
  const change = (credit: number | null, erased = false) => {
    setErased(erased);
    dispatch(setNewCredit(credit));
  };
  const type = (text: string) => {
    const digits = transformArabicNumbersToEnglish(text).replace(/\D/g, "");
    change(digits === "" ? null : Number(digits), digits === "");
  };
  // What was pending for another agent is not offered to this one.
  useLayoutEffect(() => void dispatch(setNewCredit(null)), [dispatch]);

  const question = _("Update available credits for this agent");
  return (
    <View style={useCardFrame()}>
      <View style={[styles.row, styles.part]}>
        <Icon
          name={Icons.PERSON_OUTLINE}
          width={iconPrimary}
          height={iconPrimary}
          fill={useTheme().grey_05}
        />
        <View style={styles.grown}>
          <Text category="s1" numberOfLines={2}>
            {agent.name}
          </Text>
          <Text category="p2">
            {_("Agent available credits: {agentAvailableCredits}", { agentAvailableCredits })}
          </Text>
        </View>
      </View>
      <Layout level="2" style={styles.part}>
        <Text category="s2">{question}</Text>
        <View style={styles.row}>
          <Text>0</Text>
          <Slider
            testID="fontSizeSlider"
            accessibilityLabel={question}
            min={0}
            max={most}
            step={STEP}
            value={Math.min(value, most)}
            disabled={most <= 0}
            onSlidingStart={() => keyboard.dismiss()}
            onSliding={(credit) => change(credit)}
            onSlidingComplete={(credit) => change(credit)}
            style={styles.grown}
          />
          <Text>{formatNumber(most)}</Text>
        </View>
        <View style={styles.row}>
          <Input
            testID="creditInput"
            accessibilityLabel={_("Available credits")}
            keyboardType="number-pad"
            returnKeyType="done"
            maxLength={9}
            value={isErased ? "" : String(value)}
            onChangeText={type}
            onBlur={() => setErased(false)}
            style={styles.grown}
          />
          <Button
            {...addTestID("resetCredits")}
            appearance="ghost"
            status="danger"
            size="medium"
            disabled={value === agentAvailableCredits}
            onPress={() => change(null)}
          >
            {_("Reset")}
          </Button>
        </View>
      </Layout>
    </View>
  );
}

const { primarySpacing, secondarySpacing, iconPrimary } = Dimensions;
const styles = StyleSheet.create({
  part: { gap: secondarySpacing, padding: primarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: secondarySpacing },
  grown: { flex: 1 },
});
