/*
 * Turns one form field into a template. `createOnce` gets a search by name and an exact match, by
 * which it can recognise a template that was made already.
 */
import type { CreateFormFieldTemplateFromFieldInput } from '~/graphql/gql/generated'
import { CREATE_FORM_FIELD_TEMPLATE_FROM_FIELD } from '~/graphql/gql/src/forms/mutation/createFormFieldTemplateFromField'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { SearchEntityType } from '~/types/typesIndex'
import { findByName } from './findByName'

/** Rejects where the server answers with no. */
export function useCreateFormFieldTemplateFromField({ formFieldId }: { formFieldId: number }) {
  const createOnce = useCreateOnce(
    findByName(SearchEntityType.formFieldTemplate),
    ({ name }, sent) => name === sent.name,
  )
  const [crateFormFieldTemplateFromField, state] = useChange(
    (client, template: Omit<CreateFormFieldTemplateFromFieldInput, 'formFieldId'>) => {
      // The field goes in last, so the one that the hook was given is sent. The same input also
      // tells `createOnce` what was asked for.
      const input = { ...template, formFieldId }
      return createOnce(input, () => sendChange(client, CREATE_FORM_FIELD_TEMPLATE_FROM_FIELD, { input }))
    },
  )
  return { crateFormFieldTemplateFromField, ...state }
}
