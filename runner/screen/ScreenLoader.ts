import { PAGE_SIZE, type FetchDependency } from '../data/bindings/dependencies/dependency';
import { isTransient, type Failure, type Reply } from '../data/pure/reply';
import { scheduleRecurringTask, scheduleTask } from './schedule';

const POLL_INTERVAL = 10_000;
/** The next page waits so long for the layout of the one before. */
const PAGE_REST = 100;

/** The part of a paged list that a request asks for. */
export interface RowRange {
  readonly offset: number;
  readonly limit: number;
}

/** What the loader of a screen's data needs done. */
export interface ScreenWork {
  /** Everything the screen reads, as far as it can be known by now. */
  readonly getDependencies: (now: number) => readonly FetchDependency[];
  readonly fetch: (dependency: FetchDependency, rows?: RowRange) => Promise<Reply>;
  /** Reads the device's position if the screen uses it. A person may refuse it: the rest goes on. */
  readonly locate: () => Promise<unknown>;
  /** Runs what the screen does when it is visited; says whether that may have changed records. */
  readonly visit: () => Promise<boolean>;
  readonly onLoaded: () => void;
  /** The last row is in sight, or nearly. */
  readonly isNearEnd: () => boolean;
  readonly trace: (setUp: () => Promise<Failure | null>) => Promise<unknown>;
}

/** One set-up and what follows from it, until the next one begins or the screen is covered or closed. */
interface Run {
  over: boolean;
  readonly timers: (() => void)[];
  dependencies: readonly FetchDependency[];
  state: 'settingUp' | 'ready' | 'failed';
  paging: boolean;
  /** More was wanted while that wasn't possible. */
  wantsMore: boolean;
}

/**
 * The loader of one open screen's data: it fetches what the screen shows, keeps it fresh while the
 * screen is on top, and brings further pages.
 */
export class ScreenLoader {
  private opened = false;
  private onTop = false;
  private visitDue = false;
  private run = newRun();
  /** How many records of each paged list are on show. */
  private rows = PAGE_SIZE;
  private firstPageChecked = false;
  private endReached = false;
  private polling: Promise<unknown> = Promise.resolve();
  private readonly untilLeft = new Set<() => void>();

  constructor(private readonly work: ScreenWork) {}

  /**
   * To be told at opening and whenever another screen comes to lie over this one or goes away.
   * A screen that opens beneath another gets its data once; one that is covered later keeps what it has.
   */
  show(onTop: boolean) {
    const isCovered = this.opened && !onTop;
    this.opened = true;
    this.onTop = onTop;
    this.visitDue = onTop;
    if (!onTop) this.leave();
    if (isCovered) this.endRun();
    else this.setUpSoon();
  }

  close() {
    this.endRun();
    this.leave();
  }

  /** Answers at once when the screen is covered or closed. */
  staysOnTop(milliseconds: number): Promise<boolean> {
    if (!this.onTop) return Promise.resolve(false);
    return new Promise(resolve => {
      const settle = (stayed: boolean) => {
        stop();
        this.untilLeft.delete(onLeave);
        resolve(stayed);
      };
      const onLeave = () => settle(false);
      const stop = scheduleTask(() => settle(true), milliseconds);
      this.untilLeft.add(onLeave);
    });
  }

  private leave() {
    this.onTop = false;
    this.untilLeft.forEach(tell => tell());
  }

  /** Fetches everything again; what is on show stays until the answers are there. */
  refetch() {
    if (this.onTop) this.setUpSoon();
  }

  /** The screen asks for other records now: the lists begin at their first page. */
  reloadFromStart() {
    this.rows = PAGE_SIZE;
    this.firstPageChecked = false;
    this.endReached = false;
    this.refetch();
  }

  /** Brings the next page of the paged lists, unless one is on its way or all records are there. */
  async loadMore(latest?: readonly FetchDependency[]) {
    const { run } = this;
    run.wantsMore = run.state !== 'ready' || run.paging;
    if (run.wantsMore || this.endReached) return;
    const offset = this.firstPageChecked ? this.rows : 0;
    const paged = (latest ?? this.getDependencies()).filter(dependency => hasPage(dependency, offset));
    if (paged.length === 0) return;

    run.paging = true;
    // A poll asks for the rows on show only: answered later, it would cut this page off again.
    await this.polling;
    const replies = await Promise.all(
      paged.map(dependency => this.work.fetch(dependency, { offset, limit: PAGE_SIZE })),
    );
    if (run.over) return;
    const mayFollow = replies.some(reply => !reply.ok && isTransient(reply.failure));
    if (!mayFollow && replies.some(reply => reply.ok)) {
      this.rows = offset + PAGE_SIZE;
      this.firstPageChecked = true;
      this.endReached = !replies.some(reply => holdsRows(reply, PAGE_SIZE));
    }
    const rest = scheduleTask(() => {
      run.paging = false;
      if (run.wantsMore && this.work.isNearEnd()) void this.loadMore();
    }, PAGE_REST);
    run.timers.push(rest);
  }

