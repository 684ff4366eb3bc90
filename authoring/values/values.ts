import type {
  BindingOptions,
  BindingSource,
  Comparator,
  DateTimeSource,
  DisplayFormat,
  FormulaNode,
  FormulaOperator,
} from '../../runner/definition/binding';
import type { ScalarType } from '../../runner/definition/schema';
import type { Read } from './scope';

/** A question with the answer yes or no, for `when`, `where` and `access`. */
export interface Test {
  readonly tested: Read;
  readonly comparator: Comparator;
  /** Absent: the tested value is compared with nothing at all. */
  readonly comparison?: string | Read;
  /** How tested records are fetched. */
  readonly options?: BindingOptions;
}

/** Whether a relation includes a record: a question, and what a switch of a kit can change. */
export interface Inclusion extends Test {
  readonly comparator: 'listContains';
  readonly comparison: Read;
}

/** A value that is looked up while the app runs: a field, a typed text, the time. */
export abstract class Value<Kind extends ScalarType = ScalarType> {
  abstract readonly kind: Kind;

  constructor(
    readonly read: Read,
    readonly format?: DisplayFormat['type'],
  ) {}

  get isEmpty(): Test {
    return { tested: this.read, comparator: '==' };
  }

  get isFilled(): Test {
    return { tested: this.read, comparator: '!=' };
  }

  protected test(comparator: Comparator, other: string | number | Value): Test {
    const comparison = other instanceof Value ? other.read : String(other);
    return { tested: this.read, comparator, comparison };
  }
}

export class TextValue extends Value<'text'> {
  readonly kind = 'text';

  is(other: string | TextValue): Test {
    return this.test('==', other);
  }

  isNot(other: string | TextValue): Test {
    return this.test('!=', other);
  }

  /** Turns the phone number "03-0000-0001" into "3-0000-0001", as it follows the code of its country. */
  get withoutLeadingZero(): TextValue {
    return new TextValue(this.read, 'withoutLeadingZero');
  }
}

type Amount = number | NumberValue | NumberFormula;

export class NumberValue extends Value<'number'> {
  readonly kind = 'number';

  is(other: number | NumberValue): Test {
    return this.test('==', other);
  }

  isNot(other: number | NumberValue): Test {
    return this.test('!=', other);
  }

  isAbove(other: number | NumberValue): Test {
    return this.test('>', other);
  }

  isAtLeast(other: number | NumberValue): Test {
    return this.test('>=', other);
  }

  isBelow(other: number | NumberValue): Test {
    return this.test('<', other);
  }

  plus(amount: Amount): NumberFormula {
    return new NumberFormula('sum', [this, amount]);
  }

  minus(amount: Amount): NumberFormula {
    return new NumberFormula('subtraction', [this, amount]);
  }

  /** Shows 1200 as "1,200". */
  get withCommas(): NumberValue {
    return new NumberValue(this.read, 'commas');
  }
}

/** A number that is calculated from others. */
export class NumberFormula {
  constructor(
    private readonly operator: FormulaOperator,
    private readonly amounts: readonly Amount[],
  ) {}

  plus(amount: Amount): NumberFormula {
    return new NumberFormula('sum', [this, amount]);
  }

  minus(amount: Amount): NumberFormula {
    return new NumberFormula('subtraction', [this, amount]);
  }

  readonly node: Read<FormulaNode> = scope => [
    this.operator,
    ...this.amounts.map(amount => {
      if (typeof amount === 'number') return String(amount);
      return amount instanceof NumberFormula ? amount.node(scope) : scope.bind(amount.read);
    }),
  ];
}

/**
 * A whole number from the lowest to the highest, drawn anew whenever the screen is opened. These two come half
 * as often as the numbers between them.
 */
export const randomNumber = (lowest: number, highest: number) =>
  new NumberFormula('random', [lowest, highest]);

/** A flag is a question by itself: `when(me.管理者, …)`. */
export class FlagValue extends Value<'boolean'> implements Test {
  readonly kind = 'boolean';
  readonly comparator = 'true';

  get tested(): Read {
    return this.read;
  }
}

/** True while the flag isn't set, also when it never was. */
export const not = (flag: FlagValue): Test => ({ tested: flag.read, comparator: 'false' });

abstract class TimeValue<Kind extends 'date' | 'dateOnly'> extends Value<Kind> {
  isAfter(other: DateValue | DayValue): Test {
    return this.test('>', other);
  }

  isBefore(other: DateValue | DayValue): Test {
    return this.test('<', other);
  }
}

/** A date with a time. */
export class DateValue extends TimeValue<'date'> {
  readonly kind = 'date';

  get inFull(): DateValue {
    return new DateValue(this.read, 'absoluteDatetime');
  }

  /** Shows how long ago or ahead it is. */
  get fromNow(): DateValue {
    return new DateValue(this.read, 'relativeDate');
  }
}

/** A day of the calendar. */
export class DayValue extends TimeValue<'dateOnly'> {
  readonly kind = 'dateOnly';

  get inFull(): DayValue {
    return new DayValue(this.read, 'dateOnlyAbsolute');
  }

  /** Shows how long ago or ahead it is. */
  get fromNow(): DayValue {
    return new DayValue(this.read, 'dateOnlyRelative');
  }
}

export class ImageValue extends Value<'image'> {
  readonly kind = 'image';
}

export class FileValue extends Value<'file'> {
  readonly kind = 'file';
}

export class PlaceValue extends Value<'location'> {
  readonly kind = 'location';
}

/** The current time, moved by some days. */
export class Moment extends DateValue {
  constructor(
    private readonly offset: number,
    private readonly startOfDay: boolean,
  ) {
    const source: DateTimeSource = { type: 'dateTime', dataType: 'date', options: { offset, startOfDay } };
    super(() => source);
  }

  plusDays(days: number): Moment {
    return new Moment(this.offset + days, this.startOfDay);
  }

  plusHours(hours: number): Moment {
    return this.plusDays(hours / 24);
  }
}

export const now = new Moment(0, false);
/** The start of this day. */
export const today = new Moment(0, true);

/** What a kit component passes to its action, such as the text that was scanned. */
export const actionArgument = (index = 0): TextValue =>
  new TextValue(() => ({ type: 'actionArgument', dataType: 'text', argumentIndex: index }));

/** A text that an earlier custom action of the same list of actions has brought, such as "data.0.id". */
export const resultOf = (customAction: string, path: string): TextValue =>
  new TextValue(() => ({
    type: 'customAction',
    dataType: 'text',
    customActionId: customAction,
    key: path,
  }));

export const readField =
  (dataType: ScalarType, fieldId: string, parent: Read): Read<BindingSource> =>
  scope => ({ type: 'field', dataType, fieldId, source: parent(scope) });
