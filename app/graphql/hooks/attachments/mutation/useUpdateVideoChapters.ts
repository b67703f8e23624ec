/*
 * Sends a film's full set of chapters and reads them again after success; a failure rejects
 * without that reading.
 */
import type { ChaptersInput } from '~/graphql/gql/generated'
import { UPDATE_CHAPTERS } from '~/graphql/gql/src/attachment/mutation/updateChapters'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { ChapterType } from '~/types/schemaEnumerations'
import { readChaptersAgain, useAttachmentChange } from './useAttachmentChange'

/** Replaces all chapters of a film, and says how players show them. */
export function useUpdateVideoChapters({ attachmentId }: { attachmentId: number }) {
  const [update, state] = useAttachmentChange(attachmentId, anyAnswer(UPDATE_CHAPTERS), readChaptersAgain)
  // The default stands in for an undefined `type` only. Both `attachmentId` and `type` follow the
  // spread, so they are what is sent.
  const updateVideoChapters = ({ type = ChapterType.horizontal, ...rest }: Omit<ChaptersInput, 'attachmentId'>) =>
    update({ input: { ...rest, attachmentId, type } })
  return { ...state, updateVideoChapters }
}
