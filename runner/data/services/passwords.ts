import type { RecordId } from '../../definition/record';
import { databaseURL } from './databaseAddresses';
import { request } from './request';

/** Has a temporary password mailed to the address. */
export const forgotPassword = (
  baseURL: string,
  datasourceId: string,
  body: { readonly email: string; readonly appName: string },
) =>
  request({
    url: databaseURL(baseURL, datasourceId, 'sessions', 'forgot_password'),
    method: 'post',
    body,
  });

/** Sets a new password for the signed-in member, whose id it takes. */
export const resetPassword = (
  baseURL: string,
  datasourceId: string,
  body: { readonly appName: string; readonly id: RecordId; readonly password: string },
) =>
  request({
    datasourceId,
    url: databaseURL(baseURL, datasourceId, 'sessions', 'reset_password'),
    method: 'post',
    body,
  });
