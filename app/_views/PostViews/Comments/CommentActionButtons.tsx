import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox } from 'kits/form-controls/Checkbox'
import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { useFilesFirst } from '~/_components/Post/InFlightAttachments/useFilesFirst'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { ClosedReason } from './ClosedReason'
import { useCommentsNavigation } from './CommentsNavigationContext'
import { isGone, isLocked } from './commentAccess'
import { hasContent } from './commentContent'
import type { CommentKind } from './commentKinds'
import { ModeTypes, mayGoOut } from './createDesk'
import { useCommentWriting, useGlobalCommentContext } from './GlobalCommentContext'
import { useUserCanNotifyRoom } from './useUserCanNotifyRoom'

const Buttons = styled(Row)(({ theme }) => ({
  ...buttonsInView(theme),
  margin: '0 -0.5rem -0.5rem',
  padding: '0 0.5rem 0.5rem',
}))
const AtLeft = styled('div')({ marginRight: 'auto' })

function NotifyRoom() {
  const writing = useCommentWriting()
  const notifyRoom = useGlobalCommentContext((state) => state.notifyRoom)
  return (
    <AtLeft>
      <ShowHideWrapper id="post-notification-options">
        <Checkbox
          inlineLabel
          label={<Translate id="notify_loop" />}
          checked={notifyRoom}
          onChange={(_, next) => writing.onSetNotifyRoom(next)}
        />
      </ShowHideWrapper>
    </AtLeft>
  )
}

const waiting = (id: string) => (
  <span>
    <Translate id={id} />
    ...
  </span>
)
/** By kind, and for the edit of a draft. */
const texts = {
  comment: { publish: 'post_comment', saving: 'Posting comment...' },
  reply: { publish: 'post_reply', saving: 'Posting reply...' },
  draft: { publish: 'post_comment', saving: waiting('posting_comment') },
  edit: { publish: 'update_comment', saving: waiting('updating_comment') },
}

const Reason = styled(T6)(({ theme }) => ({ width: '100%', color: theme.color.neutral[600] }))

/** Ends what is written: published, or discarded. */
export function CommentActionButtons({ kind }: { kind: CommentKind }) {
  const writing = useCommentWriting()
  const { access, isPublishable, activeCommentId, isDraft, hasChanged, isFilled, isPublishing, hasPendingUploads } =
    useGlobalCommentContext((state) => ({
      access: state.access,
      isPublishable: mayGoOut(state),
      activeCommentId: state.activeCommentId,
      isDraft: state.isDraft,
      hasChanged: state.hasChanged,
      isFilled: hasContent(state.content),
      isPublishing: state.publishNewPostLoading,
      hasPendingUploads: state.hasPendingUploads,
    }))
  const isUnsendable = isLocked({ access, isDraft })
  const { scrollIntoView } = useCommentsNavigation()
  const userCanNotifyRoom = useUserCanNotifyRoom()
  const { publishWithFiles, notice } = useFilesFirst(writing.publishNewPostComment, hasPendingUploads)

  const { publish, saving } = texts[kind === 'edit' && isDraft ? 'draft' : kind]
  const leave = () => writing.setCommentMode(activeCommentId ?? 0, ModeTypes.view)
  const discard = () => {
    // On phones a press may leave the caret in the text: whoever types on does so in the next one.
    const isWriting = document.activeElement?.matches('textarea, [contenteditable=true]')
    void writing.discardDraft()
    if (isWriting) scrollIntoView()
  }
  const isDiscarded = isDraft && (isFilled || kind === 'edit')
  const way = isDiscarded ? 'discard_draft' : hasChanged && !isDraft ? 'discard_updates' : 'cancel'
  return (
    <>
      <Buttons ref={keepClear} justify="end" wrap>
        {isUnsendable ? (
          <Reason as="p" role={isGone(access) ? 'alert' : 'status'}>
            <ClosedReason access={access} />
          </Reason>
        ) : (
          notice
        )}
        {userCanNotifyRoom && !isUnsendable && <NotifyRoom />}
        <Row justify="end" wrap>
          {(isDiscarded || kind !== 'comment') && (
            <Button
              tertiary
              width="fit-content"
              text={<Translate id={way} />}
              onClick={isDiscarded ? discard : leave}
            />
          )}
          <Button
            width="fit-content"
            rightIcon={faPaperPlane}
            text={<Translate id={publish} />}
            disabled={!isPublishable}
            onClick={publishWithFiles}
          />
        </Row>
      </Buttons>
      {isPublishing && <SavingToast message={saving} />}
    </>
  )
}
