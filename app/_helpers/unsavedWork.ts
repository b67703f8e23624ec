import { withTimeout } from 'es-toolkit/promise'

/** How long a sign-out may wait for the server to take what is unsaved: on a slow line a save under way, and the last one. */
const PATIENCE = 10_000

const saves = new Set<() => Promise<unknown>>()

/**
 * Has `save` called before the member's session ends. Returns what ends that; whoever still saves while its screen goes
 * ends it afterwards only.
 */
export function keepUnsavedWork(save: () => Promise<unknown>) {
  const entry = () => save()
  saves.add(entry)
  return () => void saves.delete(entry)
}

/** Ends when all that is unsaved has been tried, or has taken too long. */
export async function deliverUnsavedWork() {
  const all = Promise.allSettled([...saves].map(async (save) => save()))
  await withTimeout(() => all, PATIENCE).catch(() => {})
}
