import type { Picture } from '../picture';
import { note } from '../parts/lettering';
import { colour } from '../parts/palette';
import { circle, flat, group, line } from '../parts/shapes';

const steps = [1, 2, 3, 4];
const place = (step: number): number => 24 + (step - 1) * 48;

/** How far the profile is: steps done, the present one, those to come. Shown 212 by 44, cut a little above and below. */
export const profileSteps: readonly Picture[] = steps.map(present => ({
  name: `profile-step-${present}`,
  width: 192,
  height: 50,
  density: 4,
  art: group(
    line(`M${place(1)} 25L${place(4)} 25`, colour.stone, 2),
    line(`M${place(1)} 25L${place(present)} 25`, colour.ink, 2),
    ...steps.map(step => {
      const x = place(step);
      if (step < present)
        return group(
          flat(circle(x, 25, 11), colour.ink),
          line(`M${x - 4.5} 25.5L${x - 1} 29L${x + 5} 21.5`, colour.white, 2),
        );
      if (step > present) {
        return group(
          flat(circle(x, 25, 11), colour.white),
          line(circle(x, 25, 10), colour.stone, 2),
          note(`${step}`, x, 29.4, 12, { align: 'middle', fill: colour.grey }),
        );
      }
      return group(
        flat(circle(x, 25, 15), colour.copper),
        note(`${step}`, x, 30.4, 15, { align: 'middle', fill: colour.white }),
      );
    }),
  ),
}));
