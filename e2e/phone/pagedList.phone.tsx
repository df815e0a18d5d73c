import { expect, jest, test } from "@jest/globals";
import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { ResourceActionStatus, ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import { PagedList } from "src/protool/components/PagedList";
import { inAppFrame } from "./appFrame";

jest.mock("src/api/fresh", () => ({ ...jest.requireActual<object>("src/api/fresh"), useFresh() {} }));

const rows = [{ externalID: "1" }, { externalID: "2" }];
const refresh = {
  status: ResourceActionStatus.LOADING,
  reason: ResourceFetchReason.BACKGROUND_REFRESH,
  params: null,
  error: null,
};

test.each([
  ["further rows wait for it", true, 1],
  ["all rows are there", false, 0],
])("during a refresh, the list of an agency ends with a spinner only if %s", (_case, hasMore, spinners) => {
  render(
    <PagedList
      testID="ads"
      resource={Resource.AGENCY_ADS}
      rows={rows}
      renderRow={({ externalID }) => <Text>{externalID}</Text>}
      fetch={refresh}
      hasMore={hasMore}
      load={() => {}}
      filters={null}
      Placeholder={Text}
      emptyText=""
    />,
    inAppFrame,
  );
  expect(screen.queryAllByLabelText("Loading")).toHaveLength(spinners);
});