  private setUpSoon() {
    this.endRun();
    const run = newRun();
    this.run = run;
    // Whatever else the same event brings about is part of this set-up.
    run.timers.push(scheduleTask(() => void this.work.trace(() => this.setUp(run)), 0));
    if (this.onTop) run.timers.push(scheduleRecurringTask(() => this.poll(run), POLL_INTERVAL));
  }

  private async setUp(run: Run): Promise<Failure | null> {
    const failure = await this.fetchFirstData(run);
    if (run.over) return null;
    if (isTransient(failure)) {
      run.state = 'failed';
      return failure;
    }
    this.work.onLoaded();
    if (!this.onTop) return failure;

    // A visit would judge by records that are missing.
    if (this.visitDue && !failure) {
      this.visitDue = false;
      const changedRecords = await this.work.visit();
      if (run.over) return null;
      if (changedRecords) await this.fetchAll((run.dependencies = this.getDependencies()));
      if (run.over) return null;
    }
    run.state = 'ready';
    if (!this.firstPageChecked || (run.wantsMore && this.work.isNearEnd()))
      await this.loadMore(run.dependencies);
    return failure;
  }

  private async fetchFirstData(run: Run): Promise<Failure | null> {
    const now = Date.now();
    run.dependencies = this.getDependencies(now);
    const asked = new Set(run.dependencies.map(getRequestKey));
    const located = this.work.locate();
    const failure = await this.fetchInOrder(run.dependencies);
    await located;
    if (run.over || isTransient(failure)) return failure;

    // Now that records are there, filters and sorts that depend on them are known.
    run.dependencies = this.getDependencies(now);
    const settled = run.dependencies.filter(dependency => !asked.has(getRequestKey(dependency)));
    return (await this.fetchInOrder(settled)) ?? failure;
  }

  /** What others depend on comes first, and once more with them. */
  private async fetchInOrder(dependencies: readonly FetchDependency[]): Promise<Failure | null> {
    const failure = await this.fetchAll(dependencies.filter(dependency => dependency.fetchFirst));
    return isTransient(failure) ? failure : this.fetchAll(dependencies);
  }

  /** Fetches as many rows as are on show, and answers with the first failure. */
  private async fetchAll(dependencies: readonly FetchDependency[]): Promise<Failure | null> {
    const rows = { offset: 0, limit: this.rows };
    const replies = await Promise.all(
      dependencies.map(async dependency => {
        const reply = await this.work.fetch(dependency, dependency.paginate ? rows : undefined);
        if (dependency.paginate && holdsRows(reply, rows.limit)) this.endReached = false;
        return reply;
      }),
    );
    return replies.find(reply => !reply.ok)?.failure ?? null;
  }

  /** A screen that could not be set up tries again at the same pace. */
  private poll(run: Run) {
    if (run.state === 'failed') this.refetch();
    else if (!run.paging)
      this.polling = this.fetchAll(run.dependencies.filter(dependency => dependency.listenForChanges));
  }

  private getDependencies(now = Date.now()) {
    return this.work.getDependencies(now).filter(dependency => dependency.pagedBy === undefined);
  }

  private endRun() {
    this.run.over = true;
    for (const stop of this.run.timers) stop();
  }
}

const newRun = (): Run => ({
  over: false,
  timers: [],
  dependencies: [],
  state: 'settingUp',
  paging: false,
  wantsMore: false,
});

const hasPage = ({ paginate, isExternalCollection, limit }: FetchDependency, offset: number) =>
  paginate && !isExternalCollection && (limit === null || offset < limit + PAGE_SIZE);

const holdsRows = (reply: Reply, count: number) =>
  reply.ok && Array.isArray(reply.data) && reply.data.length >= count;

/** Two dependencies with the same key bring the same records. */
const getRequestKey = (dependency: FetchDependency) => JSON.stringify({ ...dependency, bindingId: null });
