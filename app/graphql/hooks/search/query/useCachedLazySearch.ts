import { omit } from 'es-toolkit/object'
import { deburr, lowerCase } from 'es-toolkit/string'
import { useCallback, useRef } from 'react'
import type { SearchEntityType } from '~/types/typesIndex'
import type { SearchEntity } from '../utils/SearchEntity'
import { useLazySearch } from './useLazySearch'

/** A first answer with fewer results is the whole list. */
export const RESULT_DEFAULT_PAGE_SIZE = 20

interface HeldList {
  searchText: string
  results: SearchEntity[]
}

const toWords = (text: string) => lowerCase(deburr(text).replace(/['’]/g, ''))

/** What a picture's address holds, like "https" or "png", is no name. */
const namesOf = ({ typeSpecificProps }: SearchEntity) =>
  Object.values(omit(typeSpecificProps ?? {}, ['avatarSrc', 'iconUrl'])).filter((value) =>
    ['string', 'number'].includes(typeof value),
  )

function findIn({ searchText, results }: HeldList, text: string) {
  const wanted = toWords(text)
  // what was found by "be" says nothing about "ca"
  if (results.length >= RESULT_DEFAULT_PAGE_SIZE || !wanted.includes(toWords(searchText))) return []
  return results.filter((each) => namesOf(each).some((name) => toWords(`${name}`).includes(wanted)))
}

/**
 * Finds things by a typed text. A short list is held and answers later texts at once; what it doesn't know, such as a
 * new member, is asked of the server.
 */
export function useCachedLazySearch({ roomId, type }: { roomId?: number; type: SearchEntityType }) {
  const { search } = useLazySearch({ roomId, type })
  const lists = useRef(new Map<number | undefined, HeldList>())
  const cachedSearch = useCallback(
    async (searchText: string): Promise<SearchEntity[]> => {
      const held = lists.current.get(roomId)
      const known = held ? findIn(held, searchText) : []
      if (known.length) return known
      const { searchWithPagination } = await search(searchText)
      const results = searchWithPagination?.results ?? []
      if (results.length && !lists.current.has(roomId)) lists.current.set(roomId, { searchText, results })
      return results
    },
    [search, roomId],
  )
  return { cachedSearch }
}
