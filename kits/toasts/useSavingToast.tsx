import { faSpinner } from '@fortawesome/free-solid-svg-icons/faSpinner'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useCallback, useEffect, useId } from 'react'
import { ToastFrame } from './ToastFrame'
import { useSnackbar } from './useSnackbar'

const key = 'showBackdrop-savingToast'
const Row = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' })

// All callers share the one toast: whoever shows it anew keeps an earlier caller from closing it.
let closing: ReturnType<typeof setTimeout> | undefined
let shownBy: string | undefined

export interface SavingToastProps {
  message: ReactNode
  /** Shows nothing until `displayMessage` is called, and leaves the closing to the caller. */
  triggerOnCallback?: boolean
}

/** A lasting toast over a backdrop, for as long as the calling element is drawn. */
export function useSavingToast({ message, triggerOnCallback = false }: SavingToastProps) {
  const { enqueueSnackbar, closeSnackbar, uncoverPage } = useSnackbar()
  const caller = useId()

  const displayMessage = useCallback(() => {
    clearTimeout(closing)
    shownBy = caller
    return enqueueSnackbar(message, {
      key,
      persist: true,
      anchorOrigin: { vertical: 'top', horizontal: 'center' },
      transitionDuration: { enter: 100, exit: 100 },
      content: () => (
        <ToastFrame>
          <Row>
            {message}
            <Icon icon={faSpinner} size={2} spin />
          </Row>
        </ToastFrame>
      ),
    })
  }, [enqueueSnackbar, message, caller])

  useEffect(() => {
    if (triggerOnCallback) return
    displayMessage()
    return () => {
      if (shownBy !== caller) return
      uncoverPage(key) // whoever works by keyboard is faster than the toast
      closing = setTimeout(() => closeSnackbar(key), 200)
    }
  }, [triggerOnCallback, displayMessage, closeSnackbar, uncoverPage, caller])

  return { displayMessage }
}
