/*
 * Finds forms and the folders that use them. findForm is for forms still in use and throws for a
 * deleted one, while usedForm also finds deleted forms, to which posts and folders may still
 * point. The folders given with a form are limited to rooms that the caller may see.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Data } from '../../data/data.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'

export function findForm({ forms }: Data, formId: number) {
  const form = forms.find(({ id, deleted }) => id === formId && !deleted)
  if (!form) throw new GraphQLError('No such form')
  return form
}

/** The form of a post or a folder, be it deleted or not. */
export const usedForm = ({ forms }: Data, { formId }: { formId: number }) => forms.find(({ id }) => id === formId)!
/**
 * Takes anything that carries a formId, such as a post. The form must exist, since its type is
 * read without a check.
 */
export const typeOf = (data: Data, user: { formId: number }) => usedForm(data, user).type

/** The folders that use a form, and those that did until they were deleted. */
export const foldersOf = ({ rooms, deletedFolders }: Data, formId: number) =>
  [
    ...rooms.flatMap((room) => room.folders.map((folder) => ({ ...folder, deleted: false, room }))),
    ...deletedFolders,
  ].filter((folder) => folder.formId === formId)

export const forms = ({ data }: TenantContext) => {
  const current = () => data.forms.filter(({ deleted }) => !deleted)
  return {
    getForm({ formId, getFolders }: { formId: number; getFolders?: boolean }, { userId }: Caller) {
      const form = findForm(data, formId)
      // Being a function, it runs when GraphQL resolves the folders field, so a query that doesn't
      // ask for them spares the work.
      const folders = () => foldersOf(data, formId).filter(({ room }) => maySeeRoom(data, room, userId))
      return getFolders ? { ...form, folders } : form
    },
    getForms: current,
    getSearchableFormsForUser: () => current().filter(({ searchable }) => searchable),
  }
}
