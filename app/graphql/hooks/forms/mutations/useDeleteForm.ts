import type { DeleteFormInput } from '~/graphql/gql/generated'
import { DELETE_FORM } from '~/graphql/gql/src/forms/mutation/deleteForm'
import { readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeForms, readFormsAgain } from './changeForms'

export function useDeleteForm() {
  const [deleteForm, state] = useChange(async (client, { formId, name }: DeleteFormInput) => {
    const sent = sendChange(client, DELETE_FORM, { input: { name, formId } })
    const form = await readListIfGone(sent, () => readFormsAgain(client))
    changeForms({ client, formId, isDeleted: true })
    client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getForm', args: { formId } }) // the way back asks the server
    return form
  })
  return { deleteForm, ...state }
}
