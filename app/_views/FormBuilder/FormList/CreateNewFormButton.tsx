import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import type { FormDetails } from '~/graphql/hooks/forms/formsHooksIndex'

interface CreateNewFormButtonProps {
  /** What a new one may start from. */
  forms: FormDetails[]
}

export function CreateNewFormButton({ forms }: CreateNewFormButtonProps) {
  const { openModal } = useModal()
  const label = useTranslate({ id: 'create_new_form' })
  return (
    <Button
      type="button"
      center
      width="2.5rem"
      rightIcon={faPlus}
      title={label}
      aria-label={label}
      onClick={() => openModal(ModalTypes.selectFormType, { noPadding: true }, { forms })}
    />
  )
}
