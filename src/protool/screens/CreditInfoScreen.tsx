import { View } from "react-native";
import { _, useSelector } from "src/core";
import { Divider } from "src/kit";
import { ProtoolRoutes } from "src/navigation";
import { selectIsUserProAdmin } from "src/session";
import { useCardFrame } from "../components/cardFrame";
import { ConsumptionLogList } from "../consumption/components/ConsumptionLogList";
import { CreditConsumptionOwnerButtonsGroup } from "../consumption/components/CreditConsumptionOwnerButtonsGroup";
import { ExpendedCreditSummary } from "../credits/components/ExpendedCreditSummary";
import { ProToolScreen } from "./screenHeader";

export default function CreditInfoScreen() {
  const isAdmin = useSelector(selectIsUserProAdmin);
  return (
    <ProToolScreen title={_("Credit Info")} route={ProtoolRoutes.CREDITS}>
      <ConsumptionLogList>
        <View style={useCardFrame()}>
          <ExpendedCreditSummary />
        </View>
        <Divider appearance="tiny" />
        {isAdmin && <CreditConsumptionOwnerButtonsGroup />}
      </ConsumptionLogList>
    </ProToolScreen>
  );
}
