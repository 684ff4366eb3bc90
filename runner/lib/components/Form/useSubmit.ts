import { useLayoutEffect, useRef, useState } from 'react';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import { useScreenActivity } from '../../../context/screenActivity';
import type { FieldErrors } from './checkFields';
import type { FormObject } from './fields';
import { submitForm } from './submitForm';

const none: FieldErrors = {};

/** The submit of a form. While one runs, and once the screen is left, further taps do nothing. */
export function useSubmit(form: FormObject) {
  const runner = useRunnerContext();
  const { active, topScreen } = useScreenActivity();
  const [isSubmitting, setSubmitting] = useState(false);
  const [errors, showErrors] = useState(none);
  const running = useRef(false);
  const hasData = useRef(active);
  useLayoutEffect(() => {
    hasData.current = active;
  }, [active]);

  const submit = async () => {
    if (running.current || !topScreen) return;
    running.current = true;
    setSubmitting(true);
    showErrors(none);
    try {
      await submitForm(form, runner, { isLoading: () => !hasData.current, showErrors });
    } finally {
      running.current = false;
      setSubmitting(false);
    }
  };
  return { errors, isSubmitting, submit };
}
