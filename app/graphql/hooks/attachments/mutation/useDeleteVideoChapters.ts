/*
 * Deletes a film's chapters and then reads them again. No `isDone` is passed, so a failed mutation
 * rejects without another look.
 */
import { DELETE_CHAPTERS } from '~/graphql/gql/src/attachment/mutation/deleteChapters'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { readChaptersAgain, useAttachmentChange } from './useAttachmentChange'

export function useDeleteVideoChapters({ attachmentId }: { attachmentId: number }) {
  const [remove, state] = useAttachmentChange(attachmentId, anyAnswer(DELETE_CHAPTERS), readChaptersAgain)
  return { ...state, deleteChapters: () => remove({ attachmentId }) }
}
