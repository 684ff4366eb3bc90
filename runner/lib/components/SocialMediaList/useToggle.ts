import { useRef, useState } from 'react';
import type { AutosaveValue } from '../../../definition/kit';

/** A switch that moves at once, and back again when the record doesn't take its value. */
export function useToggle(saved: AutosaveValue<boolean> | undefined): readonly [boolean, () => boolean] {
  const value = saved?.value === true;
  /** Null: the switch shows what the record says. A relation says it only once it is fetched again. */
  const [shown, setShown] = useState<boolean | null>(null);
  const [seen, setSeen] = useState(value);
  const [underWay, setUnderWay] = useState(0);
  if (seen !== value) {
    setSeen(value);
    if (underWay === 0 || shown === value) setShown(null);
  }
  const lastChange = useRef(0);
  const isOn = shown ?? value;

  const toggle = () => {
    const change = ++lastChange.current;
    setShown(!isOn);
    if (!saved) return !isOn;
    setUnderWay(count => count + 1);
    void saved.onChange(!isOn).then(isTaken => {
      setUnderWay(count => count - 1);
      if (!isTaken && change === lastChange.current) setShown(isOn);
    });
    return !isOn;
  };
  return [isOn, toggle];
}
