export interface SaveQueue {
  /** Something has changed; it is saved once the member pauses. */
  request: () => void
  /** Has the fields report their last words and saves them at once. False: they have not arrived, `errorSaving` says why. */
  flush: () => Promise<boolean>
  /** For publishing and the like: waits for the save under way, then runs `work` while nothing else is saved. */
  alone: <Result>(work: () => Promise<Result>) => Promise<Result>
  /** Drops what waits, and ends when nothing is under way any more. Nothing is saved until `resume`. */
  stop: () => Promise<void>
  resume: () => void
}
