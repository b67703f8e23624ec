import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

export function CreateNewLanguageButton({ onSave }: { onSave: () => Promise<unknown> }) {
  const { openModal } = useModal()
  const text = <Translate id="create_new_language" />
  return (
    <Button
      width="fit-content"
      text={text}
      rightIcon={faPlus}
      onClick={() => openModal(ModalTypes.createNewLanguage, { title: text }, { onSave })}
    />
  )
}
