import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useRunning } from 'kits/react-tools/useRunning'
import { styled } from 'kits/settings-theme/themeIndex'
import type { DisplayMode, MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { useMailDesigner } from '~/_components/EmailEditor/useMailDesigner'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { useEditedDesign } from './useEditedDesign'

const Screen = styled('div')({ display: 'flex', flexDirection: 'column', minHeight: '100%' })
const Place = styled('div')({ flex: 1, display: 'flex', flexDirection: 'column', minHeight: 'calc(100vh - 56px)' })
const Failure = styled('div')({ margin: 'auto', padding: '1rem' })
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
  designTemplate: MailDesign
  /** Gets the design once it has changed. */
  onSave: (design: MailDesign) => void
  displayMode?: DisplayMode
}

/** Fills the window with the hosted designer of mails and pages. */
export function EmailTemplateEditorModalBody({
  designTemplate,
  onSave,
  displayMode = 'email',
  closeModal,
}: EmailTemplateEditorModalBodyProps) {
  const { place, designer, failure, retry } = useMailDesigner(displayMode)
  const { isUnsaved, getChanged } = useEditedDesign(designer, designTemplate)
  const { run, isRunning } = useRunning()
  const finish = async () => {
    const design = await getChanged()
    if (design) onSave(design)
    closeModal()
  }
  return (
    <Screen>
      <UnsavedWorkGuard when={isUnsaved} />
      {failure && (
        <Failure>
          <ReadFailure error={failure} onRetry={retry} />
        </Failure>
      )}
      <Place {...place} hidden={!!failure} />
      <Bar>
        <Button type="button" quaternary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        <Button
          type="button"
          quaternary
          width="fit-content"
          text={<Translate id="done" defaultText="Done" />}
          loading={isRunning}
          onClick={() => designer && void run(finish)}
        />
      </Bar>
    </Screen>
  )
}
export default EmailTemplateEditorModalBody
