/** Works something out once for each record. For records that never change, as those of the definition. */
export function onceForEach<Subject extends object, Result>(workOut: (subject: Subject) => Result) {
  const known = new WeakMap<Subject, Result>();
  return (subject: Subject): Result => {
    if (!known.has(subject)) known.set(subject, workOut(subject));
    return known.get(subject)!;
  };
}
