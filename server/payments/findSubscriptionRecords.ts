import sql from 'sql-template-tag';
import { Refusal } from '../http/Refusal';
import { columnsOf } from '../records/tables/salonColumns';
import type { Requester } from '../sessions/sessions';
import type { Query } from '../storage/database';

/** The signed-in member's own record in Stripe Subscription, whatever the app names. */
export async function findSubscriptionRecords(query: Query, { user }: Requester) {
  if (!user) throw new Refusal(401, 'ログインしてください。');
  const data = await query(sql`
    select id from "Stripe Subscription" where ${columnsOf('Stripe Subscription').User} = ${user.id}
    order by id desc limit 1`);
  return { data };
}
