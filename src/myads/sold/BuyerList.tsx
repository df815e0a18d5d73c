import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { useBrandName } from "src/api/settings";
import { withChatGuardHOC } from "src/chat/client";
import { NexilChatSDK } from "src/chatsdk";
import { _, addTestID, EMPTY_ARRAY, Resource, useSelector } from "src/core";
import { type Ad, SoldType, type UserDetails } from "src/domain";
import { LoadingWithText, TinyDivider } from "src/generic";
import { Icon, Text, Touchable } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { markAdAsSoldAction } from "../actions";
import { selectBuyerUsers, selectIsClosingAd } from "../selectors";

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

function PlainBuyerList({ ad, users = EMPTY_ARRAY }: { ad: Ad; users?: readonly UserDetails[] }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const brandName = useBrandName();
  const [place, setPlace] = useState("");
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
    </ScrollView>
  );
}

/** Everybody who wrote to the seller about this very ad; null until the chat and the backend have answered. */
function useLoadBuyerUsersForAdOnMount(adXID: string): readonly UserDetails[] | null {
  const dispatch = useDispatch();
  const { userXIDs, isLoading } = NexilChatSDK.useBuyersForAd({ adXID, includeContacts: false });
  useEffect(() => {
    if (!isLoading) {
      dispatch(
        loadResource(Resource.BUYER_USERS, ResourceFetchReason.FULL_FOREGROUND_REFRESH, {
          externalIDs: userXIDs,
        }),
      );
    }
  }, [dispatch, isLoading, userXIDs]);
  return useSelector((state) => (isLoading ? null : selectBuyerUsers(state, userXIDs)));
}

function BuyerListFromChat({ ad }: { ad: Ad }) {
  const users = useLoadBuyerUsersForAdOnMount(ad.externalID);
  return users ? <PlainBuyerList ad={ad} users={users} /> : <LoadingWithText text={_("Loading ...")} />;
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
