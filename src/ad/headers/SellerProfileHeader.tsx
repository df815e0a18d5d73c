import { useState } from "react";
import { StyleSheet } from "react-native";
import { withChatGuardHOC } from "src/chat/client";
import { useBlockUserAction } from "src/chat/hooks";
import { _ } from "src/core";
import { BackHeader, MoreMenuDropdown } from "src/generic";
import { ListItem } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { interactions } from "src/platform/interactions";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageSection, PageType } from "src/tracking";

const blockEvent = createScreenTrackingEvent(
  PageType.SELLER_PROFILE,
  EventName.SELLER_PROFILE_BLOCK_USER,
  PageSection.HEADER,
);

const BlockUserOption = withChatGuardHOC(function BlockUserOption(props: {
  sellerExternalID: string;
  onChosen: () => void;
}) {
  const { text, isLoading, updateBlockingInfo } = useBlockUserAction(props.sellerExternalID, blockEvent);
  const toggle = () => {
    props.onChosen();
    updateBlockingInfo();
  };
  return (
    <ListItem
      testID="updateBlockingInfoButton"
      title={text}
      disabled={isLoading}
      style={styles.option}
      onPress={toggle}
    />
  );
});

function MoreMenu({ sellerExternalID }: { sellerExternalID: string }) {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  const report = () => {
    setOpen(false);
    // An iPhone may lose a sheet that opens while the menu closes.
    interactions.runAfter(() =>
      navigation.navigate(ModalRoutes.REPORT_USER_FORM, { userExternalID: sellerExternalID }),
    );
  };
  return (
    <MoreMenuDropdown visible={isOpen} onVisibilityChanged={() => setOpen(!isOpen)}>
      <ListItem testID="reportUserButton" title={_("Report user")} style={styles.option} onPress={report} />
      <BlockUserOption sellerExternalID={sellerExternalID} onChosen={() => setOpen(false)} />
    </MoreMenuDropdown>
  );
}

interface SellerProfileHeaderProps {
  /** Absent while the seller loads or is unknown. */
  sellerExternalID?: string;
  title?: string;
  hideOptions?: boolean;
}

export const SellerProfileHeader = ({
  sellerExternalID,
  title = "",
  hideOptions,
}: SellerProfileHeaderProps) => (
  <BackHeader
    title={title}
    accessoryRight={
      sellerExternalID && !hideOptions ? <MoreMenu sellerExternalID={sellerExternalID} /> : undefined
    }
  />
);

const styles = StyleSheet.create({ option: { width: Dimensions.screenWidth / 2 } });
