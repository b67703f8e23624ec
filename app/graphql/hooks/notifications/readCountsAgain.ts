const readers = new Set<() => void>()

/** Runs what reads all unread counts whenever they may have changed. Returns what ends that. */
export function onCountsAsked(read: () => void) {
  readers.add(read)
  return () => void readers.delete(read)
}

/** For changes that unread counts follow, once they are answered. After a sign-out nothing is read. */
export function readCountsAgain() {
  for (const read of readers) read()
}
