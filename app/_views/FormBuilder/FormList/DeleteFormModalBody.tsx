/*
 * Asks for a last confirmation before a form is deleted, once it is known which folders use it.
 * While the form is unread there is only a button to cancel. A form in use shows its folders and
 * gets no delete button; a free one gets the final warning and the button. That button runs
 * `remove` through `useAction`, which has `closeModal` for the end and shows a failure as a toast.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteForm, useFormWithFolders } from '~/graphql/hooks/forms/formsHooksIndex'
import { PendingForm } from '../PendingForm'
import { FormUse, foldersUsing, Warning } from './FormUse'

interface DeleteFormModalBodyProps extends ModalBodyProps {
  formId: number
}

/** Deletes a form, unless folders use it: then it names them. */
export function DeleteFormModalBody({ formId, closeModal }: DeleteFormModalBodyProps) {
  useMakeWayForRoute()
  const query = useFormWithFolders({ formId })
  const form = query.data
  const warning = useTranslate({ id: 'delete_forms_warning' })
  const { enqueueSnackbar } = useSnackbar()
  const onDeleted = () => void enqueueSnackbar(<Translate id="form_successfully_deleted" />)
  const { deleteForm } = useDeleteForm({ onDeleted })
  const { run, running } = useAction({ failure: 'toast', close: closeModal })
  const notDeleted = useTranslate({ id: 'failed_to_delete_form' })
  const failureText = useFailureText()

  const remove = () =>
    deleteForm({ formId, name: form?.name }).catch((cause) => {
      // Puts the general phrase before the reason, so that the toast says what failed as well as
      // why, and keeps the first error as the cause. It has to throw again: a swallowed error
      // would look like a success to `run`.
      throw new Error(`${notDeleted} ${failureText(cause)}`, { cause })
    })

  // Also false while the form is unread. That is why the warning and the delete button check
  // `form` as well; otherwise deletion would be offered before the folders are known.
  const folderVisible = !!form && foldersUsing(form).length > 0
  return (
    <BodyColumn>
      <div>
        {!form && <PendingForm query={query} size={30} loadingId="loading" />}
        {folderVisible && <FormUse form={form} consequence={() => warning} />}
        {form && !folderVisible && (
          <Warning>
            <Translate id="delete_form_final_warning" extraProps={{ formName: form.name }} />
          </Warning>
        )}
      </div>
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        {form && !folderVisible && (
          <Button
            width="fit-content"
            text={<Translate id="confirm_delete" />}
            loading={running}
            onClick={() => run(remove)}
          />
        )}
      </ModalButtons>
    </BodyColumn>
  )
}
export default DeleteFormModalBody
