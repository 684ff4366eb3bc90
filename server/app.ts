import type { HttpBindings } from '@hono/node-server';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { datasourceId } from '../app/schema';
import { demoPages } from './demo/pages';
import { failOnPurpose, type Faults } from './dev/faults';
import { devRoutes } from './dev/routes';
import { browserApp, demoPictures, uploadedFiles } from './files';
import type { Env } from './http';
import { recordRoutes } from './records/routes';
import { Refusal } from './refusal';
import type { Service } from './service';
import { findPlace, isPosition } from './services/deviceLocation';
import { notificationRoutes } from './services/notifications';
import { LONGEST_BODY, uploadRoutes } from './services/uploads';
import { userValueRoutes } from './services/userValues';
import { sessionRoutes } from './sessions/routes';

/** Form values and texts stay far below this. */
const LONGEST_RECORD = 1_000_000;

/** The development server shows the app from another port. */
const allowMethods = ['GET', 'POST', 'PUT', 'DELETE'];
const allowHeaders = ['Authorization', 'Content-Type'];

const limited = (maxSize: number) =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw new Refusal(413, '送信する内容が大きすぎます。');
    },
  });

/** The database service: everything under `/db`. */
function databaseService(service: Service) {
  const { sessions } = service;
  return (
    new Hono<Env>()
      .use(async (c, next) => {
        const token = c.req.header('Authorization')?.replace(/^Bearer /, '');
        c.set('asker', await sessions.findAsker(token));
        await next();
      })
      .use('/uploads/*', limited(LONGEST_BODY))
      .route('/uploads', uploadRoutes(service))
      .use(limited(LONGEST_RECORD))
      .route(`/databases/${datasourceId}/tables`, recordRoutes(service))
      .route(`/databases/${datasourceId}/sessions`, sessionRoutes(service))
      // Anything but a success here would keep the app from opening its screens.
      .get('/databases/:datasource/verify-action', c => c.json({}))
      .route('/values', userValueRoutes(service))
      .get('/device-location', c => {
        const { latitude, longitude, language } = c.req.query();
        const position = [Number(latitude), Number(longitude)] as const;
        if (!latitude || !longitude || !isPosition(...position)) {
          return c.json({ message: '現在地がわかりませんでした。' }, 400);
        }
        return c.json(findPlace(...position, language));
      })
  );
}

/** All services and the browser app on one address. With demo data, `reset` brings it back. */
export function makeApp(service: Service, appFolder: string, reset: (() => Promise<void>) | undefined) {
  const faults: Faults = [];
  const app = new Hono<{ Bindings: HttpBindings }>();
  if (reset) app.route('/dev', devRoutes(service, faults, reset)).use(failOnPurpose(faults));
  return app
    .use(cors({ origin: '*', allowMethods, allowHeaders }))
    .route('/db', databaseService(service))
    .use('/notifications/*', limited(LONGEST_RECORD))
    .route('/notifications', notificationRoutes(service))
    .post('/analytics/:kind{events|users}', c => c.body(null, 204))
    .route('/images/demo', demoPictures)
    .route('/images', uploadedFiles(service.uploads, 'images'))
    .route('/files', uploadedFiles(service.uploads, 'files'))
    .route('/demo', demoPages)
    .route('/', browserApp(appFolder))
    .notFound(c => c.text('There is nothing at this address.', 404))
    .onError((error, c) => {
      if (!(error instanceof Refusal)) {
        console.error(error);
        return c.text('サーバーで問題が起きました。もう一度お試しください。', 500);
      }
      const { status, body } = error;
      return typeof body === 'string' ? c.text(body, status) : c.json(body, status);
    });
}
