import { useIsFocused } from "@react-navigation/native";
import { type ComponentType, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "src/core";
import { useInertProps } from "src/generic";
import { keyboard } from "src/platform/keyboard";
import { withChatGuardHOC } from "../client";
import { ChatStatus } from "../constants";
import { selectChatStatus } from "../selectors";
import type { GuardedStatus } from "../types";

/**
 * The chat's guard, except that a lost connection only covers the screen: a running voice note, a chosen filter and
 * the place in a list outlast it.
 */
export function withConnectionCover(
  Content: ComponentType,
  Fallback: ComponentType<{ chatStatus: GuardedStatus }>,
) {
  function CoveredWhileConnecting() {
    const isConnecting = useSelector(selectChatStatus) === ChatStatus.LOADING;
    const isFocused = useIsFocused();
    useEffect(() => {
      if (isConnecting && isFocused) {
        keyboard.dismiss();
      }
    }, [isConnecting, isFocused]);
    return (
      <View style={styles.fill}>
        <View {...useInertProps(isConnecting, "back")} style={styles.fill}>
          <Content />
        </View>
        {isConnecting && (
          <View style={StyleSheet.absoluteFill}>
            <Fallback chatStatus={ChatStatus.LOADING} />
          </View>
        )}
      </View>
    );
  }
  return withChatGuardHOC(CoveredWhileConnecting, Fallback, {
    guardOnly: [ChatStatus.BANNED, ChatStatus.UNAUTHENTICATED],
  });
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
