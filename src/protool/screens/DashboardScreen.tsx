import { _ } from "src/core";
import { ScrollArea } from "src/generic";
import { ProtoolRoutes } from "src/navigation";
import { DashboardNavigationSection } from "../dashboard/DashboardNavigationSection";
import { ProToolScreen } from "./screenHeader";

export default function DashboardScreen() {
  return (
    <ProToolScreen title={_("Protool")} route={ProtoolRoutes.DASHBOARD}>
      <ScrollArea bounces={false}>
        <DashboardNavigationSection />
      </ScrollArea>
    </ProToolScreen>
  );
}
