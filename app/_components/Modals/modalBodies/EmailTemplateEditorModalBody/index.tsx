/*
 * Shows the designer with a bar of two buttons below it and gives the edited design to onSave. The
 * designer arrives through a ref that sets state, and useEditedDesign takes it from there. The
 * design can leave in two ways: finish, behind the Done button, saves and closes, while handOver,
 * which the guard gets as settle, saves and leaves the dialog open. Both wait for running uploads
 * before they ask for the design.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import { CustomEmailEditor } from '~/_components/EmailEditor/CustomEmailEditor'
import type { DisplayMode, MailDesign, MailDesigner } from '~/_components/EmailEditor/mailDesigner'
import { Translate } from '~/_translate/Translate'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { useEditedDesign } from './useEditedDesign'

const Bar = styled('div')(({ theme: { color } }) => ({
  position: 'sticky',
  bottom: 0,
  display: 'flex',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  padding: '0.5rem',
  background: color.primary,
  color: color.primaryText,
}))

interface EmailTemplateEditorModalBodyProps extends ModalBodyProps {
  designTemplate?: MailDesign | null
  /** Gets the design once it has changed. */
  onSave: (design: MailDesign) => void
  displayMode?: DisplayMode
}

/** Fills the window with the hosted designer of mails and pages. */
export default function EmailTemplateEditorModalBody({
  designTemplate,
  onSave,
  displayMode = 'email',
  closeModal,
  titleId,
}: EmailTemplateEditorModalBodyProps) {
  // Held as state and not as a ref object, so that the arrival of the designer causes a render and
  // the effect in useEditedDesign can load the design.
  const [designer, setDesigner] = useState<MailDesigner | null>()
  const { isUnsaved, waitForImages, getChanged } = useEditedDesign(designer, designTemplate)
  const { run, running } = useAction({ failure: 'toast' })
  const isClosed = useIsGone()

  /** The form that the design belongs to takes it along when the session ends. */
  const isHandedOver = useRef(false)
  const handOver = async () => {
    if (!designer || !isUnsaved()) return
    // A failed upload doesn't stop the hand-over: the design is still given to onSave, but
    // isHandedOver stays false, so pack goes on naming it as unsaved work.
    const hasImages = await waitForImages()
    const design = await getChanged()
    if (design) onSave(design)
    isHandedOver.current = hasImages
  }
  const finish = async () => {
    if (!(await waitForImages())) return // the designer says why
    const design = await getChanged()
    // The dialog may have been closed during the two waits above; nothing is saved or closed after
    // that.
    if (isClosed.current) return
    // An unchanged design comes back as undefined, so Done then just closes.
    if (design) onSave(design)
    closeModal()
  }
  return (
    <>
      <UnsavedWorkGuard
        when={isUnsaved}
        settle={handOver}
        pack={() => (isUnsaved() && !isHandedOver.current ? { name: 'design' } : undefined)}
      />
      <span id={titleId} hidden>
        <Translate id="edit_template" defaultText="Edit template" />
      </span>
      <CustomEmailEditor ref={setDesigner} minHeight="calc(100vh - 56px)" displayMode={displayMode} />
      <Bar>
        <Button quaternary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        <Button
          quaternary
          width="fit-content"
          text={<Translate id="done" defaultText="Done" />}
          loading={running}
          onClick={() => designer && run(finish)}
        />
      </Bar>
    </>
  )
}
