import { initializeStore } from '../../runner/data/appStore';
import { decodeColumnFilter } from '../../runner/data/bindings/columnFilter';
import { getDependencies } from '../../runner/data/bindings/dependencies/getDependencies';
import { setAuthToken } from '../../runner/data/store/auth';
import { testDevice } from '../../runner/data/testing/device';
import { sessionTokenOf } from '../../runner/data/testing/sessionTokenOf';
import type { ScreenName } from '../../authoring';
import { definition } from '../definition';
import { datasourceId, tables } from '../schema';
import { screenIds } from './screenIds';

const { Users, 店舗情報, クーポン, 認証コード } = tables;

/** What member 7 makes the service send when the screen opens. */
function requestsOf(screen: ScreenName) {
  const store = initializeStore(testDevice());
  store.dispatch(setAuthToken(datasourceId, sessionTokenOf(7)));
  const requests = getDependencies(definition.components[screenIds[screen]]!, store.getState(), {
    getBinding: () => null,
    getBindings: () => ({}),
    getBindingsList: () => [],
    getParams: () => ({}),
    getApp: () => definition,
    getDatasources: () => definition.datasources,
    getAssetURL: asset => asset,
    getFileUploadsBaseURL: () => '',
    getImageUploadsBaseURL: () => '',
  });
  return requests.map(({ tableId, id, includes, sort, paginate, columnFilter }) => ({
    tableId,
    ...(id !== null && { id }),
    ...(includes.length > 0 && { includes }),
    ...(sort && { sort }),
    ...(paginate && { paginate }),
    ...(columnFilter && { filter: decodeColumnFilter(columnFilter) }),
  }));
}

const shopsToChooseFrom = {
  tableId: 店舗情報.id,
  filter: [[{ field: 店舗情報.fields.店舗名.id, value: '全店舗', type: '!=' }]],
};
const memberWithShop = { tableId: Users.id, id: 7, includes: [Users.fields.利用店舗.id] };

test.each([
  [
    'ポイントゲット！',
    [
      { tableId: 認証コード.id, paginate: true },
      { tableId: Users.id, id: 7 },
    ],
  ],
  ['web予約', [shopsToChooseFrom, memberWithShop]],
  [
    'クーポン編集',
    [
      shopsToChooseFrom,
      memberWithShop,
      {
        tableId: クーポン.id,
        paginate: true,
        sort: `-${クーポン.fields.初回DL.id}`,
        // The rows are compared by the names of their shops, which therefore come with them.
        includes: [クーポン.fields.店舗情報.id],
        filter: [[{ field: クーポン.fields.通常クーポン.id, value: 'true', type: 'true' }]],
      },
    ],
  ],
] as const)('%s fetches what it shows and what its actions ask', (screen, requests) => {
  expect(requestsOf(screen)).toEqual(requests);
});
