import { rejectScriptAddress } from './rejectScriptAddress';

test.each(['javascript:alert(1)', ' JavaScript:alert(1)', 'java\nscript:alert(1)', 'data:text/html,x'])(
  'refuses %j',
  address => expect(() => rejectScriptAddress(address)).toThrow('not opened'),
);

test.each(['https://a.jp/?next=javascript:1', 'tel:0312345678', 'mailto:a@b.jp', 'shop://data:1'])(
  'lets %s through',
  address => expect(() => rejectScriptAddress(address)).not.toThrow(),
);
