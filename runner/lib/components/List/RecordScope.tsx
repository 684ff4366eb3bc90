import { useMemo, type ReactNode } from 'react';
import { RowContext, useRunnerContext } from '../../../context/runnerContext';
import type { LayoutObject } from '../../../definition/object';
import type { StoredRecord } from '../../../definition/record';
import { rowScope } from './rowScope';

interface Props {
  /** Whose rows show the records. */
  readonly of: Pick<LayoutObject, 'id' | 'dataBinding'>;
  readonly record: StoredRecord;
  readonly children: ReactNode;
}

/** Lets everything inside a row find the row's record. */
export function RecordScope({ of, record, children }: Props) {
  const runner = useRunnerContext();
  const { id, dataBinding } = of;
  const scope = useMemo(() => {
    if (!dataBinding) return undefined;
    return rowScope(runner, {
      record,
      listIds: [id, dataBinding.id],
      source: dataBinding.source,
      store: runner.getStore(),
    });
  }, [dataBinding, id, record, runner]);
  return <RowContext scope={scope}>{children}</RowContext>;
}
