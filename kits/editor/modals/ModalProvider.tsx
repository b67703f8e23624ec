import { noop } from 'es-toolkit'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { lazyPart } from 'kits/loaders/lazyPart'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { isByRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useLatest } from 'kits/react-tools/useLatest'
import type { AppHistory } from 'kits/router/history'
import { useErrorSnackbar, useSavedToast } from 'kits/toasts/toastIndex'
import { type ReactNode, useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { FocusNearOpener } from './FocusNearOpener'
import { ModalContext, type ModalOperations } from './ModalContext'
import type { ModalEntryProps } from './ModalEntry'
import { BaseModalType, type ModalBody, type ModalProps, type StackEntry } from './modalTypes'

const notOpened = {
  id: 'modal_not_opened',
  defaultText: 'This could not be opened. Please try again, or reload the page.',
}

/** A modal without its frame could not be closed. */
function MissingModal({ entry, closeEntry }: ModalEntryProps) {
  const { enqueueError } = useErrorSnackbar()
  const giveUp = useEffectEvent(() => {
    enqueueError(notOpened)
    closeEntry(entry.id)
  })
  useEffect(() => giveUp(), [])
  return null
}

// The first screen needs no modal: frame and UI kit come when the page has nothing else to do.
const ModalEntry = lazyPart<ModalEntryProps>(() => import('./ModalEntry'), undefined, { Missing: MissingModal })

const nothing = {}
let count = 0

export interface ModalProviderProps {
  /** The router's history. */
  history?: AppHistory
  /** Opens the default modal at the start, and again whenever it changes. */
  open?: boolean
  defaultModalType?: string
  defaultModalProps?: ModalProps
  defaultModalBodyProps?: object
  defaultModalBody?: ModalBody
  children?: ReactNode
}

/** Below others, a closed modal stays in its place unseen, so that those above don't move. */
function closeEntryOf(entries: StackEntry[], id: number) {
  const left =
    entries.at(-1)?.id === id
      ? entries.slice(0, -1)
      : entries.map((entry) => (entry.id === id ? { ...entry, isShown: false } : entry))
  return left.some(({ isShown }) => isShown) ? left : []
}

/** Holds a stack of modals. Their bodies see the contexts around this provider, not those around the opener. */
export function ModalProvider({
  history,
  open = false,
  defaultModalType,
  defaultModalProps = nothing,
  defaultModalBodyProps = nothing,
  defaultModalBody,
  children,
}: ModalProviderProps) {
  const [entries, setEntries] = useState<StackEntry[]>([])
  /** The framed page that was opened last, unless another modal was opened since. */
  const [routed, setRouted] = useState<{ id: number; path: string }>()
  const modalHasRoute = entries.some(({ id, isShown }) => isShown && id === routed?.id) ? routed!.path : ''

  const closeEntry = useCallback((id: number) => setEntries((before) => closeEntryOf(before, id)), [])

  const { closeSaved } = useSavedToast()
  const latest = useLatest(entries)
  // Openers hold this record in their effects, so it changes only with the path.
  const operations = useMemo<ModalOperations>(
    () => ({
      get isOpen() {
        return latest.current.length > 0
      },
      openModal(modalType, modalProps = nothing, modalBodyProps = nothing, modalBody) {
        // the first press of a double click has opened it; on a busy device it doesn't cover the button yet
        if (latest.current.length && isByRepeatedClick()) return noop
        const entry = { id: ++count, modalType, modalProps, modalBodyProps, modalBody, isShown: true }
        const isPage = modalType === BaseModalType.iframe
        if (isPage && !history) console.warn('No browsing history defined')
        setRouted(isPage && history ? { id: entry.id, path: history.location.pathname } : undefined)
        setEntries((before) => [...before, entry])
        closeSaved()
        return () => closeEntry(entry.id)
      },
      closeModal: () => setEntries((before) => before.slice(0, -1)),
      modalHasRoute,
    }),
    [modalHasRoute, history, closeEntry, closeSaved, latest],
  )

  const openDefault = useEffectEvent(() =>
    operations.openModal(defaultModalType, defaultModalProps, defaultModalBodyProps, defaultModalBody),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed default opens anew
  useEffect(() => {
    if (open) openDefault()
  }, [open, defaultModalType, defaultModalProps, defaultModalBodyProps])

  useFetchWhenIdle(ModalEntry)

  return (
    <ModalContext value={operations}>
      {entries.map((entry, depth) => (
        <ErrorBoundary key={entry.id}>
          <FocusNearOpener />
          {entry.isShown && <ModalEntry entry={entry} depth={depth} closeEntry={closeEntry} />}
        </ErrorBoundary>
      ))}
      {children}
    </ModalContext>
  )
}
