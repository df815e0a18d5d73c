import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import type { FieldValues } from "react-hook-form";
import { useDispatch } from "react-redux";
import type { FormStore } from "src/generic/forms";
import { SessionActionKey } from "src/session/constants";

/** Whoever comes to the screen, or back to it, finds no old complaints. */
export function useCleanForm<Values extends FieldValues>({ clearErrors, trigger }: FormStore<Values>): void {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch({ type: SessionActionKey.SET_ERROR, error: null });
      clearErrors();
      // Marks no field, but works out anew whether the form is valid.
      void trigger([]);
    }, [dispatch, clearErrors, trigger]),
  );
}
