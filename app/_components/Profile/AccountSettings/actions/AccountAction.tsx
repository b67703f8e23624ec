import type { IconDefinition } from 'kits/icons/iconIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { answered } from '~/graphql/polyfill/useChange'
import { AccountButton } from './AccountButton'

interface AccountActionProps<Data> {
  /** The id of its phrase. */
  label: string
  icon: IconDefinition
  /** Asked first. The dialog stays open with the reason of a failure. */
  question?: { title: ReactNode; message: ReactNode }
  send: () => Promise<{ data?: Data | null }>
  /** Servers refuse by an answer that says so, too. */
  hasWorked?: Parameters<typeof answered<Data>>[1]
  /** Told once it has worked. */
  success: ReactNode
  onSuccess?: () => void
}

/** A button that has the server do something with a member's account. */
export function AccountAction<Data>({
  label,
  icon,
  question,
  send,
  hasWorked,
  success,
  onSuccess,
}: AccountActionProps<Data>) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { run, running } = useAction({ failure: 'toast' })

  const act = async () => {
    await answered(send(), hasWorked)
    enqueueSnackbar(success)
    onSuccess?.()
  }
  const start = () => {
    if (!question) return run(act)
    const { title, message } = question
    openModal(ModalTypes.confirmAction, { title }, { message, confirmAction: act })
  }
  return <AccountButton label={label} icon={icon} loading={running} onClick={start} />
}
