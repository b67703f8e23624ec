import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

interface ResetPictureProps {
  textId: string
  icon?: ButtonProps['rightIcon']
  questionId: string
  busyId: string
  disabled: boolean
  /** It is being taken off what is stored. */
  loading: boolean
  reset: () => unknown
}

/** Takes a picture away after a question, which stays open with the reason when that fails. */
export function ResetPicture({ textId, icon, questionId, busyId, disabled, loading, reset }: ResetPictureProps) {
  const { openModal } = useModal()
  const busy = useTranslate({ id: busyId })
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id={questionId} /> },
      { hideLoading: true, confirmAction: reset },
    )
  return (
    <>
      <Button tertiary withBorder text={<Translate id={textId} />} rightIcon={icon} disabled={disabled} onClick={ask} />
      {loading && <SavingToast message={`${busy}...`} />}
    </>
  )
}
