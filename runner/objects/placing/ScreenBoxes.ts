import equal from 'fast-deep-equal';
import type { AppStore } from '../../data/store/dispatch';
import { getScreenPushTree, setScreenPushTree } from '../../data/store/pushTreeMap';
import type { DrawnBox, DrawnBoxes, Report } from '../../definition/drawnBox';
import type { RecordId } from '../../definition/record';
import type { ScreenDesign } from '../../layout/screenDesign';
import { solveLayout } from '../../layout/solveLayout';

/** What counts for an instance that hasn't reported anything. */
const noReport: Report = { visible: true };

/**
 * Where the drawn instances of one open screen stand. They report their heights and whether they are shown; the
 * screen is then laid out again in one go, and only those that have moved are placed again.
 */
export class ScreenBoxes {
  private readonly newReports = new Map<string, Report>();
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

  boxOf(pushId: string): DrawnBox | null | undefined {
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
    this.newReports.clear();
    this.store.dispatch(setScreenPushTree(this.screenKey, null));
  }

  private report<Fact extends keyof Report>(pushId: string, fact: Fact, value: Report[Fact]): void {
    const known = this.newReports.get(pushId) ?? this.reports[pushId] ?? noReport;
    if (equal(known[fact], value)) return;
    this.newReports.set(pushId, { ...known, [fact]: value });
    if (this.due) return;
    this.due = true;
    // What is drawn together reports together; the answer is there before the next frame.
    queueMicrotask(() => {
      this.due = false;
      if (this.newReports.size > 0) this.solve();
    });
  }

  private solve(): void {
    const before = this.boxes;
    const dataMap = { ...this.reports, ...Object.fromEntries(this.newReports) };
    this.newReports.clear();
    this.boxes = solveLayout(this.design, dataMap, before);
    this.store.dispatch(setScreenPushTree(this.screenKey, { dataMap, nodes: this.boxes }));
    for (const [pushId, tell] of this.watchers) if (this.boxes[pushId] !== before[pushId]) tell();
  }

  private get reports() {
    return getScreenPushTree(this.store.getState(), this.screenKey).dataMap;
  }
}
