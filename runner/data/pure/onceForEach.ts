/** Works something out once for each record of the definition: they never change. */
export function onceForEach<Subject extends object, Result>(workOut: (subject: Subject) => Result) {
  const known = new WeakMap<Subject, Result>();
  return (subject: Subject): Result => {
    if (!known.has(subject)) known.set(subject, workOut(subject));
    return known.get(subject)!;
  };
}
