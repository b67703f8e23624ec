import { Button } from 'kits/buttons/buttonIndex'
import { type ModalBodyProps, useModalAction } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { type ChangeEvent, type SubmitEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { useCreateFormFieldTemplateFromField } from '~/graphql/hooks/forms/formsHooksIndex'

interface CreateFormFieldTemplateModalBodyProps extends ModalBodyProps {
  formFieldId: number
}

/** Makes a template of a stored field, from which fields of other forms can start. */
export function CreateFormFieldTemplateModalBody({ formFieldId, closeModal }: CreateFormFieldTemplateModalBodyProps) {
  const { crateFormFieldTemplateFromField } = useCreateFormFieldTemplateFromField({ formFieldId })
  const { enqueueSnackbar } = useSnackbar()
  const { run, running, error } = useModalAction(closeModal)
  const [texts, setTexts] = useState({ name: '', description: '' })
  const write = ({ target }: ChangeEvent<HTMLInputElement>) => setTexts({ ...texts, [target.name]: target.value })

  const create = (event: SubmitEvent) => {
    event.preventDefault()
    void run('create', async () => {
      await crateFormFieldTemplateFromField(texts)
      enqueueSnackbar('Form field template successfully created')
    })
  }
  return (
    <BodyColumn as="form" onSubmit={create}>
      <Input autoFocus name="name" label="Template name (identifier)" value={texts.name} onChange={write} />
      <Input name="description" label="Template description" value={texts.description} onChange={write} />
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      <ModalButtons>
        <Button width="fit-content" text="Create form field template" loading={!!running} />
      </ModalButtons>
    </BodyColumn>
  )
}
