export interface TransactionStart {
  readonly name: string;
  readonly op: string;
  readonly data: Readonly<Record<string, string | number | boolean | null | undefined>>;
}

export interface Transaction {
  setStatus(status: 'ok' | 'unknown_error'): void;
  setData(key: string, value: string): void;
  finish(): void;
}

/**
 * Reports crashes and how long things take. Does and loads nothing until it was started with a DSN.
 * Headers, tokens, typed values and bodies never leave the device.
 */
export interface Tracing {
  initTracing(dsn: string): void;
  /** Null while there is nothing to report to. */
  startTransaction(start: TransactionStart): Transaction | null;
  finishTransaction(transaction: Transaction | null): void;
  /** The same function, timed under the name. */
  sentryTracingInterceptor<Args extends unknown[], Result>(
    fn: (...args: Args) => Result,
    name: string,
  ): (...args: Args) => Result;
  captureException(error: unknown): void;
}
