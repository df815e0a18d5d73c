export * from "./catalogue";
export * from "./oneAd";
export * from "./paymentSuccess";
