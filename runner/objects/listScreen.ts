import { onceForEach } from '../data/pure/onceForEach';
import type { LayoutObject, LayoutObjectOf } from '../definition/object';
import { PUSHING, type ScreenComponent } from '../definition/screen';

export const isListObject = (object: LayoutObject): object is LayoutObjectOf<'list'> =>
  object.type === 'list' && object.attributes.listType !== 'grid';

/**
 * The body of a screen that is one long list: its objects stand in the flow, and a single list is among them. Null
 * for any other screen.
 */
export const getListBody = onceForEach(
  ({ layoutVersion, layout }: ScreenComponent): LayoutObjectOf<'listBody'> | null => {
    const [body] = layout.body;
    if (!body || layoutVersion === PUSHING || body.children?.filter(isListObject).length !== 1) return null;
    return { ...body, type: 'listBody', layout: { ...body.layout, height: '100%' } };
  },
);
