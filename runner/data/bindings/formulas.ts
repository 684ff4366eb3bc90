import type {
  Binding,
  BindingSource,
  FormulaNode,
  FormulaOperator,
  FormulaValue,
} from '../../definition/binding';
import { DAY, getDateStringFromISO, toMoment } from '../pure/dates';
import { convertToMiles, kilometersBetweenLocations } from '../pure/distance';
import { parseStringToNumber } from '../pure/parseStringToNumber';
import { getRandomSeed } from '../store/random';
import { isEmpty } from './conditions';
import type { Evaluation } from './evaluation';
import { getPresence } from './presence';
import { getSeededFraction } from './randomNumbers';
import { isAggregate, isBinding } from './sources';

type Operation = (...operands: number[]) => number;

const getKilometers: Operation = (
  latitude: number,
  longitude: number,
  toLatitude: number,
  toLongitude: number,
) => kilometersBetweenLocations({ latitude, longitude }, { latitude: toLatitude, longitude: toLongitude });

const operations: { readonly [O in Exclude<FormulaOperator, 'random'>]: Operation } = {
  sum: (a: number, b: number) => a + b,
  subtraction: (a: number, b: number) => a - b,
  product: (a: number, b: number) => a * b,
  division: (a: number, b: number) => a / b,
  negative: (a: number) => -a,
  round: Math.round,
  floor: Math.floor,
  abs: Math.abs,
  sqrt: Math.sqrt,
  pow: Math.pow,
  log10: Math.log10,
  kilometers: getKilometers,
  miles: (...places) => convertToMiles(getKilometers(...places)),
};

/** Null: there is no value. Undefined: it isn't known yet, since a record isn't loaded. */
type Operand = number | null | undefined;

/**
 * The formula's number, or the stored text of its date. Null where there is none; undefined while a
 * record that it reads isn't loaded.
 */
export function evaluateFormula(
  formula: FormulaValue,
  evaluation: Evaluation,
): number | string | null | undefined {
  const result = evaluateNode(formula.parsedFormula, { formula, evaluation, index: '0' });
  if (typeof result !== 'number') return result;
  if (formula.outputDataType !== 'number') return toDateText(result, formula.outputDataType);
  return Number.isNaN(result) ? null : result;
}

interface FormulaPosition {
  readonly formula: FormulaValue;
  readonly evaluation: Evaluation;
  /** Where in the formula the node stands. */
  readonly index: string;
}

const isOperation = (node: FormulaNode): node is readonly [FormulaOperator, ...FormulaNode[]] =>
  Array.isArray(node);

function evaluateNode(node: FormulaNode, position: FormulaPosition): Operand {
  if (!isOperation(node)) return evaluateLeaf(node, position);
  const [operator, ...inner] = node;
  const operands = inner.map((operand, order) =>
    evaluateNode(operand, { ...position, index: `${position.index}.${order}` }),
  );
  if (operands.includes(undefined)) return undefined;
  // A counter that was never written starts at 0, and a missing price costs nothing.
  const missing = operator === 'sum' || operator === 'subtraction' ? 0 : NaN;
  const numbers = operands.map(operand => operand ?? missing);
  if (operator === 'random') return getRandomNumber(numbers, position);
  return operations[operator](...numbers);
}

function evaluateLeaf(leaf: string | number | Binding | BindingSource, position: FormulaPosition): Operand {
  if (typeof leaf !== 'object') return parseStringToNumber(leaf);
  const { formula, evaluation } = position;
  const source = isBinding(leaf) ? leaf.source : leaf;
  const value = evaluation.read(leaf, evaluation);
  if (value === undefined && (isAggregate(source) || getPresence(source, evaluation) !== 'here'))
    return undefined;
  if (source.dataType === 'date' || source.dataType === 'dateOnly')
    return toDays(value, formula.outputDataType);
  return isEmpty(value) ? null : parseStringToNumber(value);
}

/** Dates take part as days since 1970; where a calendar day comes out, each counts as its local day. */
const toDays = (date: unknown, output: FormulaValue['outputDataType']): number =>
  (output === 'dateOnly' ? Date.parse(getDateStringFromISO(date)) : toMoment(date)) / DAY;

function toDateText(days: number, output: 'date' | 'dateOnly'): string | null {
  const date = new Date(Math.round(days * DAY));
  if (!days || Number.isNaN(date.getTime())) return null;
  const text = date.toISOString();
  return output === 'dateOnly' ? text.slice(0, 10) : text;
}

/**
 * A whole number in the range. A screen keeps showing the same one until its seed is replaced; an action
 * gets a new one each time.
 */
function getRandomNumber(
  [min = NaN, max = NaN]: readonly number[],
  { formula, evaluation, index }: FormulaPosition,
): number {
  const { state, context, isAction } = evaluation;
  const key = [formula.id, ...context.getBindingsList(), index].join('|');
  const fraction = isAction
    ? Math.random()
    : getSeededFraction(getRandomSeed(state, formula.componentId), key);
  return Math.round(min + fraction * (max - min));
}
