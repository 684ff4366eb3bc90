/**
 * The ids of all screens, by their names without the blanks at the ends. The groups are the folders. To some of them
 * nothing in the app leads: `app/definition.test.ts` names these.
 */
export const screenIds = {
  // entry
  'イントロ1-1': '3fksvhhg3zpff6llez58iuom7',
  復元不可: '3uiijp42fvgk6iwmflpek2o50',
  ログアウト: '3v505s171xfqv9nuyx8dam5hw',
  'Privacy Policy': '738bqnuaih7myd6i09oxg6kbk',
  サインインが必要です: '748pv7rsik8l2cmf1ytxccmmu',
  退会: '7bi6s4k8o231kkgv4orr1dy8c',
  利用規約: '83pfve5e0ybp5atnyaib76b2f',
  'イントロ1-2': '96f4uoqyqvevt7c0aummsf4k0',
  'イントロ1-3': 'ayi2h7qbzmvlg8rhvywlsypfy',
  ログイン: 'cldhx6j5vccziaeps5h30bpxy',
  新規登録: '9c3138eeb888409c9fcc61aaed6d1581',

  // home
  マイページ: '4h2pvmbz1e1q2amxvinpquis8',
  Notification: '5pmt8gwt8p8q52vfc7drb2d87',
  Parvona: '6wd2qmghcx0nos5iav68hk5h0',
  アップデート通知: '7qbibine61fj6q1i2rbz9oea8',
  'Home Point Card': 'eb8czjweksblry6mhj05r4zli',
  ホーム: '998942e43ce445e7a8ed43cc51862f42',

  // stamps
  認証コードが正しくない: '2gb63fx9bp8vr5jc9x0xd4bkq',
  'wrong qr': '3hnatpzqbrzgcgjho0veo1s8e',
  QR: '4fslimcnn78ilrhfus3epnie8',
  'ポイントゲット！': '61b44iib1gj8ic5sikmb9tb62',
  認証コード設定: '7b6mnz4b9v5hs1rnwvt7jzgs1',
  ポイントポップ: '81scc4frwtoh9jhd1zogk9zg6',
  スタッフ: '8knemta6t18gyucyyvr452zii',
  カメラ通常: '9rvj8n1v35hi4difkzsjdwry8',
  Complete: '9z6c9rj5id7pyb13m6jwreqk2',
  スタンプ注意事項: 'bzbtaon2qbq37723ppgn8imsc',
  Wait: 'dhjou615u2okdv0smlphvvseo',
  スタンプ特典ゲット: 'dted1lylbhbrg8wu0w8nfgs9s',
  スタンプアラート: 'dxl1u3z021clmq61jilk9g3ly',

  // lottery
  抽選: '0ybqwv1eukso6leyuvm329rvw',
  'Wait  4': '3vr8ruynf6inht7tyqc4usirb',
  'Lottery Miss': '67wy0q7wj9rfmkyo6br4akm7z',
  抽選アラート: '69qy9girqsohpvo6uusql9gps',
  'Lottery Win': 'a0x3j62jv6osf408c3ex41jdr',

  // staff
  スタッフOPT認証: 'ap19wsx1qqtb2b4dxc51umne6',
  'OTP Wait': 'atnctk7grxcb1kht5w3bfi615',
  'OTP Done Wait': 'dz836lmfpowkkgf7dnnjp4o1n',

  // coupons
  'このクーポンに交換しますか？': '1vk3moaxuu6zp41vckwy5of76',
  ゲットクーポン確認: '4cg36p0svz6y981xqkfoal165',
  クーポンに交換しました: '4elqh04821bebec2ub68wvuvj',
  初回DL特典確認: '4vpazdge7xmwlmw80cu67wj64',
  クーポン確認: '982jgq2lhlkc01853pf0y7880',
  クーポン: 'a9q0dklplp8th3hcv14ix9alq',
  クーポンに交換: 'b78y1dzab1a58gmlvceqf0djn',

  // reviews
  口コミ店舗確認: '9rnegoqd81tlqh6swn675lryd',
  'Google Map': 'bcicvqgxoihsb9m73c3hrpdcx',
  利用店舗: 'bffdzpjtmuyvbhjrek11r5x7j',

  // notices
  お知らせ: '0zaro0f9pmceyj2ip72v2gkp7',
  お知らせ一覧: '403r63s1jn6on90tmyu7sgahm',
  お知らせ編集: '5p4rp4n4yz2dek0kn8xwz7h66',
  プッシュ通知送信完了: 'bj26xti3hdl0npt10fcizpbb9',
  お知らせ編集確認: 'bljgo5iny7ndup62s1u5es22l',
  'Notice Create': 'cn35lr6559uwb0kpjz5ukugjx',
  お知らせ詳細: 'dczaajy5s96y651w4k34sfx4x',

  // menu
  'おすすめ編集❶': '0p6p2004in6ggs3ut3c18idno',
  メニュー設定: '0qydsr5hgr9qk4ofol6z18y4g',
  おすすめメニュー設定: '1nkfcmkzy1pup533uu4gky8f8',
  メニュー: '34yjuoh5omnop93lzezs875sy',
  メニューカテゴリ削除: '41luni1k9uu83a48y7ov9cxn5',
  'おすすめ編集❷': '461toscuel1ovcv5rfisxhdpe',
  メニュー店舗確認: '5c10ek4mn71w7fnqakqlby34g',
  メニュー削除: '9jackizqletgq2idwck6y5wn4',
  'メニューカテゴリ編集❷': 'bml7g3wsntsu1rclsuus6udzn',
  'メニューカテゴリ編集❶': 'bt0dsvlwq6tz90g1krwoc6on4',
  おすすめメニュー詳細: 'cb089pe5lwll11nfa52uhy8u8',
  メニューカテゴリ設定: 'csg6c332rvkm4kc9vnqh7j9kq',
  メニュー編集: 'f0sm3cxqq6lzddrwb6yzyicpy',
  スタッフview: '24fvorvi89icchokw71b6q8ao',

  // shops
  web予約: '0hr7yzrdjur7xqmtvqucp7lg3',
  店舗情報設定: '43tfx5ubvj2uhav3zbuw0am0t',
  店舗情報: '54ndo7o1plm064ktqejngqnss',
  予約view2: '8wl0jvouqzzutze062bjpyjm8',
  予約: '995u3rcgyj14lopqqsfjakwe6',
  予約view: '9q14h2kttkeyj32g69ln0dl6t',
  店舗情報設定確認: 'engm5k44y66pui3s8i0juk74h',

  // profile
  未登録フォーム: '3tgn7tj3ls3689tcct4y3td3d',
  '店舗情報が入力されていません。': '4ywnb071r92antqzudttiam61',
  会員情報を編集: '6dzjkz3on1nzphsrqozacug0m',
  職業: '6iwk32mk8qtmfzp8usneuqety',
  年代: '6uw6z4sr448nflrzgdu9031gb',
  プロフィール入力: '7pcqy23zzhjnd7fipdud7pd56',
  性別: 'd8pfvp629wsm4edihcnr268wb',
  プロフィール設定: 'eq9tlllqymhnq3qoqrauuxtel',
  店舗: 'f4lcivo957bjtrewk3a5sj35x',

  // passport
  '15': '02ef2yb04da9k9z6lfhs0gi8t',
  '16': '2z9m4f7ir849yvrs0s94acviw',
  パスポート: '9r3yeaa1gfq6ejstvr39h1k6g',
  '17': 'afeh8ds500wntmjqci0t3acjp',
  '19': 'btivn2s77c7a5nxtgcrtbu7y9',

  // couponAdmin
  スタンプ特典クーポン編集: '1ue0jzjcy4a3t9upthjswqgwv',
  SNS口コミクーポン編集: '20oysd1jm9k6kieiwmbl6fzvw',
  クーポン作成: '22t3i8tnr3da4j3m9xez7z3bl',
  クーポン利用回数: '23rzoylzvf2sz7qsm6wiem8r7',
  初回DLクーポン編集: '2bk4mz46u88cqpomju0tt31zq',
  初回DLクーポン設定: '3fxc08y5p18ovhz1hmq2julzf',
  SNS口コミクーポン編集2: '490ikpdcggwgm7fvp6cihkqga',
  クーポン編集: '50ffy0ebm4epw24zujqvvu93q',
  '対象クーポンが選択されていません。': '5a3mo8ydpxagp9q0nwu19ma14',
  'Stamp Bonus Coupon Settings': 'cfscnyuzbd24aa13vm6o5dxvy',
  SNS口コミクーポン設定: 'duu0a4dliynlt9tz6orxlpe9e',
  クーポン編集確認: 'e241l1e9q6u0p4vk5l063r6ta',

  // analytics
  分析画面: '9a10qqxdy0g9rp1d821tb0qyc',
};
