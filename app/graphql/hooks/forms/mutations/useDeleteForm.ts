/*
 * Deletes a form, then tidies the cache. `deleteOnce` gets the request, a look into the form list
 * for whether the form is still there, and what to do once it is gone.
 */
import type { DeleteFormInput } from '~/graphql/gql/generated'
import { DELETE_FORM } from '~/graphql/gql/src/forms/mutation/deleteForm'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { deleteOnce, findListed } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeForms } from './changeForms'

export function useDeleteForm({ onDeleted }: { onDeleted?: () => void } = {}) {
  const [deleteForm, state] = useChange((client, { formId, name }: DeleteFormInput) =>
    deleteOnce(client, `form ${formId}`, {
      send: () => sendChange(client, DELETE_FORM, { input: { name, formId } }),
      find: () => findListed(client, GET_FORMS, formId),
      onGone() {
        // The cached list loses the form before `onDeleted` runs, so a caller that moves on there
        // no longer sees it.
        changeForms({ client, formId, isDeleted: true })
        client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getForm', args: { formId } }) // the way back asks the server
        onDeleted?.()
      },
    }),
  )
  return { deleteForm, ...state }
}
