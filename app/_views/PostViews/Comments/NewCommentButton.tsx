/*
 * Draws the button under a comment that leads to an answer. Its text comes from the counts of
 * `countReplies`, or from the author's name where there are no replies. A click hands over to the
 * shared writing context, which either opens a new answer here or brings along the draft that the
 * thread holds.
 */
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { faReply } from '@fortawesome/free-solid-svg-icons/faReply'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { type CommentNode, usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'
import { StyledContainer, WidgetButton } from '../widgets/StyledContainer'
import { countReplies } from './countReplies'
import { ModeTypes } from './createDesk'
import { useCommentWriting } from './GlobalCommentContext'

const icons = { replied: glyphOf(faComment), unanswered: glyphOf(faReply) }
const Glyph = styled('span')(({ theme }) => ({
  display: 'flex',
  color: readableInk(theme.color.primary, theme),
}))

/** Answers a comment. A draft that stands elsewhere in the thread moves there. */
export function NewCommentButton({ comment }: { comment: CommentNode }) {
  const writing = useCommentWriting()
  const thread = usePostCommentsStore()
  const label = useTranslate({ id: 'comment' })
  const { id, user } = comment
  const { loaded, all } = countReplies(comment)
  // Only the first word of the name is used, and a comment without a user gives an empty one.
  const name = user?.displayName?.split(' ')[0] ?? ''
  const reply = useTranslate({ id: 'reply_to_name', defaultText: 'Reply to %{name}', extraProps: { name } })
  // Zero is falsy: two replies read "2", none reads "Reply to Ben".
  const text = all || reply
  return (
    <StyledContainer>
      <WidgetButton
        type="button"
        aria-label={`${label}: ${text}`}
        onClick={() => {
          // The store is asked at the click, so the choice rests on the thread as it is then, not
          // as it was when last rendered.
          if (thread.get().hasDraft) writing.moveDraft(id)
          else writing.setCommentMode(id, ModeTypes.add)
        }}
      >
        <Glyph>
          <GlyphDrawing glyph={loaded ? icons.replied : icons.unanswered} height="1rem" />
        </Glyph>
        {text}
      </WidgetButton>
    </StyledContainer>
  )
}
