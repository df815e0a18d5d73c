import { createContext, type ReactNode, useContext, useMemo, useState } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { MoreMenuDropdown } from "src/generic";
import { Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { SortType } from "../../constants";
import { SquareIcon } from "../SquareIcon";

const PaymentSortingContext = createContext<{
  sortType: SortType;
  setSortType: (sortType: SortType) => void;
}>({
  sortType: SortType.NEWEST_FIRST,
  setSortType() {
    throw new Error("setSortType not configured");
  },
});

export function PaymentSortingProvider({ children }: { children: ReactNode }) {
  const [sortType, setSortType] = useState<SortType>(SortType.NEWEST_FIRST);
  const sorting = useMemo(() => ({ sortType, setSortType }), [sortType]);
  return <PaymentSortingContext value={sorting}>{children}</PaymentSortingContext>;
}

export const usePaymentSortType = () => useContext(PaymentSortingContext).sortType;

function MenuOption({
  text,
  isSelected,
  onSelect,
}: {
  text: string;
  isSelected: boolean;
  onSelect: () => void;
}) {
  const backgroundColor = useTheme()["background-basic-color-3"];
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      focusInside
      onPress={onSelect}
      style={[styles.option, isSelected && { backgroundColor }]}
    >
      <Text category="p2">{text}</Text>
      {isSelected && (
        <SquareIcon name={Icons.CHECKMARK_OUTLINE} size={Dimensions.iconSecondary} color="text-basic-color" />
      )}
    </Touchable>
  );
}

export function SortPaymentsButton() {
  const { sortType, setSortType } = useContext(PaymentSortingContext);
  const [isOpen, setOpen] = useState(false);
  const option = (value: SortType, text: string) => (
    <MenuOption
      text={text}
      isSelected={value === sortType}
      onSelect={() => {
        setOpen(false);
        setSortType(value);
      }}
    />
  );
  return (
    <MoreMenuDropdown icon={Icons.SORTING} visible={isOpen} onVisibilityChanged={() => setOpen(!isOpen)}>
      {option(SortType.NEWEST_FIRST, _("Newest first"))}
      {option(SortType.OLDEST_FIRST, _("Oldest first"))}
    </MoreMenuDropdown>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: Dimensions.primarySpacing,
    minWidth: 170,
    minHeight: 48,
    paddingHorizontal: Dimensions.primarySpacing,
  },
});
