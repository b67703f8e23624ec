const outcomes = new WeakMap<object, Promise<boolean>>()

/**
 * For a failure of which nobody knows yet whether all was done after all, as when only the answer got lost. It is told, and
 * taken back where this resolves with true.
 */
export const retractOnce = (failure: object, isDone: Promise<boolean>) => void outcomes.set(failure, isDone)

/** Resolves with whether all was done after all; nothing for a failure that is sure. One with a cause stands for that. */
export const outcomeOf = (failure: unknown): Promise<boolean> | undefined =>
  typeof failure === 'object' && failure
    ? (outcomes.get(failure) ?? outcomeOf((failure as { cause?: unknown }).cause))
    : undefined
