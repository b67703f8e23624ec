/*
 * Opens the dialog that creates a mini app and passes its own props on unchanged as the props of
 * that dialog, so renaming accountId or miniAppCreatedCB here changes what the dialog receives.
 * One phrase serves as both the button's text and the dialog's title.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

interface CreateMiniAppButtonProps {
  accountId: number
  miniAppCreatedCB: (miniAppId?: number) => void
}

export function CreateMiniAppButton(props: CreateMiniAppButtonProps) {
  const { openModal } = useModal()
  const text = <Translate id="create_miniapp" />
  return (
    <Button
      width="fit-content"
      text={text}
      rightIcon={faPlus}
      onClick={() => openModal(ModalTypes.createMiniApp, { title: text, width: '25.5rem', permanent: true }, props)}
    />
  )
}
