import { useMemo } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import type { BindingScope } from '../../../data/bindings/context';
import { findSources } from '../../../data/bindings/findSources';
import type { RecordId } from '../../../definition/record';
import { isDraft, type FormObject } from './fields';

/** The records of its route to which a new one will belong have a draft each, as the rows of a list have. */
export function useDraftScope(form: FormObject): BindingScope | undefined {
  const runner = useRunnerContext();
  return useMemo(() => {
    if (!isDraft(form)) return undefined;
    const ofRoute = findSources(form, 'data').filter(
      ({ selector }) => selector?.type === 'ROUTE_PARAM_SELECTOR',
    );
    const keys = new Set(ofRoute.map(({ datasourceId, tableId }) => `${datasourceId}.${tableId}`));
    const records = [...keys].flatMap(key => (runner.getParams()[key] as RecordId | undefined) ?? []);
    return { ...runner, getBindingsList: () => [...runner.getBindingsList(), ...records] };
  }, [form, runner]);
}
