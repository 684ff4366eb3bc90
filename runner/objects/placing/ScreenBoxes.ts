import equal from 'fast-deep-equal';
import type { AppStore } from '../../data/store/dispatch';
import { getScreenPushTree, setScreenPushTree } from '../../data/store/pushTreeMap';
import type { DrawnBox, DrawnBoxes, Report } from '../../definition/drawnBox';
import type { RecordId } from '../../definition/record';
import type { ScreenDesign } from '../../layout/screenDesign';
import { solveLayout } from '../../layout/solveLayout';

/** What counts for an instance that has told nothing. */
const silent: Report = { visible: true };

/**
 * Where the drawn instances of one open screen stand. They tell their heights and whether they are there; the
 * screen is then laid out anew in one go, and only those that moved hear of it.
 */
export class ScreenBoxes {
  private readonly news = new Map<string, Report>();
  private readonly watchers = new Map<string, () => void>();
  private boxes: DrawnBoxes;
  private due = false;

  constructor(
    private readonly store: AppStore,
    private readonly screenKey: string,
    private design: ScreenDesign,
  ) {
    // What stands as designed needs no second drawing.
    this.boxes = solveLayout(design, {});
  }

  readonly setHeight = (pushId: string, height: number): void =>
    this.report(pushId, 'height', Math.round(height));

  readonly setVisible = (pushId: string, visible: boolean): void => this.report(pushId, 'visible', visible);

  readonly setListItems = (pushId: string, listItems: readonly RecordId[] | undefined): void =>
    this.report(pushId, 'listItems', listItems);

  boxOf(pushId: string): DrawnBox | undefined {
    return this.boxes[pushId];
  }

  /** Calls when the instance has another place. Returns how to stop. */
  watch(pushId: string, watcher: () => void): () => void {
    this.watchers.set(pushId, watcher);
    return () => {
      if (this.watchers.get(pushId) === watcher) this.watchers.delete(pushId);
    };
  }

  /** Lays the screen out by another design: it has just opened, or the device class has changed. */
  follow(design: ScreenDesign): void {
    this.design = design;
    this.solve();
  }

  forget(): void {
    this.news.clear();
    this.store.dispatch(setScreenPushTree(this.screenKey, null));
  }

  private report<Fact extends keyof Report>(pushId: string, fact: Fact, value: Report[Fact]): void {
    const known = this.news.get(pushId) ?? this.reports[pushId] ?? silent;
    if (equal(known[fact], value)) return;
    this.news.set(pushId, { ...known, [fact]: value });
    if (this.due) return;
    this.due = true;
    // What is drawn together reports together; the answer is there before the next frame.
    queueMicrotask(() => {
      this.due = false;
      if (this.news.size > 0) this.solve();
    });
  }

  private solve(): void {
    const before = this.boxes;
    const dataMap = { ...this.reports, ...Object.fromEntries(this.news) };
    this.news.clear();
    this.boxes = solveLayout(this.design, dataMap, before);
    this.store.dispatch(setScreenPushTree(this.screenKey, { dataMap, nodes: this.boxes }));
    for (const [pushId, tell] of this.watchers) if (this.boxes[pushId] !== before[pushId]) tell();
  }

  private get reports() {
    return getScreenPushTree(this.store.getState(), this.screenKey).dataMap;
  }
}
