/*
 * Lists the possible buyers of an ad and records the sale to the one tapped. With the chat, the
 * IDs of those who wrote about the ad come from the chat first, then the backend is asked for
 * their records, and the list appears once both have ended. Without it the plain list stands alone
 * with its two general rows. Every row either dispatches the sale at once or, for a buyer from
 * outside, opens the modal that asks for the place.
 */
import { type ReactNode, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason, useIsResourceInErrorState } from "src/api";
import { useBrandName } from "src/api/settings";
import { withChatGuardHOC } from "src/chat/client";
import { NexilChatSDK } from "src/chatsdk";
import { _, addTestID, EMPTY_ARRAY, Resource, useSelector } from "src/core";
import { type Ad, SoldType, type UserDetails } from "src/domain";
import { ErrorMessageWithRetry, LoadingWithText, TinyDivider } from "src/generic";
import { Icon, Text, Touchable } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { markAdAsSoldAction } from "../actions";
import { selectBuyerUsers, selectIsClosingAd } from "../selectors";

/**
 * Each row watches the closing state, so while one sale is being recorded all rows are disabled
 * and a second tap cannot record another.
 */
function BuyerListItem({ name, onPress }: { name: string; onPress(): void }) {
  return (
    <>
      <TinyDivider />
      <Touchable
        disabled={useSelector(selectIsClosingAd)}
        onPress={onPress}
        style={styles.row}
        {...addTestID("buyerListItem")}
      >
        <Icon
          name={Icons.AVATAR}
          width={2 * Dimensions.iconSecondary}
          height={2 * Dimensions.iconSecondary}
        />
        <Text appearance="hint" style={styles.name}>
          {name}
        </Text>
      </Touchable>
    </>
  );
}

/**
 * The users are optional because the same props serve the plain list without the chat, which then
 * falls back to an empty list.
 */
interface BuyerListProps {
  ad: Ad;
  users?: readonly UserDetails[];
  /** Stands beneath the buyers. */
  children?: ReactNode;
}

/**
 * The two general rows come first and do not depend on the users, so a sale can be recorded even
 * when nobody wrote.
 */
function PlainBuyerList({ ad, users = EMPTY_ARRAY, children }: BuyerListProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const brandName = useBrandName();
  // Lives here and not in the modal, which gets the value and the setter in its params. The list
  // stays mounted beneath, so the place is still there when the modal opens again.
  const [place, setPlace] = useState("");
  // Null stands for a buyer on the platform whom the seller does not name; a listed user is passed
  // by external ID.
  const sellTo = (buyer: string | null) => dispatch(markAdAsSoldAction(ad, buyer, SoldType.INSIDE_KIVO));
  return (
    <ScrollView>
      <Text category="h5" role="heading" style={styles.title}>
        {_("Who bought your ad?")}
      </Text>
      <BuyerListItem name={_("Someone from {brandName}", { brandName })} onPress={() => sellTo(null)} />
      <BuyerListItem
        name={_("Someone outside {brandName}", { brandName })}
        onPress={() => navigation.navigate(ModalRoutes.SOLD_OUTSIDE, { ad, place, onPlaceChosen: setPlace })}
      />
      {users.map(({ externalID, name }) => (
        <BuyerListItem
          key={externalID}
          name={name || _("{brandName} User", { brandName })}
          onPress={() => sellTo(externalID)}
        />
      ))}
      {children}
    </ScrollView>
  );
}

/** Everybody who wrote to the seller about this very ad; null until the chat and the backend have answered. */
function useBuyers(adXID: string) {
  const dispatch = useDispatch();
  // First of the two steps: yields only IDs, with no names to show, hence the request for the
  // records below.
  const { userXIDs, isLoading, error, reload } = NexilChatSDK.useBuyersForAd({
    adXID,
    includeContacts: false,
  });
  // Runs again when the array of IDs changes identity, even with equal contents, so the chat hook
  // has to keep it stable between renders or each render would send a new request.
  useEffect(() => {
    if (!isLoading) {
      // Sent for an empty list too. The selector returns null until a request for exactly these
      // IDs has ended, so skipping it would leave an ad without buyers loading forever.
      dispatch(
        loadResource(Resource.BUYER_USERS, ResourceFetchReason.FULL_FOREGROUND_REFRESH, {
          externalIDs: userXIDs,
        }),
      );
    }
  }, [dispatch, isLoading, userXIDs]);
  // While the chat loads, the users are null whatever the store holds. After that the selector
  // compares the joined IDs, so records fetched for "a,b" are not shown for "a,c". A failure of
  // either step sets the same flag.
  return {
    users: useSelector((state) => (isLoading ? null : selectBuyerUsers(state, userXIDs))),
    hasFailed: useIsResourceInErrorState(Resource.BUYER_USERS) || error !== undefined,
    reload,
  };
}

function BuyerListFromChat({ ad }: { ad: Ad }) {
  const { users, hasFailed, reload } = useBuyers(ad.externalID);
  // An empty array is truthy, so an ad without buyers gets the list and only null keeps the
  // loading text. After a failure the error stands beneath the rows, which can still be used.
  return users ? (
    <PlainBuyerList ad={ad} users={users}>
      {hasFailed && <ErrorMessageWithRetry subtitle={_("buyers")} onRetryPress={reload} />}
    </PlainBuyerList>
  ) : (
    <LoadingWithText text={_("Loading ...")} />
  );
}

/** Without the chat, the sale can still be recorded, only not whom it went to. */
export const BuyerList = withChatGuardHOC(BuyerListFromChat, PlainBuyerList);

const { primarySpacing, secondarySpacing } = Dimensions;
const styles = StyleSheet.create({
  title: { padding: primarySpacing },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: secondarySpacing,
    paddingHorizontal: primarySpacing,
    paddingVertical: secondarySpacing,
  },
  name: { flex: 1 },
});
