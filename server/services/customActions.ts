import { Hono } from 'hono';
import { isRecord, type PlainRecord } from '../../runner/data/pure/recordPaths';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import { findSubscriptionRecords } from '../payments/findSubscriptionRecords';
import type { Env, Service } from '../service';
import type { Requester } from '../sessions/sessions';

/** Something that the app has the server do. Later actions of the app read what it brings. */
type CustomAction = (inputs: PlainRecord, requester: Requester) => unknown;
type CustomActions = Readonly<Record<string, CustomAction>>;

/** By the names under which the app calls them. */
export const customActions = ({ database }: Service): CustomActions => ({
  findSubscription: (_, requester) => findSubscriptionRecords(database.query, requester),
});

export const customActionRoutes = (actions: CustomActions) =>
  new Hono<Env>().post('/:name', async c => {
    const name = c.req.param('name');
    const act = Object.hasOwn(actions, name) ? actions[name] : undefined;
    if (!act) throw new Refusal(404, `There is no custom action ${name}.`);
    const { inputs } = await readBody(c);
    return c.json(await act(isRecord(inputs) ? inputs : {}, c.get('requester')));
  });
