/** What the loader needs done. */
interface Work {
  readonly size: number;
  /** How many records of the list are here already. */
  readonly countHeld: () => number;
  /** Brings a page; answers how many records it held, or null when it couldn't be had. */
  readonly fetch: (rows: { readonly offset: number; readonly limit: number }) => Promise<number | null>;
}

/** Brings a list page by page: the one on show, then the next, so that a turn shows it at once. */
export class PageLoader {
  private endReached = false;
  /** A reply cuts off what lay behind its rows, so one request waits for the other. */
  private lastWork: Promise<void> = Promise.resolve();

  constructor(private readonly work: Work) {}

  /** Brings what isn't here yet of the page and the next one. */
  readonly complete = (page: number): Promise<void> =>
    this.afterAll(() => this.bring(page, wanted => !this.isHere(wanted)));

  /** Brings both again. */
  readonly renew = (page: number): Promise<void> => this.afterAll(() => this.bring(page, () => true));

  private afterAll(work: () => Promise<void>): Promise<void> {
    this.lastWork = this.lastWork.then(work, work);
    return this.lastWork;
  }

  private async bring(page: number, isWanted: (page: number) => boolean): Promise<void> {
    const { size, fetch } = this.work;
    for (const wanted of [page, page + 1].filter(isWanted)) {
      const count = await fetch({ offset: wanted * size, limit: size });
      if (count === null) return;
      this.endReached = count < size;
      if (this.endReached) return;
    }
  }

  private isHere(page: number): boolean {
    return this.endReached || this.work.countHeld() >= (page + 1) * this.work.size;
  }
}
