import "src/platform/testing";
import { expect, it } from "vitest";
import { parseYoutubeLink } from "./parseYoutubeLink";
import { createPlayerPage, isPlayerError } from "./playerPage";

it.each([
  ["https://www.youtube.com/watch?v=abc&t=5", "abc"],
  ["https://WWW.YOUTUBE.com/watch?t=5", undefined],
  ["https://youtu.be/abc?t=5", "abc"],
  ["https://youtu.be/abc/", undefined],
  ["https://m.youtube.com/shorts/abc", "abc"],
  ["https://www.youtube.com/embed/abc?rel=0", "abc"],
  ["https://www.youtube.com/c/channel", undefined],
  ["https://video.example/watch?v=abc", undefined],
  ["no link", undefined],
])("the video of %s is %s", (link, id) => {
  expect(parseYoutubeLink(link)).toBe(id);
});

it("keeps an id from an ad's link inside its literal", () => {
  const videoID = '"});alert(1);//</script><script>alert(2)</script>';
  const page = createPlayerPage({ videoID, width: 100, height: 50 });
  expect(page.match(/<script/g)).toHaveLength(1);
  const literal = page.match(/videoId: (".*"),/)?.[1] ?? "";
  expect(JSON.parse(literal)).toBe(videoID);
});

it.each([
  ['{"eventType":"playerError","data":5}', true],
  ['{"eventType":"ready"}', false],
  ["null", false],
  ["playerError", false],
])("the message %s tells of a failure: %s", (message, expected) => {
  expect(isPlayerError(message)).toBe(expected);
});
