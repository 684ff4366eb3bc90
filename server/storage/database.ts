/** One SQL statement; whatever comes from outside travels in its values. */
export interface Statement {
  readonly sql: string;
  readonly values?: readonly unknown[];
}

export interface Database {
  read<Row>(sql: string): Promise<Row[]>;
  /** Runs the statements in one transaction. Once it resolves, they survive the end of this process and a power cut. */
  write(statements: readonly Statement[]): Promise<void>;
  close(): Promise<void>;
}
