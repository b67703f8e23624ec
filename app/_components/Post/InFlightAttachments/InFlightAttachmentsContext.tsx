import { createStore } from 'kits/react-tools/createStore'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { usePostContextStore } from '../PostContext/PostContext'
import type { ModeTypes } from '../PostContext/types'
import { createInFlightAttachments, type InFlightAttachments } from './createInFlightAttachments'
import { waitForUploads } from './waitForUploads'

const warn = () => console.warn('You need to enclose your Component with InFlightAttachmentsContextProvider')
const nothing = createStore<InFlightAttachments>({
  pendingFileItems: [],
  hasPendingFileUploads: false,
  addPendingFileItems: warn,
  removePendingFileItem: warn,
  removeAllPendingFileItems: warn,
  receiveFileItems: () => warn,
})

/** For uploads whose owner outlives their elements. */
export const InFlightAttachmentsContext = createContext(nothing)

const everything = (uploads: InFlightAttachments) => uploads

/** The files on their way to the server. A reader that takes a part is drawn anew only when that part changes. */
export function useInFlightAttachments(): InFlightAttachments
export function useInFlightAttachments<Part>(select: (uploads: InFlightAttachments) => Part): Part
export function useInFlightAttachments(select: (uploads: InFlightAttachments) => unknown = everything) {
  return useStore(useContext(InFlightAttachmentsContext), select)
}

interface InFlightAttachmentsContextProviderProps {
  mode: ModeTypes
  /** For a post that is only tried out: picked files and pasted pictures show, and stay on the device. Set once. */
  sendsNothing?: boolean
  children?: ReactNode
}

/** Holds the uploads of a post, a comment or a field of a profile. Tells the post around, if there is one. */
export function InFlightAttachmentsContextProvider({
  mode,
  sendsNothing,
  children,
}: InFlightAttachmentsContextProviderProps) {
  const post = usePostContextStore()
  const [store] = useState(() =>
    createInFlightAttachments((names) => post.get().setPendingFiles?.(names), sendsNothing),
  )
  useHeldBack(() => {
    if (!store.get().hasPendingFileUploads) return
    const end = waitForUploads(store)
    end.catch(() => {}) // of interest only to forms that wait for it
    return end
  })
  const before = usePrevious(mode)
  useEffect(() => {
    // When an edit ends, since the lists of the next one take what has arrived before this could clear it away.
    if (before && before !== mode) store.get().removeAllPendingFileItems()
  }, [store, before, mode])
  useEffect(() => () => store.get().removeAllPendingFileItems(), [store])

  return <InFlightAttachmentsContext value={store}>{children}</InFlightAttachmentsContext>
}
