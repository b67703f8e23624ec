import { useSnackbar } from 'kits/toasts/toastIndex'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { SERIES_PROCESSING } from '~/_components/Post/seriesProcessing'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import type { Answer } from '../ViewerInputOptions'

/** Without a post in the result, the server has refused, and the member knows. */
export type SendAnswer = (
  answer: Answer,
  isRecurringTemplateSaveType?: boolean,
) => Promise<{ data?: { setViewerInput?: { deleted?: boolean | null } | null } | null }>

/** Asks whether an answer is for one event of a series or for all that follow, and sends it. */
export function useAskForOccurrences(send: SendAnswer) {
  const { openModal } = useOwnedModal()
  const { enqueueSnackbar } = useSnackbar()
  const refetchPostLists = useRefetchPostLists()
  return (answer: Answer) => {
    const answerAll = async () => {
      const { data } = await send(answer, true)
      if (!data?.setViewerInput || data.setViewerInput.deleted) return // some servers take answers to what is gone
      enqueueSnackbar(SERIES_PROCESSING)
      refetchPostLists() // their rows say what has been answered
      close()
    }
    const close = openModal(
      ModalTypes.confirmAction,
      { title: `Setting event to "${answer}"` },
      {
        message: 'Do you want to mark all occurrences of this event, or only selected occurrence?',
        confirmButtonText: `Set only this event to "${answer}"`,
        confirmAction: () => void send(answer, false), // the dialog needn't wait
        thirdButtonText: `Set current and all future to "${answer}"`,
        thirdAction: answerAll,
      },
    )
  }
}
