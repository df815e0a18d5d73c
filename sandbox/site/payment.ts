import type { Context, Hono } from "hono";
import { Desk } from "../backend/desk.ts";
import type { Language } from "../backend/language.ts";
import { payOrder, pricedLines, totalOf } from "../backend/payments.ts";
import { existing } from "../backend/refusal.ts";
import { requireOwner } from "../backend/session.ts";
import { balanceOf, creditsOf } from "../backend/wallet.ts";
import type { Sandbox } from "../sandbox.ts";
import type { Order } from "../store/index.ts";
import { escapeHTML, renderPage } from "./layout.ts";
import { hidesHeader, renderAmount, shopPages } from "./shop.ts";
import { textsIn } from "./texts.ts";

const PAGE = "/payment-selection/:order{[0-9]+}";
const SUCCESS = "/payments/packages/consume/ALL/success";

/** The form sends back what it showed, so that an order or a price that changed meanwhile is not paid unseen. */
const summaryOf = (desk: Desk, order: Order) =>
  [...order.lines.map(({ offerID, quantity }) => `${offerID}x${quantity}`), totalOf(desk, order)].join();

/**
 * Sends the form without a step in the browser's history, so that Back leaves the page in one press. After a lost
 * connection the page loads anew, which tells whether the payment went through.
 */
const SEND_IN_PLACE = `addEventListener("submit", async (event) => {
  event.preventDefault();
  const body = new URLSearchParams(new FormData(event.target, event.submitter));
  for (const button of event.target.querySelectorAll("button")) button.disabled = true;
  try {
    const answer = await fetch(location.href, { method: "POST", body });
    if (answer.redirected) return location.replace(answer.url);
    const page = new DOMParser().parseFromString(await answer.text(), "text/html");
    document.querySelector("main").replaceWith(page.querySelector("main"));
    scrollTo(0, 0);
  } catch {
    location.reload();
  }
});`;

function renderOrder(desk: Desk, order: Order, language: Language, hideHeader: boolean, notice = ""): string {
  const texts = textsIn(language);
  const balance = balanceOf(creditsOf(desk, order.userExternalID));
  const lines = pricedLines(desk, order, language).map(
    ({ name, quantity, currentPrice }) =>
      `<div class="row"><span>${quantity} × ${escapeHTML(name)}</span>${renderAmount(quantity * currentPrice, language)}</div>`,
  );
  return renderPage({
    language,
    title: texts.payment,
    hideHeader,
    content: `${notice && `<p role="alert">${notice}</p>`}
    <form method="post">
      <input type="hidden" name="shown" value="${escapeHTML(summaryOf(desk, order))}">
      <div class="soft">${texts.order} ${order.externalID}</div>
      ${lines.join("")}
      <div class="row total"><span>${texts.total}</span>${renderAmount(totalOf(desk, order), language)}</div>
      <label class="choice"><input type="checkbox" role="switch" name="wallet"${balance > 0 ? "" : " disabled"}>
        <span>${texts.useWallet}<br><span class="soft">${renderAmount(balance, language)} ${texts.available}</span></span></label>
      <div class="soft">${texts.byCard}</div>
      <button name="choice" value="pay">${texts.pay}</button>
      <button name="choice" value="later" class="quiet">${texts.payLater}</button>
      <div class="buttons">
        <button name="choice" value="decline" class="quiet">${texts.decline}</button>
        <button name="choice" value="cancel" class="quiet">${texts.cancel}</button>
      </div>
    </form>
    <script>${SEND_IN_PLACE}</script>`,
  });
}

/** Where orders are paid. Only a paid or pending order goes on to the address by which the app knows that it worked. */
export function paymentPages(sandbox: Sandbox): Hono {
  const desk = new Desk(sandbox);

  const ownOrder = (context: Context): Order => {
    const order = existing(desk.store.orders.get(context.req.param("order") ?? ""), "The order");
    requireOwner(desk, context, order.userExternalID);
    return order;
  };

  return shopPages((app, language, prefix) => {
    const texts = textsIn(language);
    const finish = (context: Context, order: Order) =>
      context.redirect(
        `${prefix}${SUCCESS}/${order.externalID}/payment${order.pending ? "?status=pending" : ""}`,
        303,
      );

    /** Who has chosen to pay later can still pay here. */
    const show = (context: Context, order: Order, notice?: string) =>
      order.paidAt === null
        ? context.html(renderOrder(desk, order, language, hidesHeader(context), notice))
        : finish(context, order);

    app.get(PAGE, (context) => show(context, ownOrder(context)));

    app.post(PAGE, async (context) => {
      const { choice, shown, wallet } = await context.req.parseBody();
      const order = ownOrder(context);
      if (order.paidAt !== null || shown !== summaryOf(desk, order)) {
        return show(context, order, texts.orderChanged);
      }
      const usesWallet = wallet !== undefined;
      switch (choice) {
        case "pay":
          return finish(context, payOrder(desk, order, usesWallet));
        case "later":
          return finish(context, desk.store.orders.put({ ...order, pending: { usesWallet } }));
        default:
          return show(context, order, choice === "decline" ? texts.declined : texts.cancelled);
      }
    });

    app.get(`${SUCCESS}/:number{[0-9]+}/payment`, (context) =>
      context.html(
        renderPage({ language, title: texts.paid, hideHeader: true, content: `<p>${texts.paidHint}</p>` }),
      ),
    );
  });
}
