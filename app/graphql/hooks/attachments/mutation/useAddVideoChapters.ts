/*
 * Adds chapters to one film, then reads its chapters again so that the new ones show.
 */
import type { ChaptersInput } from '~/graphql/gql/generated'
import { ADD_CHAPTERS } from '~/graphql/gql/src/attachment/mutation/addChapters'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { readChaptersAgain, useAttachmentChange } from './useAttachmentChange'

export function useAddVideoChapters({ attachmentId }: { attachmentId: number }) {
  const [add, state] = useAttachmentChange(attachmentId, anyAnswer(ADD_CHAPTERS), readChaptersAgain)
  // `attachmentId` comes after the spread, so the film given to the hook wins.
  const addVideoChapters = (chapters: Omit<ChaptersInput, 'attachmentId'>) =>
    add({ input: { ...chapters, attachmentId } })
  return { ...state, addVideoChapters }
}
