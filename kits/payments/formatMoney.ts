/** An amount in the smallest unit of its currency, as "$9.99" or "¥980". */
export function formatMoney(amount: number, currency = 'usd'): string {
  // Anything else would make the formatter throw.
  if (!/^[a-z]{3}$/i.test(currency)) return `${amount} ${currency}`;
  const format = new Intl.NumberFormat('en-US', { style: 'currency', currency });
  return format.format(amount / 10 ** (format.resolvedOptions().maximumFractionDigits ?? 2));
}
