import { tables } from '../../../app/schema';
import { endSubscriptionOf, endSubscriptions } from '../../payments/subscriptions';
import type { Query } from '../../storage/database';
import type { FoundRecord } from '../findRecord';
import type { StoredValues } from './readValues';

/*
 * What else happens when the app changes a record. It belongs to the same change: if it fails, the record stays
 * as it was.
 */

type Changed = Pick<FoundRecord, 'tableId' | 'id'>;

export async function afterUpdate(query: Query, { tableId, id }: Changed, values: StoredValues) {
  // Who has left the salon is no longer charged.
  if (tableId === tables.Users.id && values[tables.Users.fields.退会済.id] === true) {
    await endSubscriptions(query, id);
  }
}

export async function beforeRemoval(query: Query, { tableId, id }: Changed) {
  if (tableId === tables['Stripe Subscription'].id) await endSubscriptionOf(query, id);
}
