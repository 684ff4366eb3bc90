import type { Binding, FormulaNode, FormulaValue, TextTemplate } from '../../runner/definition/binding';
import type { Scope } from './scope';
import { NumberFormula, type Value } from './values';

type Part = string | Value<'text' | 'number' | 'date' | 'dateOnly'> | NumberFormula;

/** A text, a value, or both in a row: `['tel:+81', shop.電話番号]`. */
export type Text = Part | readonly Part[];

export function writeText(text: Text, scope: Scope): string | TextTemplate {
  if (typeof text === 'string') return text;
  const parts = Array.isArray(text) ? (text as readonly Part[]) : [text as Part];
  return parts.map(part => (typeof part === 'string' ? part : writeValue(part, scope)));
}

/** A value where it is shown. */
export function writeValue(value: Value | NumberFormula, scope: Scope): Binding | FormulaValue {
  if (value instanceof NumberFormula) return writeFormula(value.node(scope), 'number', scope);
  return scope.bind(value.read, value.format && { format: { type: value.format } });
}

export const writeFormula = (
  parsedFormula: FormulaNode,
  outputDataType: 'number' | 'date',
  { newId, screenId }: Scope,
): FormulaValue => ({ type: 'formula', id: newId(), parsedFormula, outputDataType, componentId: screenId });
