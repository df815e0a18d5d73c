import { StyleSheet } from "react-native";
import { ResourceFetchReason, useIsPulled, useIsResourceInErrorState } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource, useSelector } from "src/core";
import type { Payment } from "src/domain";
import { GraphicWithTitleAndMessage, List, LoadingWithText } from "src/generic";
import { useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Dimensions, Icons } from "src/theme";
import {
  useArePaymentsAwaited,
  useLoadMorePayments,
  useLoadPayments,
  useLoadPaymentsOnMount,
  usePayments,
} from "../../payments";
import { LoadFailure } from "../LoadFailure";
import { PaymentCard } from "./PaymentCard";
import { usePaymentSortType } from "./sorting";

const PaymentsPlaceholder = () => (
  <GraphicWithTitleAndMessage
    image={Icons.INVOICE}
    title={_("You don't have payments")}
    message={`${_("Haven't you tried out featured ads yet?")}\n ${_("Increase your views!")}`}
  />
);

/** A page that failed is missing at the end, a refresh at the top. */
function useFailurePlace(): "start" | "end" | null {
  const hasFailed = useIsResourceInErrorState(Resource.PAYMENTS);
  const wasNextPage =
    useSelector(({ payments }) => payments.fetch.reason) === ResourceFetchReason.LOAD_NEXT_PAGE;
  if (!hasFailed) {
    return null;
  }
  return wasNextPage ? "end" : "start";
}

const keyOf = ({ id }: Payment) => String(id);
const renderPayment = (payment: Payment) => <PaymentCard payment={payment} />;

export function PaymentsList() {
  const theme = useTheme();
  const payments = usePayments();
  const isRefreshing = useIsPulled(Resource.PAYMENTS);
  const sortType = usePaymentSortType();
  const refresh = useLoadPayments(sortType, ResourceFetchReason.USER_REFRESH);
  const loadMore = useLoadMorePayments();
  const failurePlace = useFailurePlace();
  const failure = <LoadFailure resource={Resource.PAYMENTS} subtitle={_("payments")} />;
  useLoadPaymentsOnMount(sortType);
  useFresh(Resource.PAYMENTS);
  if (useArePaymentsAwaited()) {
    return <LoadingWithText text={_("Loading payments...")} />;
  }
  return (
    <List
      resetCondition={sortType}
      {...addTestID("paymentsList")}
      rows={payments}
      keyOf={keyOf}
      renderRow={renderPayment}
      onEndReached={loadMore}
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={refresh}
          tintColor={theme["color-primary-default"]}
        />
      }
      header={failurePlace === "start" ? failure : null}
      whenEmpty={!failurePlace && <PaymentsPlaceholder />}
      footer={failurePlace === "end" ? failure : null}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: Dimensions.primarySpacing },
});
