import { ownValue } from 'kits/react-tools/ownValue'
import { useEffect, useMemo } from 'react'
import { SearchActionType, useSearchContextState } from '~/_components/Search/SearchContext'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** Knows what ids mean. */
export interface Finder {
  /** Undefined as long as it can't say. */
  find?: (ids: string[]) => Promise<SearchEntity[]>
  /** Stands for what nobody knows more of than its id. */
  describe: (id: string) => SearchEntity
}

interface WrittenIds {
  separator?: string
  /** Takes ids that the server doesn't know out of the search. */
  dropsUnknown?: boolean
}

const none: SearchEntity[] = []
const getId = ({ typeSpecificProps }: SearchEntity) => String(typeSpecificProps.id)

/**
 * The properties of a picker whose field holds ids. An address brings nothing else: what they mean is looked up, and until
 * then the picker has to wait, or its next choice would drop them.
 */
export function usePicked(name: string, finder: Finder, { separator = ',', dropsUnknown = false }: WrittenIds = {}) {
  const { state, dispatch } = useSearchContextState()
  const written = String(ownValue(state.fields, name) ?? '')
  const known = ownValue(state.extraFieldProps, name) ?? none

  const { ids, value } = useMemo(() => {
    const ids = [...new Set(written.match(/\d+/g))]
    return { ids, value: ids.flatMap((id) => known.find((entity) => getId(entity) === id) ?? []) }
  }, [written, known])
  const isWaiting = value.length < ids.length

  const { write, keep } = useMemo(
    () => ({
      write: (picked: SearchEntity[]) =>
        dispatch({
          type: SearchActionType.updateFields,
          // a link may have brought names for the former ids
          fieldUpdates: { [name]: picked.map(getId).join(separator), [`txt_${name}`]: '' },
        }),
      keep: (picked: SearchEntity[]) =>
        dispatch({ type: SearchActionType.setExtraFieldProps, extraFieldProps: { [name]: picked } }),
    }),
    [dispatch, name, separator],
  )

  useEffect(() => {
    const { find, describe } = finder
    if (!isWaiting || !find) return
    let isAwaited = true
    const show = (found: SearchEntity[], isUnknown: (id: string) => SearchEntity | never[]) => {
      if (!isAwaited) return
      const all = [...value, ...found]
      const picked = ids.flatMap((id) => all.find((entity) => getId(entity) === id) ?? isUnknown(id))
      keep(picked)
      if (picked.length < ids.length) write(picked)
    }
    find(ids.filter((id) => !value.some((entity) => getId(entity) === id))).then(
      (found) => show(found, dropsUnknown ? () => [] : describe),
      () => show([], describe),
    )
    return () => {
      isAwaited = false
    }
  }, [isWaiting, ids, value, finder, dropsUnknown, keep, write])

  const onStateChange = (picked: SearchEntity[]) => {
    write(picked)
    keep(picked)
  }
  return { value, onStateChange, disabled: isWaiting }
}
