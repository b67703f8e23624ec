import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import { useModal } from './useModal'

const Owner = createContext<Set<() => void> | undefined>(undefined)

/** What can be left while a dialog stands over it, such as a post: by the browser's Back, or since others have deleted it. */
export function ModalOwner({ children }: { children: ReactNode }) {
  const [closers] = useState(() => new Set<() => void>())
  useEffect(
    () => () => {
      for (const close of closers) close()
    },
    [closers],
  )
  return <Owner value={closers}>{children}</Owner>
}

/**
 * As `useModal`, for a dialog that closes with the `ModalOwner` around its opener, such as a picture or a question. The
 * opener itself may go before, as menus do. Dialogs in which members write stay, so that no words are lost.
 */
export function useOwnedModal() {
  const { openModal } = useModal()
  const closers = useContext(Owner)
  return useMemo(() => {
    const openOwned: typeof openModal = (...modal) => {
      const close = openModal(...modal)
      closers?.add(close)
      return close
    }
    return { openModal: openOwned }
  }, [openModal, closers])
}
