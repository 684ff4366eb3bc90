import { isTransient } from '../pure/reply';
import { fulfilled, pending, rejected } from './asyncEvents';
import type { CreateMeta } from './data';
import type { Rejected } from './dispatch';
import { LOGOUT } from './privateTypes';
import { reducerOf } from './reducerOf';
import type { CreationsState, StoreState } from './state';

/** Whoever makes the same record later than this means another one. */
const HOUR = 3_600_000;

export interface CreationMeta extends CreateMeta {
  /** The service makes one record for a key, however often it is asked. */
  readonly key: string;
  /** Tells the record from others that somebody may want to make. */
  readonly content: string;
  readonly startedAt: number;
}

const within = (creations: CreationsState, now: number): CreationsState =>
  Object.fromEntries(Object.entries(creations).filter(([, { startedAt }]) => now - startedAt < HOUR));

const settle = (state: CreationsState, { meta }: { meta: CreationMeta }): CreationsState => {
  const { [meta.key]: _, ...others } = state;
  return others;
};

/** Creations that may have been carried out although no answer came. Also the next start knows them. */
export const creations = reducerOf<CreationsState>(
  {},
  {
    [pending('CREATE_OBJECT')]: (state, { meta }: { meta: CreationMeta }) => {
      const { key, content, startedAt } = meta;
      return { ...within(state, startedAt), [key]: { content, startedAt } };
    },
    [fulfilled('CREATE_OBJECT')]: settle,
    [rejected('CREATE_OBJECT')]: (state, action: Rejected<CreationMeta>) =>
      isTransient(action.payload) ? state : settle(state, action),
    [LOGOUT]: () => ({}),
  },
);

/** The key under which the service may have made this record already. */
export const getCreationKey = ({ creations }: StoreState, content: string): string | undefined =>
  Object.entries(within(creations, Date.now())).find(([, creation]) => creation.content === content)?.[0];
