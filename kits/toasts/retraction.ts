const outcomes = new WeakMap<object, Promise<boolean>>()

/**
 * For a failure of which nobody knows yet whether all was done after all, as when only the answer got lost. It is told, and
 * taken back where this resolves with true.
 */
export const retractOnce = (failure: object, isDone: Promise<boolean>) => void outcomes.set(failure, isDone)

const outcomeOf = (failure: unknown) => (typeof failure === 'object' && failure ? outcomes.get(failure) : undefined)

export const isRetractable = (failure: unknown) => !!outcomeOf(failure)

/** For whoever tells of a failure. */
export const whenRetracted = (failure: unknown, takeBack: () => void) =>
  void outcomeOf(failure)?.then((isDone) => isDone && takeBack())
