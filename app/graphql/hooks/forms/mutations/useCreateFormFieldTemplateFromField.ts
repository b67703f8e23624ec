import type { CreateFormFieldTemplateFromFieldInput } from '~/graphql/gql/generated'
import { CREATE_FORM_FIELD_TEMPLATE_FROM_FIELD } from '~/graphql/gql/src/forms/mutation/createFormFieldTemplateFromField'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Rejects where the server answers with no. */
export function useCreateFormFieldTemplateFromField({ formFieldId }: { formFieldId: number }) {
  const [crateFormFieldTemplateFromField, state] = useChange(
    (client, { name, description }: Omit<CreateFormFieldTemplateFromFieldInput, 'formFieldId'>) =>
      sendChange(client, CREATE_FORM_FIELD_TEMPLATE_FROM_FIELD, { input: { formFieldId, name, description } }),
  )
  return { crateFormFieldTemplateFromField, ...state }
}
