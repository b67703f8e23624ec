/*
 * Shows a message with a button to cancel, one to confirm and, if it has a text, a third one.
 * Confirm and third action each run through their own `useAction`, whose errors share one box
 * above the buttons. Cancelling goes through neither: it closes the modal directly.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useFailureText } from 'kits/settings-theme/failureText'
import { Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { useEnclosingModal } from '../EnclosingModal'
import type { ModalBodyProps } from '../modalTypes'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  width: '25rem',
  maxWidth: 'calc(100vw - 3rem)',
  textWrap: 'pretty',
})

const Buttons = styled(Row)(({ theme }) => buttonsInView(theme))

const confirmText = { id: 'confirm', defaultText: 'Confirm' }
const cancelText = { id: 'cancel', defaultText: 'Cancel' }
const failed = { id: 'action_failed', defaultText: 'Error ocurred' }

export interface ConfirmActionModalBodyProps extends ModalBodyProps {
  message?: ReactNode
  /** Stands below the message, and isn't read out with it. */
  details?: ReactNode
  /** May finish later; a result with `error` counts as a failure. */
  confirmAction?: () => unknown
  confirmButtonText?: ReactNode
  cancelButtonText?: ReactNode
  /** Runs after the modal has closed. */
  cancelAction?: () => void
  /**
   * Without this text the third button isn't drawn, even if `thirdAction` is given.
   */
  thirdButtonText?: ReactNode
  /** Closes the dialog itself, if at all. */
  thirdAction?: () => unknown
  /** Without effect. */
  hideLoading?: boolean
}

/** Asks before something is done, and stays open with the reason when that fails. */
export default function ConfirmActionModalBody({
  message,
  details,
  confirmAction,
  confirmButtonText,
  cancelButtonText,
  cancelAction,
  thirdButtonText,
  thirdAction,
  closeModal,
  titleId,
}: ConfirmActionModalBodyProps) {
  // Only this one is handed `closeModal`; the third action gets no `close`.
  const { error, ...first } = useAction({ failure: 'here', close: closeModal })
  const { error: thirdError, ...third } = useAction({ failure: 'here' })
  const phraseText = useFailureText()
  // In a modal with a title the message takes this id and describes the dialog. Without a title,
  // `titleId` is set instead and the message becomes the dialog's name.
  const textId = useEnclosingModal()?.textId

  const cancel = () => {
    closeModal()
    cancelAction?.()
  }
  const confirm = async () => {
    const result = await confirmAction?.()
    // An action may report failure by its result instead of throwing. `{ error: new Error('x') }`
    // throws that very error, `{ error: 'x' }` throws the general `failed` text, and an empty or
    // missing `error` counts as success.
    const reason = (result as { error?: unknown } | undefined)?.error
    if (reason) throw reason instanceof Error ? reason : failed
  }

  return (
    <Column>
      {message && (
        <T6 as="div" id={titleId ?? textId}>
          {message}
        </T6>
      )}
      {details}
      <Buttons ref={keepClear} justify="space-between" wrap>
        {(error ?? thirdError) && <ErrorMessageBox>{error ?? thirdError}</ErrorMessageBox>}
        <Button tertiary width="fit-content" text={cancelButtonText ?? phraseText(cancelText)} onClick={cancel} />
        <Row wrap>
          <Button
            width="fit-content"
            text={confirmButtonText ?? phraseText(confirmText)}
            loading={first.running}
            onClick={() => {
              // Each button shows only its own action as loading, so this check keeps the two from
              // running at the same time.
              if (third.running) return
              // An old error of the third action would otherwise stay in the box while this one
              // runs.
              third.forgetError()
              first.run(confirm)
            }}
          />
          {thirdButtonText && (
            <Button
              secondary
              width="fit-content"
              text={thirdButtonText}
              loading={third.running}
              onClick={() => {
                if (first.running) return
                // The box prefers the error of confirming, so one left over from there would hide
                // a new one from the third action.
                first.forgetError()
                third.run(() => thirdAction?.())
              }}
            />
          )}
        </Row>
      </Buttons>
    </Column>
  )
}
