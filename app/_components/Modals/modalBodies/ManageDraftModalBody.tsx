/*
 * Asks whether to keep a draft, discard it or go back, and runs the callback of the choice. Both
 * callbacks share one `useAction`, which tells the buttons which of them is running and gives back
 * the error shown beside them. Cancel calls neither callback and closes the dialog directly.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'

export interface ManageDraftModalBodyProps extends ModalBodyProps {
  /** The dialog waits for both, and shows why one has failed. */
  onKeepCallback: () => unknown
  /** Deletes the draft. */
  onDiscardCallback: () => unknown
}

/** Asks what becomes of a draft whose editor is to close. */
export default function ManageDraftModalBody({
  onKeepCallback,
  onDiscardCallback,
  closeModal,
  titleId,
}: ManageDraftModalBodyProps) {
  // The word given to `run` comes back as `running`, and the buttons compare it with their own:
  // during `run(onKeepCallback, 'keep')` the keep button shows its loader, while cancel and
  // discard are disabled. So the two callbacks can't be started side by side from here.
  const { run, running, error } = useAction<'keep' | 'discard'>({ failure: 'here', close: closeModal })

  return (
    <BodyColumn style={{ width: '25rem' }}>
      <T6 as="p" id={titleId} style={{ margin: '-2rem 2.5rem 0 0' }}>
        <Translate id="discard_draft_message" defaultText="Do you want to keep this draft?" />
      </T6>
      <ModalButtons error={error}>
        <Button
          tertiary
          width="fit-content"
          text={<Translate id="cancel" />}
          disabled={!!running}
          onClick={closeModal}
        />
        <Button
          secondary
          width="fit-content"
          text={<Translate id="keep_draft" defaultText="Keep draft" />}
          loading={running === 'keep'}
          disabled={running === 'discard'}
          onClick={() => run(onKeepCallback, 'keep')}
        />
        <Button
          width="fit-content"
          text={<Translate id="discard_draft" defaultText="Discard draft" />}
          loading={running === 'discard'}
          disabled={running === 'keep'}
          onClick={() => run(onDiscardCallback, 'discard')}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
