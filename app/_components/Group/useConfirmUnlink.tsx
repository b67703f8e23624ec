import { useSavedToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

interface Unlinking {
  /** Phrases, which may use the `name` of what is unlinked. */
  titleId: string
  questionId: string
  name?: string | null
  unlink: () => Promise<unknown>
}

/** Asks before somebody or something is taken out of a group. The question stays until that is done, or says why not. */
export function useConfirmUnlink() {
  const { openModal } = useModal()
  const { tellSaved } = useSavedToast()
  return ({ titleId, questionId, name, unlink }: Unlinking) =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id={titleId} extraProps={{ name }} /> },
      {
        message: <Translate id={questionId} extraProps={{ name }} />,
        async confirmAction() {
          await unlink()
          tellSaved(<Translate id="group_changes_message" />)
        },
      },
    )
}
