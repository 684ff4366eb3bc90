import { useCallback, useEffect, useState } from 'react';
import { useScreenActivity } from '../../../context/screenActivity';
import { DEBOUNCE_TIME } from '../../../data/pure/schedule';

interface Typed {
  readonly text: string;
  /** The text as the field takes it; null: not yet. */
  readonly accepted: string | null;
  /** Set while an input method still turns what is typed into other letters: the text to go back to. */
  readonly before?: string;
  readonly isSaved?: boolean;
}

/** Turns what was typed into what the field takes; null: the field keeps its text. */
type Accept = (text: string) => string | null;

/**
 * The text of a field: what is being typed, else what is stored. It is saved after a pause, or when the
 * field loses the focus. What others store meanwhile neither replaces it before, nor puts the saving off: a
 * form may be waiting for it.
 */
export function useTyping(stored: string, save: (text: string) => void, accept: Accept) {
  const { topScreen } = useScreenActivity();
  const [typed, setTyped] = useState<Typed | null>(null);
  const [seen, setSeen] = useState({ stored, topScreen });
  if (seen.stored !== stored || seen.topScreen !== topScreen) {
    setSeen({ stored, topScreen });
    if (typed?.isSaved && typed.accepted !== stored) setTyped(null);
  }
  const fitting = accept(stored) ?? stored;
  const text = typed?.text ?? fitting;

  const value = typed ? typed.accepted : fitting;
  const isSaved = typed ? typed.isSaved : fitting === stored;
  const saveTyped = useCallback(() => {
    if (isSaved || value === null) return;
    save(value);
    if (typed && typed.before === undefined) {
      setTyped(now => (now === typed ? { ...typed, isSaved: true } : now));
    }
  }, [isSaved, save, typed, value]);

  useEffect(() => {
    const pause = setTimeout(saveTyped, DEBOUNCE_TIME);
    return () => clearTimeout(pause);
  }, [saveTyped]);

  const before = typed?.before ?? value ?? fitting;
  return {
    text,
    type: (next: string) => {
      const accepted = accept(next);
      if (accepted === null) return;
      // Phones don't tell that an input method is still at work: what it wrote in full width stays.
      const isSame = next.normalize('NFKC') === accepted;
      setTyped({ text: isSame ? next : accepted, accepted });
    },
    /** Rewriting the text now would disturb the input method. */
    compose: (next: string) => setTyped({ text: next, accepted: accept(next), before }),
    finishComposing: (next: string) => {
      const accepted = accept(next) ?? before;
      setTyped({ text: accepted, accepted });
    },
    saveTyped,
  };
}
