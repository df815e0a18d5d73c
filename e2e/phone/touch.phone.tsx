import { beforeEach, expect, jest, test } from "@jest/globals";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { ActionableMessageContainer } from "src/chat/room/messages/containers";
import { TextMessage } from "src/chat/room/messages/TextMessage";
import type { MessageModel } from "src/chatsdk";
import { ApplicationProvider, Touchable } from "src/kit";
import { adjustStyles, vendoroLightTheme } from "src/theme";

jest.unmock("react-native/Libraries/Text/Text");
jest.mock("src/platform/layoutDirection", () => ({ layoutDirection: { isRTL: true } }));
jest.mock("src/chat/room/messages/sheets", () => ({ useMessageOptions: () => () => {} }));

const onPress = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  onPress.mockClear();
  render(
    <ApplicationProvider theme={vendoroLightTheme} styles={adjustStyles(0)}>
      <Touchable testID="card" activeOpacity={0.5} onPress={onPress} />
    </ApplicationProvider>,
  );
});

/** React Native's place for it is the one that it would have in a strip that isn't mirrored. */
const measure = (tell: (...frame: number[]) => void) => tell(0, 0, 80, 40, 300, 0);

const touch = (
  phase: "Grant" | "Move" | "Release" | "Terminate",
  pageX: number,
  touched = screen.getByTestId("card"),
) =>
  act(() => {
    const event = { nativeEvent: { pageX, pageY: 20 }, currentTarget: { measure }, persist() {} };
    fireEvent(touched, `responder${phase}`, event);
  });
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const isDimmed = () => StyleSheet.flatten(screen.getByTestId("card").props.style).opacity === 0.5;

const isIPhone = process.env.EXPO_OS === "ios";

(isIPhone ? test : test.skip)("a finger that slides a little presses what stands in a mirrored strip", () => {
  touch("Grant", 40);
  wait(80);
  touch("Move", 43);
  touch("Release", 43);
  wait(200);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("what a finger begins to scroll on does not blink, and what it rests on shows that", () => {
  touch("Grant", 320);
  wait(30);
  expect(isDimmed()).toBe(false);
  touch("Terminate", 320);
  wait(200);
  touch("Grant", 320);
  wait(80);
  expect(isDimmed()).toBe(true);
});

test("a slow finger on 'Read more' shows the rest of a message", () => {
  const text = `${"line\n".repeat(100)}end`;
  render(
    <Provider store={legacy_createStore(() => ({}))}>
      <ApplicationProvider theme={vendoroLightTheme} styles={adjustStyles(0)}>
        <ActionableMessageContainer message={{ content: { text } } as MessageModel} isOwnMessage>
          <TextMessage text={text} moderationRejected={false} hasWarning={false} senderXID="1" />
        </ActionableMessageContainer>
      </ApplicationProvider>
    </Provider>,
  );
  const more = screen.getByText(/^\s*Read more$/);
  touch("Grant", 40, more);
  wait(700);
  touch("Release", 40, more);
  expect(screen.getByTestId("chatMessage")).toHaveTextContent(/end$/);
});
