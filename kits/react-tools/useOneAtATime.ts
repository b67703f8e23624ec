import { useState } from 'react'

/** Runs what it is given, and ignores calls while something is under way. */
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

/** The same for an element, as long as it stands. */
export const useOneAtATime = () => useState(oneAtATime)[0]
