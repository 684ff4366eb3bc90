import { actionArgument, all, type Content, each, screen, update } from '../../../../authoring';
import { expand } from '../../../../authoring/expansion/expand';
import { kit } from '../../../../authoring/objects/kitBuilder';
import { toDatasource } from '../../../../authoring/schema/datasource';
import * as fields from '../../../../authoring/schema/fields';
import { currentUser, tableReferences } from '../../../../authoring/values/tables';
import * as props from '../../../../kits/shared/manifest';
import { manifestOf } from '../../../../kits/shared/manifestOf';
import type { RunnerContext } from '../../../context/runnerContext';
import { sessionTokenOf } from '../../../data/testing/sessionTokenOf';
import { startService } from '../../../data/testing/startService';
import { setAuthToken } from '../../../data/store/auth';
import { getValue } from '../../../data/store/formInputs';
import type { AppDefinition } from '../../../definition/app';
import type { LayoutObjectOf } from '../../../definition/object';
import { drawScreen } from '../../testing/drawScreen';
import { LibraryComponent } from './LibraryComponent';

const { text, boolean, number, image, formValue, autosaveInput } = props;

/** Declares everything that a manifest can say. */
const Everything = props.component(
  'lib',
  'Everything',
  {
    title: text({ fontSize: 12 }),
    size: props.choice('small', 'large'),
    amount: number(),
    isOn: boolean(),
    tint: props.color(),
    sign: props.icon(),
    picture: image(),
    clip: props.video(),
    paper: props.file(),
    isRich: props.condition(),
    settings: props.object<{ readonly currency: string }>(),
    shop: props.appWide(text()),
    onScan: props.action(),
    note: formValue(text({ color: '#111111' })),
    photo: formValue(image()),
    account: autosaveInput(text()),
    button: props.group({
      label: text({ fontSize: 14 }),
      isRich: props.condition(),
      count: formValue(number()),
      avatar: autosaveInput(image()),
      onSuccess: props.action(),
    }),
    coupons: props.list({
      name: text(),
      isLiked: autosaveInput(boolean()),
      onPress: props.action(),
      line: props.group({ text: text({ fontSize: 10 }), isSaved: autosaveInput(boolean()) }),
    }),
    members: props.list({ memberName: text() }),
  },
  { resizeY: true, auth: { config: { provider: 'mail' }, mapping: { email: 'c_email' } } },
);

const tables = {
  users: fields.table('users', {
    name: fields.text('c_name'),
    points: fields.number('c_points'),
    photo: fields.image('c_photo'),
    account: fields.text('c_account'),
    isAdmin: fields.boolean('c_admin'),
  }),
  coupons: fields.table('coupons', {
    title: fields.text('c_title'),
    isNormal: fields.boolean('c_normal'),
    fans: fields.manyToMany('users', 'c_fans', 'likes'),
  }),
};
const { users, coupons } = tableReferences('d', tables);
const me = currentUser(users);
const scanned = update(me, { name: actionArgument() });

const everything = kit(Everything, () => ({ height: 100 }));
const placed = everything({
  title: ['Hello ', me.name],
  styles: { title: { fontWeight: '700' } },
  size: 'large',
  amount: me.points.plus(1),
  isOn: me.isAdmin,
  tint: '@primary',
  sign: 'home',
  picture: me.photo,
  clip: 'cut.mp4',
  paper: { url: 'terms.pdf', filename: 'Terms' },
  isRich: me.points.isAtLeast(100),
  settings: { currency: 'jpy' },
  onScan: scanned,
  note: me.name,
  photo: me.photo,
  account: me.account,
  button: {
    label: 'Pay',
    isRich: me.points.isAtLeast(10),
    count: 2,
    avatar: me.photo,
    onSuccess: scanned,
  },
  coupons: each(all(coupons), coupon => ({
    name: coupon.title,
    isLiked: coupon.fans.include(me),
    onPress: update(coupon, { title: actionArgument() }),
    line: { text: coupon.title, isSaved: coupon.isNormal },
  })),
  members: each(all(users), member => ({ memberName: member.name })),
});

const written = (content: Content) =>
  expand(
    screen('ホーム', () => content),
    { screens: { ホーム: 'home' }, pictures: {} },
  );

const stored = { url: 'new.jpg', filename: 'new.jpg', size: 3 };
let service: Awaited<ReturnType<typeof startService>>;
beforeEach(async () => {
  service = await startService(({ url }) => {
    if (url.startsWith('/uploads')) return { body: stored };
    return { body: url.endsWith('/sessions') ? { token: sessionTokenOf(7) } : {} };
  });
});
afterEach(() => service.stop());

