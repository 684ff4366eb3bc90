import type { ValueSource } from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import type { StoreState } from '../store/state';
import type { BindingEvalContext } from './context';

/** One evaluation, handed down while sources, formulas and filters nest in one another. */
export interface Evaluation {
  readonly state: StoreState;
  readonly context: BindingEvalContext;
  /** Actions get new random numbers each time, and a record that they name needn't be loaded. */
  readonly isAction: boolean;
  /** The record that a list filter is testing: it answers for every enclosing row. */
  readonly tested?: StoredRecord;
  /** The value of any source, without its display format. */
  readonly read: (source: ValueSource | undefined, evaluation: Evaluation) => unknown;
}

export const getNow = ({ context }: Evaluation): number => context.now ?? Date.now();
