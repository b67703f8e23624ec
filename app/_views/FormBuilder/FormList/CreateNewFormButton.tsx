/*
 * Opens the choice of what a new form starts from and passes on the forms it was given. When these
 * have been narrowed by a search, the dialog offers just the ones that were found.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { IconButton } from '~/_components/Buttons/IconButton'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import type { ListedForm } from '~/graphql/hooks/forms/formsHooksIndex'

interface CreateNewFormButtonProps {
  /** What a new one may start from. */
  forms: ListedForm[]
}

export function CreateNewFormButton({ forms }: CreateNewFormButtonProps) {
  const { openModal } = useModal()
  const label = useTranslate({ id: 'create_new_form' })
  return (
    <IconButton
      rightIcon={faPlus}
      label={label}
      onClick={() => openModal(ModalTypes.selectFormType, { noPadding: true }, { forms })}
    />
  )
}
