import { closeStay, type Parcel, pack } from './packing'
import { getStay, type Stay } from './stay'

/** How long a sign-out may wait for the server to take what is unsaved: on a slow line a save under way, and the last one. */
const PATIENCE = 10_000

export interface UnsavedWork {
  /** Has the server take it. */
  deliver?: () => Promise<unknown>
  /** Ends once the server has answered what was sent of it before. */
  settle?: () => Promise<unknown>
  /**
   * What of it the server doesn't have; nothing where all has arrived. Asked when the session has ended, and again and again
   * while the page is hidden, which may go on afterwards.
   */
  pack?: () => Parcel | Parcel[] | undefined
}

const works = new Set<UnsavedWork & { stay: Stay }>()

/**
 * Sees to it that work outlives the member's session. Returns what ends that; whoever still saves while its screen goes
 * ends it afterwards only.
 */
export function keepUnsavedWork(work: UnsavedWork) {
  const entry = { ...work, stay: getStay() }
  works.add(entry)
  return () => void works.delete(entry)
}

/** Some work is held apart from the screens, and may still be there when its member's stay is over. */
const getOpenWorks = () => [...works].filter(({ stay }) => stay.state !== 'over')

async function askAll(asked: UnsavedWork[], ask: (work: UnsavedWork) => unknown) {
  const all = Promise.allSettled(asked.map(async (work) => ask(work)))
  await Promise.race([all, new Promise((done) => setTimeout(done, PATIENCE))])
}

/** Ends when all that is unsaved has been tried, or has taken too long. What somebody else has left here isn't waited for. */
export const deliverUnsavedWork = () =>
  askAll(
    [...works].filter(({ stay }) => stay === getStay()),
    ({ deliver }) => deliver?.(),
  )

/**
 * Ends when all that is under way has been answered, or has taken too long. Without its answer, a post that has arrived would
 * be made once more later on.
 */
export const settleUnsavedWork = () => askAll(getOpenWorks(), ({ settle }) => settle?.())

/** What the server doesn't have. */
export const collectParcels = (): Parcel[] => getOpenWorks().flatMap((work) => work.pack?.() ?? [])

/** Puts it where the member finds it after the next sign-in. False: some of it can't go along. */
export const packUnsavedWork = () => pack(collectParcels())

/** For a page from which the member's screens go now, and would leave half of what is packed already. */
export function packForGood() {
  packUnsavedWork()
  closeStay('over')
}