test('whatever a component declares is written, resolved and handed over', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const component = written(placed);
  const object = component.layout.body[0]!.children![0] as LayoutObjectOf<'libraryComponent'>;
  const app = {
    id: 'app',
    datasources: { d: toDatasource('d', tables, 'users') },
    libraryComponentManifests: { lib: { Everything: manifestOf(Everything) } },
    libraryGlobals: { lib: { Everything: { shop: 'Aoyama' } } },
  } as unknown as AppDefinition;

  let received!: props.PropsOf<typeof Everything>;
  const Component = (given: typeof received) => {
    received = given;
    return null;
  };
  const context: Partial<RunnerContext> = {
    getApp: () => app,
    getDatasources: () => app.datasources,
    getBaseURL: () => service.baseURL,
    getImageUploadsBaseURL: () => 'images',
    getFileUploadsBaseURL: () => 'files',
    getDeviceId: () => undefined,
    getLibraryComponent: () => Component as never,
    getFlags: () => ({}),
    disableAnalytics: true,
    setDirty: () => {},
  };
  const { store, settle } = await drawScreen(component, {
    context,
    classes: { libraryComponent: LibraryComponent },
  });
  const bring = (tableId: string, list: unknown, payload: readonly object[]) =>
    store.dispatch({
      type: 'FETCH_COLLECTION_FULFILLED',
      payload,
      meta: {
        datasourceId: 'd',
        tableId,
        bindingId: [(list as { id: string }).id],
        routeParams: {},
        appId: 'app',
      },
    });
  const member = { id: 7, c_name: 'Hana', c_points: 50, c_account: 'acct', c_admin: true };
  const bringMember = (photo: string) =>
    bring('users', object.attributes['members'], [{ ...member, c_photo: { url: photo } }]);
  await settle(() => {
    store.dispatch(setAuthToken('d', sessionTokenOf(7)));
    bringMember('old.jpg');
    bring('coupons', object.attributes['coupons'], [
      { id: 1, c_title: 'Cut', c_normal: true, c_fans: [] },
      { id: 2, c_title: 'Colour', c_normal: false, c_fans: [7] },
    ]);
  });

  await settle(() => bringMember('hana.jpg'));

  const hana = { uri: 'images/hana.jpg?orient' };
  expect(received).toMatchObject({
    title: 'Hello Hana',
    styles: { title: { fontSize: 12, fontWeight: '700' }, note: { color: '#111111' } },
    size: 'large',
    amount: 51,
    isOn: true,
    sign: 'home',
    picture: hana,
    clip: { uri: 'files/cut.mp4' },
    paper: { url: 'files/terms.pdf', filename: 'Terms' },
    isRich: false,
    settings: { currency: 'jpy' },
    shop: 'Aoyama',
    note: { value: 'Hana', initial: 'Hana' },
    photo: { value: hana, initial: hana },
    account: { value: 'acct' },
    button: { label: 'Pay', isRich: true, count: { value: 2, initial: 2 }, avatar: { value: hana } },
    coupons: [
      { id: 1, name: 'Cut', isLiked: { value: false }, line: { text: 'Cut', isSaved: { value: true } } },
      {
        id: 2,
        name: 'Colour',
        isLiked: { value: true },
        line: { text: 'Colour', isSaved: { value: false } },
      },
    ],
    members: [{ id: 7, memberName: 'Hana' }],
  });

  const kept = (name: string) => getValue(store.getState(), `${object.id}.${name}`);
  expect(kept('photo')).toEqual({ url: 'hana.jpg' });
  const picked = { filename: 'new.jpg', data: 'data:image/jpeg;base64,AAAA' };
  await settle(() => Promise.all([received.note.onChange('Yui'), received.photo.onChange(picked)]));
  expect([kept('note'), kept('photo')]).toEqual(['Yui', stored]);
  expect(received).toMatchObject({
    note: { value: 'Yui', initial: 'Hana' },
    photo: { value: { uri: 'images/new.jpg?orient' }, initial: hana },
  });

  const asks = async (change: () => Promise<unknown> | undefined) => {
    const count = service.asked.length;
    await settle(change);
    return service.asked
      .slice(count)
      .map(({ method, url, body }) => [`${method} ${url.split('?')[0]}`, body]);
  };
  const me7 = 'PUT /databases/d/tables/users/7';
  const coupon2 = 'PUT /databases/d/tables/coupons/2';
  const [cut, colour] = received.coupons!;
  expect(await asks(() => received.account.onChange('acct_2'))).toEqual([[me7, { c_account: 'acct_2' }]]);
  expect(await asks(() => received.button!.avatar.onChange(picked))).toEqual([
    ['POST /uploads/images', { filename: 'new.jpg', data: 'AAAA' }],
    [me7, { c_photo: stored }],
  ]);
  expect(await asks(() => cut!.isLiked.onChange(true))).toEqual([
    ['POST /databases/d/tables/coupons/1/c_fans', { tableId: 'users', id: 7 }],
  ]);
  expect(await asks(() => colour!.line!.isSaved.onChange(true))).toEqual([[coupon2, { c_normal: true }]]);
  expect(await asks(() => colour!.onPress!('Perm'))).toEqual([[coupon2, { c_title: 'Perm' }]]);
  expect(await asks(() => received.onScan!('Mei'))).toEqual([[me7, { c_name: 'Mei' }]]);
  expect(await asks(() => received.button!.onSuccess!('Rin'))).toEqual([[me7, { c_name: 'Rin' }]]);
  const signIn = { oauth: true, token: 'token', clientId: 'client', provider: 'mail' };
  expect(await asks(() => received.oauth!('token', 'client'))).toMatchObject([
    ['POST /databases/d/sessions', { ...signIn, mapping: { email: 'c_email' } }],
  ]);
});

test('a component can change only what stands in a record that was picked itself', () => {
  // Each `@ts-expect-error` fails the type check once the compiler lets the line below it pass.
  // @ts-expect-error: the text stands nowhere
  everything({ account: 'acct' });
  // @ts-expect-error: no relation includes the answer
  everything({ coupons: each(all(coupons), coupon => ({ isLiked: coupon.title.isFilled })) });
  // @ts-expect-error: the app sets it for all screens
  everything({ shop: 'Aoyama' });
  // The compiler can't tell where a text comes from.
  expect(() => written(everything({ account: actionArgument() }))).toThrow('can change only the fields');
});
