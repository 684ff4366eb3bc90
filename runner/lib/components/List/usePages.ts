import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { type RunnerContext, useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { useStoreState } from '../../../context/useStoreState';
import { PAGE_SIZE, type RowRange } from '../../../data/bindings/dependencies/dependency';
import { getDependencies } from '../../../data/bindings/dependencies/getDependencies';
import { getInputDependencies } from '../../../data/bindings/dependencies/inputDependencies';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import type { PlainRecord } from '../../../data/pure/recordPaths';
import { getFailure, isTransient, type Failure } from '../../../data/pure/reply';
import { fetchDependency } from '../../../data/services/fetchDependency';
import { getFormInputs } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { Binding } from '../../../definition/binding';
import type { StoredRecord } from '../../../definition/record';
import type { ScreenComponent } from '../../../definition/screen';

/** After so long, a page without an answer is asked for again. */
const RETRY_AFTER = 10_000;

/** An object that shows its records in pages and fetches them itself. */
interface Paged {
  readonly id: string;
  readonly dataBinding?: Binding | null;
}

export interface Pages {
  /** The page on show, from 0. */
  readonly page: number;
  readonly count: number;
  readonly turnTo: (page: number) => void;
  /** Set once a page couldn't be had: asks for it again. */
  readonly retry: (() => void) | undefined;
}

/**
 * The records to show now: a page, fetched when it is due, where the object's binding asks for pages. A table always
 * has pages, of the size that it names.
 */
export function usePages(
  object: Paged,
  component: ScreenComponent,
  records: readonly StoredRecord[] | undefined,
  tablePageSize?: number,
): { readonly shown: readonly StoredRecord[] | undefined; readonly pages: Pages | null } {
  const runner = useRunnerContext();
  const { id, dataBinding } = object;
  const isTable = tablePageSize !== undefined;
  const size = tablePageSize ?? (dataBinding?.options?.pageSize || PAGE_SIZE);
  const isPaged = (isTable || dataBinding?.options?.manualPagination === true) && isOwn(dataBinding, runner);
  const loaded = Math.ceil((records?.length ?? 0) / size);
  const [wantedPage, turnTo] = useState(0);
  const page = Math.max(0, Math.min(wantedPage, loaded - 1));

  const queryInputs = useStoreState(state => (isPaged ? pickQueryInputs(state, component) : null));
  const [asked, setAsked] = useState(queryInputs);
  if (asked !== queryInputs) {
    // Other records begin at their first page.
    setAsked(queryInputs);
    turnTo(0);
  }

  const { isFetching, retry } = useFreshPages({
    queryInputs,
    page,
    isHeld: isTable && page < loaded,
    fetchPage: wanted => fetchRows(id, component, runner, { offset: wanted * size, limit: size }),
  });
  // Those behind a page that arrives anew are gone until the next one is there: their buttons stay.
  const [count, setCount] = useState(loaded);
  if (loaded > count || (loaded < count && !isFetching)) setCount(loaded);

  const shown = useMemo(
    () => (isPaged ? records?.slice(page * size, (page + 1) * size) : records),
    [isPaged, page, records, size],
  );
  return { shown, pages: isPaged ? { page, count, turnTo, retry } : null };
}

interface WantedPages {
  /** Null for an object without pages. */
  readonly queryInputs: PlainRecord | null;
  readonly page: number;
  /** The page needn't be fetched again when it is turned to. */
  readonly isHeld: boolean;
  readonly fetchPage: (page: number) => Promise<Failure | null>;
}

/**
 * Fetches the page on show and then the next, so that a turn shows it at once: when the page is turned, when other
 * records are wanted, and whenever the screen has got its data.
 */
function useFreshPages({ queryInputs, page, isHeld, fetchPage }: WantedPages) {
  const { whenLoaded } = useRunnerContext();
  const { topScreen } = useScreenActivity();
  const [underWay, setUnderWay] = useState(0);
  const [failure, setFailure] = useState<Failure | null>(null);
  // A reply cuts off what lay behind its rows, so one request waits for the other.
  const lastWork = useRef(Promise.resolve());
  const bring = (onlyNext = false) => {
    setUnderWay(count => count + 1);
    lastWork.current = lastWork.current.then(async () => {
      const failed = (onlyNext ? null : await fetchPage(page)) ?? (await fetchPage(page + 1));
      setUnderWay(count => count - 1);
      setFailure(failed);
    });
  };
  const bringAll = useEffectEvent(() => bring());
  const bringTurned = useEffectEvent(() => bring(isHeld));
  useEffect(() => {
    if (!queryInputs) return undefined;
    let isTurn = true;
    const stop = whenLoaded(() => (isTurn ? bringTurned() : bringAll()));
    isTurn = false;
    return stop;
  }, [queryInputs, page, whenLoaded]);
  useEffect(() => {
    if (!isTransient(failure) || !topScreen) return undefined;
    const timer = setTimeout(() => bringAll(), RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [topScreen, failure]);
  return { isFetching: underWay > 0, retry: failure && underWay === 0 ? () => bring() : undefined };
}

/** The service reads it from a database of its own, which can count out a page. */
function isOwn(binding: Binding | null | undefined, { getDatasources }: RunnerContext): boolean {
  if (!binding) return false;
  const { datasourceId = '', tableId } = binding.source as { datasourceId?: string; tableId?: string };
  return !isExternalCollection(getDatasources()[datasourceId], tableId);
}

function pickQueryInputs(state: StoreState, component: ScreenComponent) {
  const inputs = getFormInputs(state);
  return Object.fromEntries(getInputDependencies(component).map(id => [id, inputs[id]]));
}

/** Answers with what failed. */
async function fetchRows(
  id: string,
  component: ScreenComponent,
  runner: RunnerContext,
  rows: RowRange,
): Promise<Failure | null> {
  const own = getDependencies(component, runner.getStore().getState(), runner).filter(
    ({ pagedBy }) => pagedBy === id,
  );
  const replies = await Promise.all(own.map(dependency => fetchDependency(runner, dependency, rows)));
  return getFailure(replies);
}
