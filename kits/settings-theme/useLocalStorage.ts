/*
 * Keeps a React state and its JSON copy in localStorage. The store is read when the element mounts
 * and written at each set; a change made elsewhere doesn't reach the state, but `read` sees it.
 */
import { useCallback, useRef, useState } from 'react'

function readJson<Value>(key: string, initial: Value): Value {
  try {
    const text = localStorage.getItem(key)
    // A missing key and an empty text both give the initial value; text that isn't JSON throws and
    // gets it below.
    return text ? JSON.parse(text) : initial
  } catch (error) {
    console.error(error)
    return initial
  }
}

function writeJson(key: string, value: unknown) {
  try {
    // JSON has no undefined, so setting it forgets the key.
    if (value === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, JSON.stringify(value))
  } catch (error) {
    console.error(error)
  }
}

type LocalStorageState<Value> = [
  value: Value,
  setValue: (next: Value | ((current: Value) => Value)) => void,
  /** Reads any key at the moment of the call. */
  read: (key: string) => Value,
]

/** A state that the device remembers as JSON. Where the store fails, it lives as long as its element. */
export function useLocalStorage<Value>(key: string): LocalStorageState<Value | undefined>
export function useLocalStorage<Value>(key: string, initial: Value): LocalStorageState<Value>
export function useLocalStorage<Value>(key: string, initial?: Value): LocalStorageState<Value | undefined> {
  const [value, setState] = useState(() => readJson(key, initial))
  // Runs ahead of the drawing, so that two updates in a row build on each other: 320, 321, 322.
  const latest = useRef(value)
  // Keeps `read` the same function even if callers pass a new initial object at each drawing.
  const first = useRef(initial)

  const setValue = useCallback(
    (next: Value | undefined | ((current: Value | undefined) => Value | undefined)) => {
      latest.current = next instanceof Function ? next(latest.current) : next
      setState(latest.current)
      writeJson(key, latest.current)
    },
    [key],
  )
  const read = useCallback((someKey: string) => readJson(someKey, first.current), [])
  return [value, setValue, read]
}
