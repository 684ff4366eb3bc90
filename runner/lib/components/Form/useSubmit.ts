import { useLayoutEffect, useRef, useState } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import type { FormObject } from './fields';
import type { Refusals } from './refusals';
import { submitForm } from './submitForm';

interface Shown {
  readonly refusals: Refusals;
  /** They come from the newest submit. */
  readonly areNew: boolean;
}

/** The submit of a form. While one runs, and once the screen is left, further taps do nothing. */
export function useSubmit(form: FormObject) {
  const runner = useRunnerContext();
  const { active, topScreen } = useScreenActivity();
  const [isSubmitting, setSubmitting] = useState(false);
  const [shown, setShown] = useState<Shown>({ refusals: {}, areNew: false });
  const running = useRef<{ isLeft: boolean }>(null);
  const hasData = useRef(active);
  useLayoutEffect(() => {
    hasData.current = active;
  }, [active]);
  useLayoutEffect(() => {
    if (!topScreen) return undefined;
    return () => {
      if (running.current) running.current.isLeft = true;
    };
  }, [topScreen]);

  const submit = async () => {
    if (running.current || !topScreen) return;
    const run = { isLeft: false };
    running.current = run;
    setSubmitting(true);
    // The old refusals stay until the new ones are known: without them the form would jump.
    setShown(({ refusals }) => ({ refusals, areNew: false }));
    try {
      await submitForm(form, runner, {
        isLoading: () => !hasData.current,
        isLeft: () => run.isLeft,
        refuse: refusals => setShown({ refusals, areNew: true }),
      });
    } finally {
      running.current = null;
      setSubmitting(false);
    }
  };
  return { ...shown, isSubmitting, submit };
}
