import { addTestID } from "src/core";
import { Text } from "src/kit";

export const VerificationCodeScreenTitle = ({ title }: { title: string }) => (
  <Text category="h2" role="heading" {...addTestID("verificationCodeScreenTitle")}>
    {title}
  </Text>
);
