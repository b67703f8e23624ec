import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { T6 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { useModalAction } from '~/_components/Modals/useModalAction'
import { Translate } from '~/_translate/Translate'
import { useDeletePost } from '~/graphql/hooks/posts/mutations/useDeletePost'

export interface ManageDraftModalBodyProps extends ModalBodyProps {
  postId?: number
  onCancelCallback?: () => void
  /** The dialog waits for both, and shows why one has failed. */
  onKeepCallback?: (event: MouseEvent) => unknown
  /** Deletes the draft. Without it the dialog does so itself. */
  onDiscardCallback?: (event: MouseEvent) => unknown
}

/** Asks what becomes of a draft whose editor is to close. */
export default function ManageDraftModalBody({
  postId,
  onCancelCallback,
  onKeepCallback,
  onDiscardCallback,
  closeModal,
  titleId,
}: ManageDraftModalBodyProps) {
  const { deletePost } = useDeletePost()
  const { run, running, error } = useModalAction(closeModal)

  const cancel = () => {
    closeModal()
    onCancelCallback?.()
  }
  const discard = (event: MouseEvent) => {
    if (onDiscardCallback) return onDiscardCallback(event)
    return postId && deletePost({ postId })
  }
  return (
    <BodyColumn style={{ width: '25rem' }}>
      <T6 as="p" id={titleId} style={{ margin: '-2rem 2.5rem 0 0' }}>
        <Translate id="discard_draft_message" defaultText="Do you want to keep this draft?" />
      </T6>
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} disabled={!!running} onClick={cancel} />
        <Button
          secondary
          width="fit-content"
          text={<Translate id="keep_draft" defaultText="Keep draft" />}
          loading={running === 'keep'}
          disabled={running === 'discard'}
          onClick={(event) => run('keep', () => onKeepCallback?.(event))}
        />
        <Button
          width="fit-content"
          text={<Translate id="discard_draft" defaultText="Discard draft" />}
          loading={running === 'discard'}
          disabled={running === 'keep'}
          onClick={(event) => run('discard', () => discard(event))}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
