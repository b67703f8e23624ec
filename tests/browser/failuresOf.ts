import { mapAsync } from 'es-toolkit'

/** Plays some side by side, and tells what went wrong in each. */
export async function failuresOf<Each extends { name: string }>(all: Each[], play: (each: Each) => Promise<void>) {
  const failures: string[] = []
  const tryOut = (each: Each) =>
    play(each).catch((failure: Error) => void failures.push(`${each.name}: ${failure.message}`))
  await mapAsync(all, tryOut, { concurrency: 5 })
  return failures
}
