/*
 * Carries click handlers and look-ups past the parsed content to the elements in it, which read
 * them through the hook at the end.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react'
import type { ContentClicks, ContentLookups } from './ContentRendererOptions'

type HTMLContentRecord = ContentClicks & ContentLookups & Required<Pick<ContentLookups, 'useRoomHook' | 'usePostHook'>>

const noRecord = { loading: false, data: {} }
/**
 * Defined once out here: a default made anew in each render would defeat the memo below.
 */
const lookUpNothing = () => noRecord

const Context = createContext<HTMLContentRecord>({ useRoomHook: lookUpNothing, usePostHook: lookUpNothing })

/** Gives what a text needs to every element drawn from it. */
export function HTMLContentContextProvider({
  useRoomHook = lookUpNothing,
  usePostHook = lookUpNothing,
  onInlineMentionClick,
  onHashtagClick,
  onInternalLinkClick,
  appDomainName,
  appIconUrl,
  children,
}: ContentClicks & ContentLookups & { children: ReactNode }) {
  // Elements that read the context render again whenever this object changes, so it stays the same
  // until one of its fields does.
  const record = useMemo(
    () => ({
      useRoomHook,
      usePostHook,
      onInlineMentionClick,
      onHashtagClick,
      onInternalLinkClick,
      appDomainName,
      appIconUrl,
    }),
    [useRoomHook, usePostHook, onInlineMentionClick, onHashtagClick, onInternalLinkClick, appDomainName, appIconUrl],
  )
  return <Context value={record}>{children}</Context>
}

export const useHTMLContentContext = () => useContext(Context)
