/** A round drum around 0, 0. */
interface Drum {
  readonly r: number;
  /** How far it has turned at a frame, in radians. */
  readonly turned: (frame: number) => number;
  /** The frame at which it lets a ball out. */
  readonly opens: number;
}

interface Ball {
  x: number;
  y: number;
  /** In points a frame. */
  speedX: number;
  speedY: number;
  readonly r: number;
}

export type Path = readonly { readonly x: number; readonly y: number }[];

const stepsPerFrame = 24;
const gravity = 2.2;
/** How much of the drum's own movement a ball takes over from its wall within a frame. */
const grip = 0.5;

/**
 * Balls that lie in a drum and tumble as it turns: where each is, frame by frame. When the drum opens, the path of
 * the lowest one ends.
 */
export function tumble(count: number, r: number, drum: Drum, frames: number): readonly Path[] {
  const balls = Array.from({ length: count }, (_, i): Ball => {
    const [x, y] = [((i % 4) - 1.5) * 2.1 * r, (1 - Math.floor(i / 4)) * 2.1 * r];
    return { x, y, speedX: 0, speedY: 0, r };
  });
  const paths = new Map(balls.map(ball => [ball, [] as { x: number; y: number }[]]));
  // They come to rest before the first frame.
  for (let frame = -60; frame < frames; frame++) {
    if (frame === drum.opens) balls.sort((a, b) => a.y - b.y).pop();
    if (frame >= 0) for (const ball of balls) paths.get(ball)!.push({ x: ball.x, y: ball.y });
    for (let step = 0; step < stepsPerFrame; step++) move(balls, drum, frame + step / stepsPerFrame);
  }
  return [...paths.values()];
}

function move(balls: readonly Ball[], drum: Drum, frame: number): void {
  const before = balls.map(({ x, y }) => ({ x, y }));
  const time = 1 / stepsPerFrame;
  const wallSpeed = (drum.turned(frame + time) - drum.turned(frame)) / time;
  for (const ball of balls) {
    ball.speedY += gravity * time;
    if (Math.hypot(ball.x, ball.y) > drum.r - ball.r - 0.5) {
      ball.speedX += (-ball.y * wallSpeed - ball.speedX) * grip * time;
      ball.speedY += (ball.x * wallSpeed - ball.speedY) * grip * time;
    }
    ball.x += ball.speedX * time;
    ball.y += ball.speedY * time;
  }
  for (let round = 0; round < 6; round++) {
    balls.forEach((ball, i) => balls.slice(i + 1).forEach(other => pushApart(ball, other)));
    balls.forEach(ball => keepInside(ball, drum));
  }
  balls.forEach((ball, i) => {
    ball.speedX = (ball.x - before[i]!.x) / time;
    ball.speedY = (ball.y - before[i]!.y) / time;
  });
}

function pushApart(a: Ball, b: Ball): void {
  const [x, y] = [b.x - a.x, b.y - a.y];
  const distance = Math.hypot(x, y) || 1;
  const overlap = (a.r + b.r - distance) / 2 / distance;
  if (overlap <= 0) return;
  a.x -= x * overlap;
  a.y -= y * overlap;
  b.x += x * overlap;
  b.y += y * overlap;
}

function keepInside(ball: Ball, drum: Drum): void {
  const share = (drum.r - ball.r) / Math.hypot(ball.x, ball.y);
  if (share >= 1) return;
  ball.x *= share;
  ball.y *= share;
}
