import { growingPause } from 'kits/http/growingPause'

export interface SaveOptions {
  /** The page goes while the request is under way. */
  keepalive?: boolean
}

export interface SaveQueue {
  /** Something has changed; it is saved once the member pauses. */
  request: () => void
  /** Has the fields report their last words and saves them at once. False: they have not arrived, `errorSaving` says why. */
  flush: (options?: SaveOptions) => Promise<boolean>
  /** For publishing and the like: waits for the save under way, then runs `work` while nothing else is saved. */
  alone: <Result>(work: () => Promise<Result>) => Promise<Result>
  /** Drops what waits, and ends when nothing is under way any more. Nothing is saved until `resume`. */
  stop: () => Promise<void>
  resume: () => void
  /** Nothing is lost by closing: the post was published, discarded or kept. */
  readonly isStopped: boolean
}

interface Saving {
  /** Has the fields report what they still hold back. */
  collect: () => void
  /** There is something that the server doesn't have yet. */
  hasChanges: () => boolean
  /** It can be saved: a post without a place can't. */
  isReady: () => boolean
  /** Sends what there is now. */
  save: (options?: SaveOptions) => Promise<void>
  /** How long the member has to pause, in ms. */
  getPause: () => number
  /** A failed save is pointless to repeat: the post is no draft any more. */
  isOver: (failure: unknown) => Promise<boolean>
  onStatus: (status: { savingDraft: boolean; errorSaving?: Error }) => void
}

/**
 * Sends all saves of one draft, one after the other, so that an older text never follows a newer one. What fails is tried
 * again, with growing pauses.
 */
export function createSaveQueue({ collect, hasChanges, isReady, save, getPause, isOver, onStatus }: Saving): SaveQueue {
  let timer: ReturnType<typeof setTimeout> | undefined
  let running: Promise<boolean> | undefined
  /** The member has paused while an earlier save was under way. */
  let isDue = false
  let failures = 0
  let isStopped = false
  let loners = 0

  const wait = (ms: number) => {
    clearTimeout(timer)
    timer = setTimeout(saveIfDue, ms)
  }

  async function send(options?: SaveOptions) {
    clearTimeout(timer)
    onStatus({ savingDraft: true })
    try {
      await save(options)
      failures = 0
      onStatus({ savingDraft: false })
      return true
    } catch (failure) {
      failures++
      if (await isOver(failure).catch(() => false)) isStopped = true
      onStatus({ savingDraft: false, errorSaving: failure as Error })
      return false
    }
  }

  /** The only way to the server: nobody sends while somebody else does. */
  function run(options?: SaveOptions) {
    running = send(options).finally(() => {
      running = undefined
    })
    return running
  }

  async function saveIfDue() {
    timer = undefined
    if (running) isDue = true
    if (running || isStopped || loners || !hasChanges() || !isReady()) return
    isDue = false
    const hasArrived = await run()
    if (!hasArrived) retryLater()
    else if (isDue) void saveIfDue()
    else if (!timer && hasChanges()) wait(getPause())
  }
  const retryLater = () => {
    if (!isStopped && !loners) wait(growingPause(failures))
  }

  return {
    request() {
      if (isStopped || loners) return
      wait(failures ? Math.max(getPause(), growingPause(failures)) : getPause())
    },
    async flush(options) {
      for (;;) {
        collect() // each time, since members type on meanwhile
        if (running) {
          await running
          continue
        }
        if (!hasChanges()) return true
        if (isStopped || loners || !isReady()) return false
        if (!(await run(options))) {
          retryLater()
          return false
        }
      }
    },
    async alone(work) {
      loners++
      clearTimeout(timer)
      try {
        while (running) await running
        collect()
        return await work()
      } finally {
        loners--
        if (!isStopped && !loners && hasChanges()) wait(getPause())
      }
    },
    async stop() {
      isStopped = true
      clearTimeout(timer)
      while (running) await running
    },
    resume() {
      isStopped = false
      if (hasChanges()) wait(getPause())
    },
    get isStopped() {
      return isStopped
    },
  }
}
