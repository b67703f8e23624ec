import { useMemo, useRef } from 'react'
import type { BuilderField, FormState } from './FormState'

/**
 * What others have removed from the form since its edit began. Nobody can save what was changed of that, so it is named once
 * the rest is saved.
 */
export function useRemovedFields() {
  const removed = useRef<BuilderField[]>([])
  return useMemo(() => {
    const isMissingIn =
      ({ fields }: FormState) =>
      ({ id }: BuilderField) =>
        !fields.some((field) => field.id === id)
    return {
      note(written: FormState, now: FormState) {
        const stored = written.fields.filter(({ id }) => typeof id === 'number')
        removed.current.push(...stored.filter(isMissingIn(now)))
      },
      /** Names each once. */
      takeNames(saved: FormState) {
        const names = removed.current.filter(isMissingIn(saved)).map(({ name }) => name)
        removed.current = []
        return names
      },
    }
  }, [])
}
