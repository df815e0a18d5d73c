interface CloudFunctionCall {
  /** The region that runs the function, as "europe-west1". */
  region: string;
  name: string;
  data: Readonly<Record<string, unknown>>;
  /** Proves who is signed in. */
  idToken?: string;
  /** Names the device for push messages. */
  messagingToken?: string;
}

export interface CloudFunctions {
  /** Answers the function's result, or nothing where there are no functions. */
  call(call: CloudFunctionCall): Promise<unknown>;
}
