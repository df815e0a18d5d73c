import { useBrandName, useShouldShowPartialWalletPayment, useWalletTopUpInfoConfig } from "src/api/settings";
import { _ } from "src/core";
import { WalletInformationSectionKey } from "src/domain";
import { HighlightedText } from "src/generic";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { paragraphWithEmphasis } from "../textStyles";
import { CreditUsageExample } from "./CreditUsageExample";

const DRAWING_WIDTH = Math.min(342, Dimensions.screenWidth - 2 * Dimensions.primarySpacing);

const Paragraph = ({ text }: { text: string }) => <HighlightedText text={text} {...paragraphWithEmphasis} />;

const Paying = () => (
  <>
    <Paragraph
      text={_('In the payment selection, simply <em>activate "Use wallet credit"</em> to pay the amount.')}
    />
    {useShouldShowPartialWalletPayment() && (
      <Paragraph
        text={_(
          "In case you don’t have enough wallet credit to pay in full, you can opt for using the remaining credit and then finalise payment with other available payment methods.",
        )}
      />
    )}
    <CreditUsageExample />
  </>
);

function ToppingUp() {
  const config = useWalletTopUpInfoConfig();
  return config ? (
    <>
      <Paragraph text={config.description} />
      <Text category="s2">{_("Important to know")}</Text>
      <Paragraph
        text={_(
          "Your wallet balance will be updated the following business day and it will be valid for {0}.",
          {
            0: config.balanceValidity,
          },
        )}
      />
    </>
  ) : null;
}

/** What one row of the wallet's help explains. */
export function SectionContent({ sectionKey }: { sectionKey: WalletInformationSectionKey }) {
  const brandName = useBrandName();
  switch (sectionKey) {
    case WalletInformationSectionKey.WALLET_PAYMENT:
      return <Paying />;
    case WalletInformationSectionKey.WALLET_TOP_UP:
      return <ToppingUp />;
    case WalletInformationSectionKey.BALANCE_EXPIRATION:
      return (
        <>
          <Paragraph text={_("Each top-up will have its own expiration date.")} />
          <Paragraph
            text={_(
              "Under <em>{brandName} Wallet</em> balance on the previous page, you will see the next amount that is about to expire.",
              { brandName },
            )}
          />
        </>
      );
    case WalletInformationSectionKey.REFUNDS:
      return (
        <>
          <Paragraph
            text={_(
              "In case you need a refund for one of the {brandName} products you bought, the money will be returned to your <em>{brandName} Wallet</em> and you will be able to reuse them for posting or upgrading your ads.",
              { brandName },
            )}
          />
          <Icon name={Icons.REFUNDS_ILLUSTRATION} width={DRAWING_WIDTH} height={93} />
        </>
      );
    case WalletInformationSectionKey.UNSUCCESSFUL_TRANSACTION:
      return (
        <Paragraph
          text={_(
            "In case of an unsuccessful transaction, your credit will be restored to your <em>{brandName} Wallet</em> within 24h.",
            { brandName },
          )}
        />
      );
  }
}
