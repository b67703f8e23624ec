import { Translate } from '~/_translate/Translate'
import type { CommentAccess } from './commentAccess'

const reasons: Partial<Record<CommentAccess, string>> = {
  archived: 'archived_post_message',
  turnedOff: 'comments_turned_off',
  deleted: 'post_deleted',
  gone: 'err_removed',
}

/** Why what is written can't be sent, and what is left of it. */
export const ClosedReason = ({ access }: { access: CommentAccess }) => (
  <>
    <Translate id={reasons[access]!} />
    <br />
    <Translate
      id="comment_stays_unsent"
      defaultText="Your text can’t be sent, but stays here to be copied as long as this page is open."
    />
  </>
)
