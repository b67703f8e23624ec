/*
 * Looks up forms and the folders that use them, passing over forms marked as deleted. An unknown
 * or deleted form makes findForm throw, so getForm either has a form to answer with or fails.
 */
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import type { Data } from '../data/data.ts'
import { formOf } from '../data/forms.ts'

export function findForm({ forms }: Data, formId: number) {
  const form = forms.find(({ id, deleted }) => id === formId && !deleted)
  if (!form) throw new GraphQLError('No such form')
  return form
}

/**
 * Folders name a form type here and no form id, so formOf first turns the type into its form,
 * whose id is then compared.
 */
export const foldersOf = (data: Data, formId: number) =>
  data.rooms.flatMap((room) =>
    room.folders
      .filter(({ formType }) => formOf(formType).id === formId)
      .map(({ id, name }) => ({ id, name, deleted: false, room })),
  )

export const forms = ({ data }: TenantContext) => {
  const current = () => data.forms.filter(({ deleted }) => !deleted)
  return {
    getForm({ formId, getFolders }: { formId: number; getFolders?: boolean }) {
      const form = findForm(data, formId)
      return getFolders ? { ...form, folders: foldersOf(data, formId) } : form
    },
    getForms: current,
    getSearchableFormsForUser: () => current().filter(({ searchable }) => searchable),
  }
}
