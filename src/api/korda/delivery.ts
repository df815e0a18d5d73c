import {
  type AddressInformation,
  type DeliveryConstraints,
  type DeliveryOrderDocument,
  DeliveryOrderState,
  type DeliveryOrderStatus,
  type DeliveryRequestDTO,
  type SellingDeliveryListingDocument,
} from "src/domain";
import * as records from "../records";
import { path } from "./path";
import { PurchasesClient } from "./purchases";

interface OfUser {
  userExternalID: string;
}

/** Buying with delivery, and the address book. */
export abstract class DeliveryClient extends PurchasesClient {
  async deliveryConstraints(): Promise<DeliveryConstraints> {
    return this.getJSON("/api/delivery/config", undefined, this.getRequestOptions());
  }

  async getBuyerDeliveryOffers(
    userExternalID: string,
    status: DeliveryOrderState,
    adExternalId?: string | null,
  ): Promise<DeliveryOrderDocument[]> {
    return this.getList(
      path`/api/delivery/user/${userExternalID}/offers`,
      { status, adExternalId },
      this.getRequestOptions(),
      records.buyingOrder,
    );
  }

  async activeBuyerDeliveryOrders(
    query: OfUser & { adExternalID?: string | null },
  ): Promise<DeliveryOrderDocument[]> {
    return this.getBuyerDeliveryOffers(query.userExternalID, DeliveryOrderState.ACTIVE, query.adExternalID);
  }

  async archivedBuyerDeliveryOrders({ userExternalID }: OfUser): Promise<DeliveryOrderDocument[]> {
    return this.getBuyerDeliveryOffers(userExternalID, DeliveryOrderState.ARCHIVED);
  }

  async activeSellingDeliveryOrders({ userExternalID }: OfUser): Promise<SellingDeliveryListingDocument[]> {
    return this.getDeliveredListings(userExternalID, DeliveryOrderState.ACTIVE);
  }

  async archivedSellingDeliveryOrders({ userExternalID }: OfUser): Promise<SellingDeliveryListingDocument[]> {
    return this.getDeliveredListings(userExternalID, DeliveryOrderState.ARCHIVED);
  }

  private async getDeliveredListings(
    userExternalID: string,
    status: DeliveryOrderState,
  ): Promise<SellingDeliveryListingDocument[]> {
    return this.getList(
      path`/api/delivery/user/${userExternalID}/listings`,
      { status },
      this.getRequestOptions(),
      records.deliveredListing,
    );
  }

  async sellingDeliveryOrdersDetails(query: {
    adExternalID: string;
    status?: DeliveryOrderState;
  }): Promise<DeliveryOrderDocument[]> {
    return this.getList(
      path`/api/delivery/listing/${query.adExternalID}/offers`,
      { status: query.status },
      this.getRequestOptions(),
      records.sellingOrder,
    );
  }

  async requestDelivery(request: {
    requestDetails: DeliveryRequestDTO;
    adExternalID: string;
  }): Promise<DeliveryOrderDocument> {
    return this.postJSON(
      path`api/delivery/listing/${request.adExternalID}/offers`,
      request.requestDetails,
      this.getRequestOptions(),
    );
  }

  async offerActions(
    answer: OfUser & { orderID: number; offerAction: { status: DeliveryOrderStatus } },
  ): Promise<null> {
    return this.patchJSON(
      path`/api/delivery/user/${answer.userExternalID}/offers/${answer.orderID}`,
      answer.offerAction,
      this.getRequestOptions(),
    );
  }

  async addresses({ externalID }: { externalID: string }): Promise<AddressInformation[]> {
    return this.getList(
      path`api/user/${externalID}/addressBook`,
      undefined,
      this.getRequestOptions(),
      records.address,
    );
  }

  async submitAddress(submission: OfUser & { address: object }): Promise<AddressInformation> {
    return this.postJSON(
      path`api/user/${submission.userExternalID}/addressBook`,
      submission.address,
      this.getRequestOptions(),
    );
  }

  async changeAddress(
    change: OfUser & { addressID: number; isDefault?: boolean; isDeleted?: boolean; address?: object },
  ): Promise<null> {
    return this.patchJSON(
      path`api/user/${change.userExternalID}/addressBook/${change.addressID}`,
      { is_default: change.isDefault, is_deleted: change.isDeleted, ...change.address },
      this.getRequestOptions(),
    );
  }
}
