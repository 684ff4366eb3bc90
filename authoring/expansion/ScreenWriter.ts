import type { ActionGroup, ActionGroups, ActionItem } from '../../runner/definition/action';
import type { Binding, BindingSource, Condition } from '../../runner/definition/binding';
import type { LayoutObject, ObjectType, PushGraph } from '../../runner/definition/object';
import type { FlatObject } from '../../runner/definition/screen';
import { type Action, type Actions, ConditionalAction, type Question } from '../actions';
import { flatten } from '../nested';
import type { Writer, Written } from '../objects/object';
import { writeCondition } from '../values/condition';
import type { Scope } from '../values/scope';
import type { Arrangement, Box } from './arrange';
import { createId } from './createId';

type Known = Pick<Scope, 'screenId' | 'screenNamed' | 'pictureNamed'>;

/** Writes the records of objects, and collects what the screen's record repeats of them. */
export class ScreenWriter {
  readonly objects: FlatObject[] = [];
  /** What must be fetched: the records of a list or a form by the object's id, all else by the binding's. */
  readonly dataBindings: Record<string, Binding> = {};
  readonly actions: Record<string, ActionGroups> = {};

  private readonly ids = new Map<object, string>();
  private readonly listsAround = new Map<object, readonly string[]>();

  constructor(private readonly known: Known) {}

  /** Notes all ids before anything is written, since an object may refer to a later one. */
  register({ boxes }: Arrangement, lists: readonly string[] = []): void {
    for (const { object, id, inside } of boxes) {
      this.ids.set(object.key, id);
      this.listsAround.set(object.key, lists);
      this.register(inside, object.type === 'list' ? [...lists, id] : lists);
    }
  }

  /** Writes the objects of a container that begins at `y` on the screen. */
  writeAll({ boxes }: Arrangement, y = 0): LayoutObject[] {
    return boxes.map(box => this.write(box, y + box.top));
  }

  private write(box: Box, y: number): LayoutObject {
    const { object, id, top, width, height, grows, sides, held, inside } = box;
    const { writer, groups } = this.writerFor(id);
    const { attributes, boundTo, actionRefs = [], fieldTypes } = object.write(writer);
    const { tap, accessibleName } = object.common;
    const [test] = object.shownWhile;
    if (tap) writer.act(tap);
    this.objects.push({ id, type: object.type, ...(fieldTypes && { fieldTypes }) });
    this.actions[id] = groups;

    return {
      id,
      type: object.type,
      layout: {
        ...sides.layout,
        ...(held ?? { top }),
        ...(!isStretched(held) && { height: grows ? 'auto' : height }),
      },
      attributes: {
        y,
        width,
        height,
        ...(accessibleName && { accessibleName }),
        ...(test && { visibility: writeCondition(test, shownOnlyWhile, writer) }),
        ...attributes,
      },
      responsivity: {
        verticalScaling: grows ? 'VARIABLE_HEIGHT' : 'FIXED',
        verticalPositioning: held ? 'FIXED_ON_SCROLL' : 'TOP',
        ...sides.responsivity,
      },
      actions: groups,
      ...(actionRefs.length > 0 && { actionRefs }),
      ...(boundTo && { dataBinding: this.bindObject(id, boundTo, writer) }),
      ...(object.inside && { children: this.writeAll(inside, y), pushGraph: toPushGraph(inside) }),
    } as LayoutObject;
  }

  /** The records of a list or a form are stored under the object's own id. */
  private bindObject(id: string, { read, ...more }: BoundTo, writer: Writer): Binding {
    const binding = toBinding(writer.newId(), read({ ...writer, listId: id }), more);
    this.dataBindings[id] = binding;
    return binding;
  }

  /** What the object or screen with this id is written with, and the groups of actions that this adds. */
  writerFor(owner: string): { readonly writer: Writer; readonly groups: ActionGroups } {
    const groups: Record<string, ActionGroup> = {};
    let given = 0;
    const newId = () => createId(`${owner}/${given++}`);
    const bindInto =
      (bindings: Record<string, Binding>): Scope['bind'] =>
      (read, more) => {
        const id = more?.id ?? newId();
        const binding = toBinding(id, read({ ...writer, listId: id }), more);
        bindings[id] = binding;
        return binding;
      };
    const bind = bindInto(this.dataBindings);
    const writer: Writer = {
      ...this.known,
      listId: owner,
      newId,
      idOf: key => this.idOf(key),
      inputIdOf: key => {
        const lists = this.listsAround.get(key) ?? [];
        return lists.length > 0 ? [...lists, this.idOf(key)] : this.idOf(key);
      },
      bind,
      include: source => bind(() => source),
      act: actions => {
        // The screen's map of actions says what must be fetched for them.
        const scope: Scope = { ...writer, bind: bindInto({}) };
        const actionId = newId();
        groups[actionId] = {
          type: 'action',
          eventType: 'tap',
          actions: writeActions(actions, scope),
        };
        return { type: 'actionRef', actionId };
      },
    };
    return { writer, groups };
  }

  private idOf(key: object): string {
    const id = this.ids.get(key);
    if (!id) throw new Error('Something refers to a list, a select or an input that is not on its screen.');
    return id;
  }
}

type BoundTo = NonNullable<Written<ObjectType>['boundTo']>;

const shownOnlyWhile = { bindingType: 'visibility', options: { affectLayout: true } } as const;

/** A bar that keeps its distance from both edges has the height between them. */
const isStretched = (held: Box['held']) => held?.top !== undefined && held.bottom !== undefined;

const toBinding = <More extends Partial<Binding>>(id: string, source: BindingSource, more?: More) =>
  ({ id, type: 'binding', bindingType: 'libraryProp', source, ...more }) as Binding & More;

export const toPushGraph = ({ boxes, edges }: Arrangement): PushGraph => ({
  nodeIds: boxes.map(({ id }) => id),
  edges,
});

function writeActions(actions: Actions, scope: Scope): ActionItem[] {
  const questions = new Map<Question, Condition>();
  const ask = (question: Question) => {
    const condition = questions.get(question) ?? writeCondition(question.test, {}, scope);
    questions.set(question, condition);
    return condition;
  };
  const write = (step: Action | ConditionalAction): ActionItem => {
    if (step instanceof ConditionalAction) {
      const item = write(step.action);
      const conditional = ask(step.question);
      return { ...item, options: { ...item.options, conditional } } as ActionItem;
    }
    const { actionType, options } = step.write(scope);
    return { id: scope.newId(), actionType, options } as ActionItem;
  };
  return flatten(actions).map(write);
}
