import type { CopyFormInput } from '~/graphql/gql/generated'
import { COPY_FORM } from '~/graphql/gql/src/forms/mutation/copyForm'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeForms } from './changeForms'

export function useCopyForm() {
  const [copyForm, state] = useChange(async (client, { formId, name }: CopyFormInput) => {
    const form = await sendChange(client, COPY_FORM, { input: { name, formId } })
    changeForms({ client, formId: form.id })
    return form
  })
  return { copyForm, ...state }
}
