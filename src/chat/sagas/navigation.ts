import { type AppSettings, isAllowedHost } from "src/api/settings";
import { SagaContextKeys, select } from "src/core";
import {
  deepLinkNavigate,
  ModalRoutes,
  navigate,
  openAgencyProfile,
  openSellerProfile,
} from "src/navigation";
import { selectUserExternalID } from "src/session";
import { EventName, trackAdEvent } from "src/tracking";
import { getContext, put, type SagaGenerator } from "typed-redux-saga";
import type { navigateToContactProfile, openChatLink } from "../actions";
import { ALSO_CONNECTING, buildSelectActiveRoomAd, withChatGuardSaga } from "../client";
import { createHeaderEvent } from "../headerEvent";
import { openExternalChatLink, toWebAddress } from "../links";
import type { PayloadOf } from "../types";

export function* chatLinkSaga({ link, senderXID }: PayloadOf<typeof openChatLink>): SagaGenerator<void> {
  const address = toWebAddress(link);
  if (!address) {
    return;
  }
  const { allowedHosts } = yield* getContext<AppSettings>(SagaContextKeys.SETTINGS);
  if (isAllowedHost(new URL(address).hostname, allowedHosts)) {
    yield* put(deepLinkNavigate(address));
  } else if (senderXID === (yield* select(selectUserExternalID))) {
    openExternalChatLink(link);
  } else {
    navigate(ModalRoutes.CHAT_EXTERNAL_LINK_MODAL, { link });
  }
}

export const navigateToSellerProfileSaga = withChatGuardSaga(function* ({
  contactXID,
  agencyExternalID,
}: PayloadOf<typeof navigateToContactProfile>) {
  const ad = yield* select(buildSelectActiveRoomAd());
  if (ad) {
    yield* put(
      trackAdEvent(createHeaderEvent(EventName.AD_SELLER_PROFILE_CLICK), ad, { seller_ids: contactXID }),
    );
  }
  if (agencyExternalID) {
    openAgencyProfile(agencyExternalID);
  } else {
    openSellerProfile(contactXID);
  }
}, ALSO_CONNECTING);
