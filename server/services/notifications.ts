import { Hono } from 'hono';
import { toText } from '../../runner/data/bindings/conditions';
import { send } from '../outbox';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Service } from '../service';

/** A table of the server's own: the devices that get push messages, each with its last user. */
const TABLE = 'devices';

/** Push messages. The session token travels in the body here. */
export function notificationRoutes({ store, sessions, outbox }: Service) {
  const findDevice = (deviceId: unknown) => store.findBy(TABLE, 'deviceId', deviceId);

  async function readSignedIn(body: { token?: unknown }) {
    const requester = await sessions.findRequester(body.token);
    if (!requester.user) throw new Refusal(401, 'ログインしてください。');
    return { user: requester.user, isAdministrator: requester.isAdministrator };
  }

  return new Hono()
    .post('/devices', async c => {
      const body = await readBody(c);
      const { user } = await readSignedIn(body);
      const { deviceId, platform } = body;
      if (typeof deviceId !== 'string' || !deviceId) throw new Refusal(400, '"deviceId" is missing.');
      await store.write(change => {
        const fields = { deviceId, platform, userId: user.id };
        const device = findDevice(deviceId);
        return device ? change.update(device, fields) : change.create(TABLE, { fields });
      });
      return c.body(null, 204);
    })
    .post('/devices/unregister', async c => {
      const body = await readBody(c);
      const { user } = await readSignedIn(body);
      await store.write(change => {
        const device = findDevice(body.deviceId);
        if (device?.fields.userId === user.id) change.remove(device);
      });
      return c.body(null, 204);
    })
    .post('/notifications', async c => {
      const body = await readBody(c);
      const { isAdministrator } = await readSignedIn(body);
      if (!isAdministrator) throw new Refusal(403, 'プッシュ通知は管理者だけが送れます。');
      const { audience, titleText, bodyText, payload } = body;
      if (!Array.isArray(audience)) throw new Refusal(400, '"audience" must be a list of user ids.');
      const to = new Set(audience.map(Number));
      const devices = [...store.rows(TABLE).values()].filter(({ fields }) => to.has(Number(fields.userId)));
      send(outbox, {
        kind: 'push',
        to: [...to],
        devices: devices.map(({ fields }) => String(fields.deviceId)),
        title: toText(titleText),
        body: toText(bodyText),
        payload,
      });
      return c.body(null, 204);
    });
}
