import { toScriptLiteral, VIDEO } from "src/core";

const PlayerEvent = { PLAYER_ERROR: "playerError" } as const;

interface PlayerPageOptions {
  videoID: string;
  width: number;
  height: number;
}

/** The page that loads the video site's own player. */
export const createPlayerPage = ({ videoID, width, height }: PlayerPageOptions): string => `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=${width}">
<style>
body { margin: 0; background: black; }
#frame { position: relative; width: 100%; height: ${height}px; }
#player { position: absolute; top: 0; left: 0; width: 100%; height: 100%; }
</style>
</head>
<body>
<div id="frame"><div id="player"></div></div>
<script>
function fail(data) {
  window.ReactNativeWebView.postMessage(JSON.stringify({ eventType: ${toScriptLiteral(PlayerEvent.PLAYER_ERROR)}, data: data }));
}
// Nothing else tells of a script that arrives damaged.
window.onerror = function (message) {
  fail(message);
  return true;
};
function onYouTubeIframeAPIReady() {
  window.onerror = null;
  new YT.Player("player", {
    height: "${height}",
    width: "${width}",
    videoId: ${toScriptLiteral(videoID)},
    playerVars: { playsinline: 1, autoplay: 1 },
    events: { onError: function (event) { fail(event.data); } },
  });
}
var api = document.createElement("script");
api.src = ${toScriptLiteral(VIDEO.playerScriptURL)};
api.onerror = function () { fail("unreachable"); };
var first = document.getElementsByTagName("script")[0];
first.parentNode.insertBefore(api, first);
</script>
</body>
</html>`;

export function isPlayerError(message: string): boolean {
  try {
    return JSON.parse(message)?.eventType === PlayerEvent.PLAYER_ERROR;
  } catch {
    return false;
  }
}
