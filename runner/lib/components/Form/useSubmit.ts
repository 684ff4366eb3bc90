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
  const running = useRef(false);
  const hasData = useRef(active);
  useLayoutEffect(() => {
    hasData.current = active;
  }, [active]);

  const submit = async () => {
    if (running.current || !topScreen) return;
    running.current = true;
    setSubmitting(true);
    // The old refusals stay until the new ones are known: without them the form would jump.
    setShown(({ refusals }) => ({ refusals, areNew: false }));
    try {
      await submitForm(form, runner, {
        isLoading: () => !hasData.current,
        refuse: refusals => setShown({ refusals, areNew: true }),
      });
    } finally {
      running.current = false;
      setSubmitting(false);
    }
  };
  return { ...shown, isSubmitting, submit };
}
