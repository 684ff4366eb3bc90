import equal from 'fast-deep-equal';
import type { RecordId } from '../definition/record';
import type { AppStore } from '../data/store/dispatch';
import { getScreenPushTree, setScreenPushTree } from '../data/store/pushTreeMap';
import type { ScreenDesign } from '../layout/screenDesign';
import { solveLayout, type Report } from '../layout/solveLayout';

/** What counts for an instance that has told nothing. */
const silent: Report = { visible: true };

/** Gathers what the drawn instances of an open screen tell of themselves, and lays it out anew in one go. */
export class LayoutReports {
  private readonly news = new Map<string, Report>();
  private design: ScreenDesign | null = null;
  private due = false;

  constructor(
    private readonly store: AppStore,
    private readonly screenKey: string,
  ) {}

  readonly setHeight = (pushId: string, height: number): void =>
    this.report(pushId, 'height', Math.round(height));

  readonly setVisible = (pushId: string, visible: boolean): void => this.report(pushId, 'visible', visible);

  readonly setListItems = (pushId: string, listItems: readonly RecordId[] | undefined): void =>
    this.report(pushId, 'listItems', listItems);

  /** Lays the screen out by another design: it has just opened, or the device class has changed. */
  follow(design: ScreenDesign): void {
    this.design = design;
    this.solve();
  }

  forget(): void {
    this.design = null;
    this.news.clear();
    this.store.dispatch(setScreenPushTree(this.screenKey, null));
  }

  private report<Fact extends keyof Report>(pushId: string, fact: Fact, value: Report[Fact]): void {
    const known = this.news.get(pushId) ?? this.tree.dataMap[pushId] ?? silent;
    if (equal(known[fact], value)) return;
    this.news.set(pushId, { ...known, [fact]: value });
    if (this.due) return;
    this.due = true;
    // Everything that is drawn together reports together; the answer is there before the next frame.
    queueMicrotask(() => this.solve());
  }

  private solve(): void {
    this.due = false;
    if (!this.design) return;
    const { dataMap, nodes } = this.tree;
    const reports = { ...dataMap, ...Object.fromEntries(this.news) };
    this.news.clear();
    const places = solveLayout(this.design, reports, nodes);
    this.store.dispatch(setScreenPushTree(this.screenKey, { dataMap: reports, nodes: places }));
  }

  private get tree() {
    return getScreenPushTree(this.store.getState(), this.screenKey);
  }
}
