import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import type { FieldValues, Path } from "react-hook-form";
import { useDispatch } from "react-redux";
import { useI18n, useSelector } from "src/core";
import type { FieldName, FormStore } from "src/generic/forms";
import { announcer } from "src/platform/announcer";
import { SessionActionKey } from "src/session/constants";
import { selectSessionError } from "src/session/selectors";
import { getCodeErrorText, getGenericSessionErrorMessages } from "../errorTexts";

/** By the error's name: the fields that it marks. An empty text marks a field without words. */
export type FieldMessages<Field extends string = string> = Readonly<
  Record<string, Partial<Record<Field, string>> | undefined>
>;

export function useGenericSessionErrorMessages(): Readonly<Record<string, string | undefined>> {
  const i18n = useI18n();
  return useMemo(() => getGenericSessionErrorMessages(i18n), [i18n]);
}

/** Gives every listed field the general text of each error. */
export function useGenericSessionErrorMessagesForFields<Field extends string>(
  fields: readonly Field[],
): FieldMessages<Field> {
  const texts = Object.entries(useGenericSessionErrorMessages());
  const markAll = (text = "") =>
    Object.fromEntries(fields.map((field) => [field, text])) as Record<Field, string>;
  return Object.fromEntries(texts.map(([name, text]) => [name, markAll(text)]));
}

/** Shows what the identity server refuses on the fields concerned. Messages and names of the first render hold. */
export function useSessionFieldsValidation<Values extends FieldValues>(
  { setError }: FormStore<Values>,
  givenMessages: FieldMessages<FieldName<Values>>,
  givenNames: Partial<Record<FieldName<Values>, string>> = {},
): void {
  const [messages] = useState(givenMessages);
  const [serverNames] = useState(givenNames);
  const error = useSelector(selectSessionError);
  const earlierError = useRef(error);
  const isOnTop = useIsFocused();
  const tell = useEffectEvent((message?: string) => message && isOnTop && announcer.announce(message));
  useEffect(() => {
    // What was refused before this form was opened says nothing of its fields.
    if (error === earlierError.current) {
      return;
    }
    earlierError.current = null;
    const marks = Object.entries<string | undefined>((error?.name && messages[error.name]) || {});
    const invalid = (error as { extra?: { invalidFields?: Record<string, unknown> } } | null)?.extra
      ?.invalidFields;
    const refused = marks.filter(
      ([field]) => !invalid || invalid[serverNames[field as FieldName<Values>] ?? field],
    );
    for (const [field, message] of refused) {
      setError(field as Path<Values>, { type: error?.name, message });
    }
    tell(refused.find(([, message]) => message)?.[1]);
  }, [error, messages, serverNames, setError]);
}

/** After a refusal the messages stay, but only the fields' own rules say whether the form is valid. */
export function useRulesAfterRefusal<Values extends FieldValues>({ trigger }: FormStore<Values>): void {
  const error = useSelector(selectSessionError);
  useEffect(() => {
    if (error) {
      void trigger([]);
    }
  }, [trigger, error]);
}

/** The caption under a one-time code, and a function that forgets the error behind it. */
export function useErrorMessage(): [string | undefined, () => void] {
  const i18n = useI18n();
  const dispatch = useDispatch();
  const error = useSelector(selectSessionError);
  const forget = useCallback(() => {
    dispatch({ type: SessionActionKey.SET_ERROR, error: null });
  }, [dispatch]);
  return [error ? getCodeErrorText(i18n, error) : undefined, forget];
}
