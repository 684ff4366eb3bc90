import { Hono } from 'hono';
import { datasourceId } from '../app/schema';
import { limitBody, LONGEST_RECORD } from './http/limitBody';
import { recordRoutes } from './records/routes';
import type { Env, Service } from './service';
import { customActionRoutes } from './services/customActions';
import { deviceLocationRoutes } from './services/deviceLocation';
import { uploadRoutes } from './services/uploads';
import { userValueRoutes } from './services/userValues';
import { sessionRoutes } from './sessions/routes';

/** Records, sessions and all else that the app keeps under one base address. */
export const databaseService = (service: Service) =>
  new Hono<Env>()
    .use(async (c, next) => {
      const token = c.req.header('Authorization')?.replace(/^Bearer /, '');
      c.set('requester', await service.sessions.findRequester(token));
      await next();
    })
    .route('/uploads', uploadRoutes(service))
    .use(limitBody(LONGEST_RECORD))
    .route(`/databases/${datasourceId}/tables`, recordRoutes(service))
    .route(`/databases/${datasourceId}/sessions`, sessionRoutes(service))
    .route(`/databases/${datasourceId}/custom-actions`, customActionRoutes())
    // The app opens no screen after any other answer than a success.
    .get('/databases/:datasource/verify-action', c => c.json({}))
    .route('/values', userValueRoutes(service))
    .route('/device-location', deviceLocationRoutes);
