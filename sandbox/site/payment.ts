import { Hono } from "hono";
import { Desk } from "../backend/desk.ts";
import type { Language } from "../backend/language.ts";
import { balanceOf, payOrder, pricedLines, totalOf, validCredits } from "../backend/payments.ts";
import type { Sandbox } from "../sandbox.ts";
import type { Order } from "../store/index.ts";
import { messageOf, renderMissing } from "./help.ts";
import { escapeHTML, renderPage } from "./layout.ts";
import { textsIn } from "./texts.ts";

const SUCCESS = "/payments/packages/consume/ALL/success/:number{[0-9]+}/payment";

const amount = (value: number) => `${value.toLocaleString("en", { minimumFractionDigits: 2 })} USD`;

function renderOrder(desk: Desk, order: Order, language: Language, hideHeader: boolean, error = ""): string {
  const texts = textsIn(language);
  const total = totalOf(desk, order);
  const balance = balanceOf(validCredits(desk.profile(order.userExternalID).wallet, desk.now()));
  const lines = pricedLines(desk, order, language).map(
    ({ name, quantity, currentPrice }) =>
      `<div class="row"><span>${quantity} × ${escapeHTML(name)}</span><span dir="ltr">${amount(quantity * currentPrice)}</span></div>`,
  );
  return renderPage({
    language,
    title: texts.payment,
    hideHeader,
    content: `${error && `<p role="alert">${escapeHTML(error)}</p>`}
    <form method="post">
      <div class="soft">${texts.order} ${order.externalID}</div>
      ${lines.join("")}
      <div class="row total"><span>${texts.total}</span><span dir="ltr">${amount(total)}</span></div>
      <label class="choice"><input type="radio" name="source" value="checkout" checked>${texts.checkout}</label>
      <label class="choice"><input type="radio" name="source" value="wallet"${balance < total ? " disabled" : ""}>${texts.wallet}
        <span class="soft" dir="ltr">${amount(balance)}</span> <span class="soft">${texts.available}</span></label>
      <button>${texts.pay}</button>
    </form>`,
  });
}

/**
 * Where orders are paid. Paying goes on to the address by which the app knows that it worked.
 * The switch "paymentStatus" adds a status to that address, such as "pending".
 */
export function paymentPages(sandbox: Sandbox): Hono {
  const app = new Hono();
  const desk = new Desk(sandbox);

  for (const language of ["en", "ar"] as const) {
    const prefix = language === "ar" ? "/ar" : "";
    const path = `${prefix}/payment-selection/:order{[0-9]+}` as const;

    app.get(path, (context) => {
      const order = sandbox.store.orders.get(context.req.param("order"));
      const hideHeader = context.req.query("hideHeader") === "true";
      return order === undefined || order.paidAt !== null
        ? context.html(renderMissing(language), 404)
        : context.html(renderOrder(desk, order, language, hideHeader));
    });

    app.post(path, async (context) => {
      const order = sandbox.store.orders.get(context.req.param("order"));
      if (order === undefined) {
        return context.html(renderMissing(language), 404);
      }
      const { source } = await context.req.parseBody();
      try {
        payOrder(desk, order.externalID, source === "wallet" ? "wallet" : "checkout");
      } catch (error) {
        return context.html(renderOrder(desk, order, language, true, messageOf(error)), 400);
      }
      const status = sandbox.switches.value("paymentStatus");
      const query = typeof status === "string" ? `?status=${status}` : "";
      return context.redirect(
        `${prefix}/payments/packages/consume/ALL/success/${order.externalID}/payment${query}`,
        303,
      );
    });

    app.get(`${prefix}${SUCCESS}`, (context) => {
      const texts = textsIn(language);
      return context.html(
        renderPage({ language, title: texts.paid, hideHeader: true, content: `<p>${texts.paidHint}</p>` }),
      );
    });
  }
  return app;
}
