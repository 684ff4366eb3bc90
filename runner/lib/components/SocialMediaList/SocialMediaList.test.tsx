import { fireEvent, screen } from '@testing-library/react-native';
import { app, binding, data, field, many, me, rowOf } from '../../../data/testing/salon';
import { sessionTokenOf } from '../../../data/testing/sessionTokenOf';
import { startService, type Answer } from '../../../data/testing/startService';
import { aMoment } from '../../../data/testing/until';
import { setAuthToken } from '../../../data/store/auth';
import { fulfilled } from '../../../data/store/asyncEvents';
import type { Route } from '../../../definition/action';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { SocialMediaList } from './SocialMediaList';

const posts = binding('posts', data('coupons'));
const post = rowOf('coupons', 'posts');

const feed = objectOf('feed', 0, 400, {
  type: 'socialMediaList',
  actions: {
    open: {
      type: 'action',
      eventType: 'tap',
      actions: [{ id: 'open', actionType: 'navigate', options: { target: 'coupon' } }],
    },
  },
  attributes: {
    items: posts,
    header: { text1: [binding('title', field(post, 'title'))] },
    buttons: {
      leftIcon1Type: 'toggle',
      leftIcon1Label: 'Like',
      leftIcon1ActiveIcon: 'check_box',
      leftIcon1InactiveIcon: 'check_box_outline_blank',
      leftIcon1Input: binding('liked', {
        type: 'autosave',
        dataType: 'boolean',
        source: many(post, 'likedBy', 'users'),
        value: me,
      }),
      enableLeftIcon2: true,
      leftIcon2Type: 'icon',
      leftIcon2: 'share',
      leftIcon2Label: 'Open',
      onPressLeftIcon2: { type: 'actionRef', actionId: 'open' },
    },
  },
});

test('a toggle moves at once, links the post with the member, and moves back when it is refused', async () => {
  let reply: Answer | Promise<Answer> = { body: {} };
  const service = await startService(() => reply);
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation();
  const routes: Route[] = [];
  const { store, settle } = await drawScreen(screenOf([feed]), {
    classes: { socialMediaList: SocialMediaList },
    context: {
      getApp: () => app,
      getDatasources: () => app.datasources,
      getBaseURL: () => service.baseURL,
      disableAnalytics: true,
      setDirty: () => {},
      navigate: route => void routes.push(route),
    },
  });
  await settle(() => {
    store.dispatch(setAuthToken('d', sessionTokenOf(7)));
    store.dispatch({
      type: fulfilled('FETCH_COLLECTION'),
      payload: [
        { id: 1, title: 'Cut', likedBy: [] },
        { id: 2, title: 'Colour', likedBy: [] },
      ],
      meta: { datasourceId: 'd', tableId: 'coupons', bindingId: ['posts'], routeParams: {} },
    });
  });
  const like = () => screen.getAllByRole('switch', { name: 'Like' })[1]!;
  const press = (button = like()) =>
    settle(() => {
      fireEvent.press(button);
    });

  await press();
  expect(like()).toBeChecked();
  await settle(aMoment);
  expect(like()).toBeChecked();
  expect(service.asked.map(({ method, url, body }) => [method, url.split('?')[0], body])).toEqual([
    ['POST', '/databases/d/tables/coupons/2/likedBy', { tableId: 'users', id: 7 }],
  ]);

  let refuse = () => {};
  reply = new Promise(resolve => (refuse = () => resolve({ status: 403 })));
  await press();
  expect(like()).not.toBeChecked();
  refuse();
  await settle(aMoment);
  expect(like()).toBeChecked();

  reply = { body: {} };
  await press(screen.getAllByRole('button', { name: 'Open' })[0]);
  await settle(aMoment);
  expect(routes).toMatchObject([{ target: 'coupon', params: { 'd.coupons': 1 } }]);
  service.stop();
});
