import type { DeleteFormInput } from '~/graphql/gql/generated'
import { DELETE_FORM } from '~/graphql/gql/src/forms/mutation/deleteForm'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeForms } from './changeForms'

export function useDeleteForm() {
  const [deleteForm, state] = useChange(async (client, { formId, name }: DeleteFormInput) => {
    const form = await sendChange(client, DELETE_FORM, { input: { name, formId } })
    changeForms({ client, formId, isDeleted: true })
    client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getForm', args: { formId } }) // the way back asks the server
    return form
  })
  return { deleteForm, ...state }
}
