export interface Price {
  /** In the smallest unit of the currency, for each month. */
  readonly amount: number;
  readonly currency: string;
}

/** What can be subscribed to, under the ids that the app's settings name. */
export const prices: ReadonlyMap<unknown, Price> = new Map([
  ['price_DM8RDpuJX6FfzGb8AeYrfWPk', { amount: 980, currency: 'jpy' }],
]);
