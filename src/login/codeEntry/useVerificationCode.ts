import { useCallback, useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import type { VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import { isLoginReason, VerificationCodeActions } from "../constants";
import { useErrorMessage } from "../forms";

interface VerificationCode {
  value: string;
  onChange: (code: string) => void;
  onSubmit: () => void;
  /** A check is on its way, or has ended well. */
  disabled: boolean;
  /** Null until a code has been checked. */
  isValid: boolean | null;
  errorCaption?: string;
}

/**
 * Whoever waits for the code hears of it when the screen goes without a right one, however it goes. A login that is still
 * being checked then goes on, and may yet sign the person in.
 */
function useCancelOnLeave(target: string, reason: VerificationCodeReason) {
  const dispatch = useDispatch();
  const hasLeft = useRef(false);
  const mayBeRight = useRef(false);
  const cancel = useCallback(
    () => dispatch({ type: VerificationCodeActions.CANCEL, target, reason }),
    [dispatch, target, reason],
  );
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      if (!mayBeRight.current) {
        cancel();
      }
    };
  }, [cancel]);
  return {
    onCheck() {
      mayBeRight.current = isLoginReason(reason);
    },
    onChecked(isRight: boolean) {
      if (hasLeft.current && mayBeRight.current && !isRight) {
        cancel();
      }
      mayBeRight.current = isRight;
    },
  };
}

/** What a screen holds of a one-time code while it is typed and checked. Give each target a component of its own. */
export function useVerificationCode(
  target: string,
  targetType: VerificationCodeTargetType,
  reason: VerificationCodeReason,
  password?: string,
): VerificationCode {
  const dispatch = useDispatch();
  const [errorCaption, forgetError] = useErrorMessage();
  const [value, setValue] = useState("");
  const [isValid, setValid] = useState<boolean | null>(null);
  const [disabled, setDisabled] = useState(false);
  const { onCheck, onChecked } = useCancelOnLeave(target, reason);

  useEffect(forgetError, [forgetError]);

  const onChange = useCallback(
    (code: string) => {
      setValue(code);
      if (code && isValid === false) {
        setValid(null);
        forgetError();
      }
    },
    [isValid, forgetError],
  );

  const onValidate = (outcome: boolean) => {
    onChecked(outcome);
    setValue("");
    setValid(outcome);
    // What waited for a right code may take a while to leave the screen; another code has no use by then.
    setDisabled(outcome);
  };
  const onSubmit = () => {
    onCheck();
    setDisabled(true);
    dispatch({
      type: VerificationCodeActions.CHECK_CODE,
      target,
      targetType,
      reason,
      code: value,
      password,
      onValidate,
    });
  };
  // Asking for another code clears the error; the field may not stay red without a word.
  const isRefused = isValid === false && errorCaption !== undefined;
  return { value, onChange, onSubmit, disabled, isValid: isRefused ? false : isValid || null, errorCaption };
}
