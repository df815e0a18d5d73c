import { useState } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { BackHeader, MoreMenuDropdown } from "src/generic";
import { ListItem } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";

function MoreMenu({ sellerExternalID }: { sellerExternalID: string }) {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  const report = () => {
    setOpen(false);
    navigation.navigate(ModalRoutes.REPORT_USER_FORM, { userExternalID: sellerExternalID });
  };
  return (
    <MoreMenuDropdown visible={isOpen} onVisibilityChanged={() => setOpen(!isOpen)}>
      <ListItem testID="reportUserButton" title={_("Report user")} style={styles.option} onPress={report} />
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
