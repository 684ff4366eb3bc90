import deepEqual from 'fast-deep-equal';
import type { ActionItem, ActionOptions } from '../../definition/action';
import type {
  DataSource,
  FieldSource,
  FormulaNode,
  FormulaValue,
  ValueSource,
} from '../../definition/binding';
import { isRecord } from '../pure/recordPaths';
import { buildColumnFilter } from './dependencies/buildColumnFilter';
import type { Evaluation } from './evaluation';
import { isBinding } from './sources';

/*
 * What an update reads of the very record that it changes. By the time the request arrives, somebody else may have
 * changed that.
 */

const isNumberFormula = (source: ValueSource): source is FormulaValue =>
  isRecord(source) && source.type === 'formula' && source.outputDataType === 'number';

const isFieldOf = (source: unknown, record: DataSource | undefined): source is FieldSource =>
  isRecord(source) &&
  source.type === 'field' &&
  isRecord(source.source) &&
  source.source.type === 'data' &&
  source.source.tableId === record?.tableId &&
  deepEqual(source.source.selector, record?.selector);

/**
 * Of the numbers written, those that are the record's own plus or minus something, by field id: each with the
 * formula of what the record held before.
 */
export const getPreviousNumbers = ({
  fields,
  bindingId,
}: ActionOptions['updateObject']): Readonly<Record<string, FormulaValue>> =>
  Object.fromEntries(
    fields.flatMap(({ fieldId, source }) => {
      if (!isNumberFormula(source)) return [];
      const isOwn = (leaf: FormulaNode) => {
        const read = isBinding(leaf) ? leaf.source : leaf;
        return isFieldOf(read, bindingId) && read.fieldId === fieldId;
      };
      const own = findTerm(source.parsedFormula, isOwn);
      return own ? [[fieldId, { ...source, parsedFormula: ['sum', own, 0] }]] : [];
    }),
  );

/** The term to which all else is added, or from which it is taken. */
function findTerm(node: FormulaNode, isWanted: (leaf: FormulaNode) => boolean): FormulaNode | undefined {
  if (!Array.isArray(node)) return isWanted(node) ? node : undefined;
  const [operator, first, second] = node as readonly FormulaNode[];
  if (operator !== 'sum' && operator !== 'subtraction') return undefined;
  return findTerm(first!, isWanted) ?? (operator === 'sum' ? findTerm(second!, isWanted) : undefined);
}

/** The action's condition as a filter that the service can test; "" where it asks for something else. */
export function getOwnCondition({ actionType, options }: ActionItem, evaluation: Evaluation): string {
  if (actionType !== 'updateObject' || !options.conditional) return '';
  const { source, comparison, ...condition } = options.conditional;
  if (!isFieldOf(source, options.bindingId)) return '';
  const { fieldId } = source;
  return buildColumnFilter([{ ...condition, fieldId, comparison: comparison ?? '' }], evaluation).text;
}
