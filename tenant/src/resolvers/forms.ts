import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import { formOf } from '../data/forms.ts'

export const forms = ({ data }: TenantContext) => {
  const foldersOf = (formId: number) =>
    data.rooms.flatMap((room) =>
      room.folders
        .filter(({ formType }) => formOf(formType).id === formId)
        .map(({ id, name }) => ({ id, name, deleted: false, room })),
    )
  return {
    getForm({ formId, getFolders }: { formId: number; getFolders?: boolean }) {
      const form = data.forms.find(({ id }) => id === formId)
      if (!form) throw new GraphQLError('No such form')
      return getFolders ? { ...form, folders: foldersOf(formId) } : form
    },
    getForms: () => data.forms,
    getSearchableFormsForUser: () => data.forms.filter(({ searchable }) => searchable),
  }
}
