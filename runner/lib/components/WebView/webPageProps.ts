export interface WebPageProps {
  /** An http or https address. */
  readonly address: string;
  readonly name: string | undefined;
  readonly onLoad: () => void;
}
