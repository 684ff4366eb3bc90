import { createTracing } from './createTracing';

test('without a DSN nothing is loaded, and what is timed runs as it is', async () => {
  const start = jest.fn();
  const tracing = createTracing(start);
  tracing.initTracing('');
  tracing.captureException(new Error('unseen'));
  tracing.finishTransaction(
    tracing.startTransaction({ name: 'Screen::setup', op: 'Screen::setup', data: {} }),
  );
  const double = tracing.sentryTracingInterceptor(async (number: number) => number * 2, 'double');
  expect(await double(4)).toBe(8);
  expect(start).not.toHaveBeenCalled();
});
