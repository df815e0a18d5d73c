/** What can be read, by address. */
export const LISTS: Readonly<Record<string, string>> = {
  "/sandbox/people": "People to sign in as, and their password",
  "/sandbox/codes": "One-time codes that were sent by e-mail, text message or call",
  "/sandbox/requests": "Everything that the services were asked",
  "/sandbox/push": "Phones that take push messages, and the messages",
  "/sandbox/chat/log": "Handshakes, calls and events of the chat's sockets",
  "/sandbox/analytics": "What analytics, engagement, social events and performance monitoring were told",
  "/sandbox/ingest": "Views and leads of ads and banners",
  "/sandbox/scores": "Live cricket scores, and how many apps follow them",
  "/sandbox/display-ads": "Requests for display ads, and what was shown and pressed",
  "/sandbox/verification": "People who wait for their identity to be verified",
  "/sandbox/reports": "Crash reports",
  "/sandbox/switches": "Rules and switches that are set",
  "/sandbox/challenge": "Who must prove to be a person",
};

interface NamedSwitch {
  effect: string;
  /** JSON. */
  example: string;
}

export const NAMED_SWITCHES: Readonly<Record<string, NamedSwitch>> = {
  flags: { effect: "Values of the remote configuration", example: '{"MaintenanceMode": true}' },
  accessTokenLife: { effect: "Seconds until an access token expires", example: "5" },
  refreshTokenLife: { effect: "Seconds until a refresh token expires", example: "60" },
  rotateRefreshTokens: { effect: "A refresh token that is used twice ends the session", example: "true" },
  olderIdentityServer: { effect: "Logins are refused as by older identity servers", example: "true" },
  incompleteAccounts: { effect: "Accounts count as not fully set up", example: "true" },
  pageOrigins: {
    effect: "Pages of other origins that may use the identity server",
    example: '["https://app.example"]',
  },
  codeLife: { effect: "Seconds until a one-time code expires", example: "10" },
  holdTextMessages: { effect: "Phones get no text messages", example: "true" },
  mostFavorites: { effect: "How many favourites a user may have", example: "3" },
  captchaEvent: { effect: "How the next captcha ends without a token", example: '"close-callback"' },
  moderationDelay: {
    effect: "Milliseconds until a posted ad goes live; false: it waits",
    example: "false",
  },
  refuseVerification: { effect: "Documents of identity cannot be read", example: "true" },
  ordersADay: { effect: "How many orders a person may place within a day", example: "0" },
  exchangeRates: { effect: "What a dollar is worth in each currency", example: '{"USD": 1}' },
};

/** What has no form. */
export const SCRIPT_CALLS: readonly (readonly [call: string, what: string])[] = [
  [
    "GET, PATCH /sandbox/data/{ads, users, profiles, purchases or deliveryOrders}/{key}",
    "Reads or changes a record",
  ],
  [
    'POST /sandbox/switches/search {"action": "hang", "kind": "facets", "times": 1}',
    "Slows, fails or hangs searches; DELETE ends it",
  ],
  [
    `PUT /sandbox/display-ads {"mode": "fill", "kind": "interstitial", "delay": 0}`,
    "Display ads fill, noFill, fail, hang or come with noImage",
  ],
  ["POST /sandbox/orders/{order}/settle", "Confirms a payment that was left pending"],
  ['POST /sandbox/wallets/{user}/credits {"value": 20}', "Adds money to a wallet and tells its owner"],
  [
    'POST /sandbox/chat/call {"userXID": "…", "name": "send_message", "request": {…}}',
    "Makes a chat call as any user",
  ],
  [
    'POST /sandbox/chat/drop {"userXID": "…", "how": "close", "silent" or "expire"}',
    "Ends a user's chat sockets",
  ],
  [
    'POST /sandbox/chat/fault {"userXID": "…", "name": "load_room", "code", "delay" or "silent": …, "times": 1}',
    'Refuses chat calls, or delays or loses their replies; "connect" names the handshake; DELETE ends it',
  ],
  [
    'POST /sandbox/chat/echo {"order": "after", "before" or "never"}',
    "When senders hear of their own messages",
  ],
  ['POST /sandbox/sms {"text": "…"}', "Sends a text message to the phone of this browser"],
];
