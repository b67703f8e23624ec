/*
 * Copies a form and puts the copy in the cached list. `createOnce` gets the form list and a match
 * by name, by which it can recognise a copy that exists already.
 */
import type { CopyFormInput } from '~/graphql/gql/generated'
import { COPY_FORM } from '~/graphql/gql/src/forms/mutation/copyForm'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readList, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { changeForms, readFormsAgain } from './changeForms'

export function useCopyForm() {
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(readList(GET_FORMS), ({ name }, sent: CopyFormInput) => name === sent.name)
  const [copyForm, state] = useChange(async (client, { formId, name }: CopyFormInput) => {
    const input = { name, formId }
    const made = createOnce(input, () => sendChange(client, COPY_FORM, { input }), keepAsMade)
    const form = await readListIfGone(made, () => readFormsAgain(client))
    // Only a copy that was made gets here, as a rejection ends the function at the await.
    changeForms({ client, formId: form.id })
    return form
  })
  return { copyForm, ...state }
}
