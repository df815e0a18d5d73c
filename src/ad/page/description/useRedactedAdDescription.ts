import { useCallback, useMemo, useState } from "react";
import { useDispatch } from "react-redux";
import { _, leftToRight, useSelector } from "src/core";
import { type Ad, AdContactInfoRole, AdUtils, hasRole } from "src/domain";
import { decodeCharacterReferences } from "src/generic";
import { useCanActiveUserEditAd } from "src/session";
import { contactByPhone } from "../../actions";
import { ContactActionType, IN_AD_BODY } from "../../constants";
import { selectNeedsLogin, selectNumberOfAd } from "../../contact/rules";
import { useKept } from "../memory";
import { toMarkup } from "./markup";

/** The description with a button where the backend took a number out. */
export function useRedactedAdDescription(ad: Ad): { redactedDescription: string; onPhonePress: () => void } {
  const dispatch = useDispatch();
  const wasRevealed = useKept("isRevealed", false);
  const [isRevealed, setRevealed] = useState(wasRevealed.current);
  const ownNumber = useCanActiveUserEditAd(ad) && ad.contactInfo.mobile;
  const needsLogin = useSelector((state) => selectNeedsLogin(state, ContactActionType.PHONE, ad));
  const revealedNumber = useSelector((state) => isRevealed && !needsLogin && selectNumberOfAd(state, ad));

  const number = revealedNumber || ownNumber;
  const invitation = hasRole(ad.contactInfo, AdContactInfoRole.PHONE) ? _("See phone number") : "";
  const phoneText = number ? leftToRight(number) : invitation;
  const text = AdUtils.isFullAd(ad) ? (ad.description ?? "") : "";
  return {
    redactedDescription: useMemo(
      () => toMarkup(decodeCharacterReferences(text), phoneText),
      [text, phoneText],
    ),
    onPhonePress: useCallback(() => {
      wasRevealed.current = !needsLogin;
      setRevealed(!needsLogin);
      dispatch(contactByPhone(IN_AD_BODY, ad));
    }, [dispatch, wasRevealed, needsLogin, ad]),
  };
}
