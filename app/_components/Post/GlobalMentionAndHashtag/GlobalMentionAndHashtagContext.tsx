/*
 * Gives everything below one view of the post's members and tags, with operations that add to them
 * or replace them. No list is kept here: both are derived from the post's store, and the
 * operations write to that store, from where the new lists come down again.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { addEntities, getHeld, type HeldPart, readHeld, setHeld } from './heldEntities'

const doNothing = (_: SearchEntity[]) => {}
const nothing: SearchEntity[] = []

/**
 * What a component gets outside the provider: empty lists, and operations without effect.
 */
const GlobalMentionAndHashtagContext = createContext({
  mentions: nothing,
  addMentions: doNothing,
  resetMentions: doNothing,
  tags: nothing,
  addTags: doNothing,
  resetTags: doNothing,
})

/** The members and tags of the whole post. What is named in a text joins them by `addMentions` and `addTags`. */
export const useGlobalMentionHashtagContext = () => useContext(GlobalMentionAndHashtagContext)

/**
 * Made once, so that every render passes the same two functions.
 */
const readMentions = readHeld('mentions')
const readTags = readHeld('tags')

export function GlobalMentionAndHashtagContextProvider({ children }: { children: ReactNode }) {
  const post = usePostContextStore()
  const heldMentions = usePostContextState(readMentions)
  const heldTags = usePostContextState(readTags)
  const operations = useMemo(() => {
    const reset = (part: HeldPart) => (entities: SearchEntity[]) => setHeld(post.get(), part, entities)
    const add = (part: HeldPart) => (added: SearchEntity[]) => {
      // Read at the call and not at the last render, so the operations needn't be made anew when
      // the lists change.
      const held = getHeld(readHeld(part)(post.get()), part)
      const all = addEntities(held, added, part)
      // `addEntities` returns `held` itself where nothing is new: adding tag a to [a, b] writes
      // nothing and so makes no edit.
      if (all !== held) setHeld(post.get(), part, all)
    }
    return {
      addMentions: add('mentions'),
      resetMentions: reset('mentions'),
      addTags: add('tags'),
      resetTags: reset('tags'),
    }
  }, [post])
  const value = useMemo(
    () => ({ mentions: getHeld(heldMentions, 'mentions'), tags: getHeld(heldTags, 'tags'), ...operations }),
    [heldMentions, heldTags, operations],
  )
  return <GlobalMentionAndHashtagContext value={value}>{children}</GlobalMentionAndHashtagContext>
}
