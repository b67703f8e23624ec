/*
 * Draws the plain toast, for those in the queue that bring no content of their own. It keeps no
 * state: the button closes the toast by its key.
 */
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { CloseToastButton } from './CloseToastButton'
import type { SnackbarKey } from './queue'
import { ToastFrame, ToastVariant } from './ToastFrame'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem' })
const Text = styled('div')({ flex: 1, minWidth: 0, padding: '0.25rem 0' })

export interface ToastProps {
  /** The toast's key in the queue. */
  id: SnackbarKey
  text: ReactNode
  /**
   * Also picks the icon: all but errors get the one for information.
   */
  variant?: ToastVariant
  hideIcon?: boolean
  /** The member cannot close it. */
  persist?: boolean
  /** Runs when the member closes it. */
  onClose?: () => void
}

/**
 * `persist` only takes the button away here; that no time runs out is seen to in `ShownToast`.
 */
export const Toast = ({ id, text, variant, hideIcon, persist = false, onClose }: ToastProps) => (
  <ToastFrame variant={variant}>
    <Row>
      {!hideIcon && <Icon icon={variant === ToastVariant.error ? faCircleExclamation : faCircleInfo} size={1.5} />}
      <Text>{text}</Text>
      {!persist && <CloseToastButton id={id} onClose={onClose} />}
    </Row>
  </ToastFrame>
)
