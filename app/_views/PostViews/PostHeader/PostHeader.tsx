/*
 * Lays out the head of a post as a column: a wrapping row with the author and the buttons, then
 * the title, then either the recipients of a private post or its room and folder. The mode and the
 * saved post come from the post context, so one frame serves both reading and writing. The frame
 * is also what gets measured: its ref goes to the width hook, and the answer is handed down to the
 * buttons as `withText`.
 */
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { useIsRecurringEvent } from '~/_components/Post/PostContext/useIsRecurringEvent'
import { PostLanguageTranslator } from '~/plugins/PostLanguageTranslator/PostLanguageTranslator'
import { PostAuthor } from './PostAuthor'
import { PostHeaderButtons } from './PostHeaderButtons'
import { PostTitle } from './PostTitle'
import { PrivatePostRecipients } from './PrivatePostRecipients'
import { RegularPostRoomFolderView } from './RegularPostRoomFolderView'
import { useHasRoomForText } from './useHasRoomForText'
import { useReindexPost } from './useReindexPost'

const Frame = styled('header')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  paddingBottom: '0.5rem',
  borderBottom: `1px solid ${color.neutral[200]}`,
  '&[data-written]': { gap: '1rem', paddingBottom: '1rem' },
  // for the band of `PostLabel`
  '&[data-labelled]': { paddingTop: '1.5rem' },
}))
const Top = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: '2.5rem',
})
const Bottom = styled('div')({ display: 'flex', flexDirection: 'column', gap: 'inherit' })

/** Who has written the post, where it belongs, and what can be done with it. */
export function PostHeader() {
  // Without a saved post both flags are false, so the title is replaced by a loader and the line
  // for a regular post is drawn, not that for a private one.
  const { hasPost, hideRoomInfo, isPrivate, isRead } = usePostContextState(({ saved, hideRoomInfo, mode }) => ({
    hasPost: !!saved,
    hideRoomInfo,
    isPrivate: !!saved?.isPrivate,
    isRead: mode === ModeTypes.view,
  }))
  const offerReindex = useReindexPost()
  const { ref, withText } = useHasRoomForText()
  const isLabelled = useIsRecurringEvent()
  // `|| undefined` drops the attribute altogether. The selectors of `Frame` ask only whether it is
  // present, and React would write a false as data-labelled="false", which matches too.
  return (
    <Frame ref={ref} data-labelled={isLabelled || undefined} data-written={!isRead || undefined}>
      {isRead && <PostLanguageTranslator />}
      <Top>
        {!hideRoomInfo && <PostAuthor />}
        <PostHeaderButtons withText={withText} />
      </Top>
      <Bottom onContextMenu={isRead ? offerReindex : undefined}>
        {hasPost ? <PostTitle /> : <ContentLoader height="2rem" />}
        {isPrivate ? <PrivatePostRecipients /> : !hideRoomInfo && <RegularPostRoomFolderView />}
      </Bottom>
    </Frame>
  )
}
