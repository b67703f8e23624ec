/** For what no button starts, such as a notice or the next page of a list: calls do nothing while one is under way. */
export function oneAtATime() {
  let isRunning = false
  return async <Result>(work: () => Promise<Result>) => {
    if (isRunning) return undefined
    isRunning = true
    try {
      return await work()
    } finally {
      isRunning = false
    }
  }
}
