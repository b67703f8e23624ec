import type { DeleteFormInput } from '~/graphql/gql/generated'
import { DELETE_FORM } from '~/graphql/gql/src/forms/mutation/deleteForm'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readFormsAgain } from './readFormsAgain'

export function useDeleteForm() {
  const [deleteForm, state] = useChange(async (client, { formId, name }: DeleteFormInput) => {
    const form = await sendChange(client, DELETE_FORM, { input: { name, formId } })
    readFormsAgain(client)
    return form
  })
  return { deleteForm, ...state }
}
