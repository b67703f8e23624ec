import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { isEqual } from 'es-toolkit'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { useRunning } from 'kits/react-tools/useRunning'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { SavingToast, useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useMemo, useState } from 'react'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { TemplatePreview } from '~/_components/EmailEditor/TemplatePreview'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useSendTestEmail } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { NEWSLETTER_LIST_PLACEHOLDER } from '~/types/newsletterPlaceholders'
import { IncludeAttachmentsLabel } from './IncludeAttachmentsLabel'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'
import { useNewsletterPostsHtml } from './useNewsletterPostsHtml'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Tools = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-end',
  justifyContent: 'space-between',
  gap: '0.5rem',
})
const TestMail = styled('div')({ display: 'flex', alignItems: 'flex-end', gap: '0.5rem' })

const notSent = new PhraseError('test_email_not_sent', 'Digest test email sending has failed')

interface MailPreview {
  html: string
  /** The design that it was made of. */
  of: MailDesign | null
}

function SendTestEmail({ preview, isPreviewSent }: { preview?: MailPreview; isPreviewSent: boolean }) {
  const { form, newsletterId } = useNewsletterSettingsContext()
  const [toEmail, setToEmail] = useState('')
  const { sendTestEmail } = useSendTestEmail()
  const { run, isRunning } = useRunning()
  const { tellFailure, takeBackFailure } = useFailureToast('test-email')
  const { enqueueSnackbar } = useSnackbar()
  const send = async () => {
    takeBackFailure()
    const { subjectText } = form.collect()
    try {
      const htmlBody = isPreviewSent ? preview!.html : null
      await sendTestEmail({ toEmail, newsletterId, htmlBody, subjectText })
      enqueueSnackbar('Digest test email has been successfully sent.')
    } catch {
      tellFailure(notSent)
    }
  }
  return (
    <TestMail>
      {isRunning && <SavingToast message="Sending digest test email..." />}
      <Input
        type="email"
        label="Test Email"
        width="15rem"
        value={toEmail}
        onChange={({ target }) => setToEmail(target.value)}
      />
      <Button
        type="button"
        secondary
        width="fit-content"
        text="Send"
        rightIcon={faPaperPlane}
        disabled={isPreviewSent && !preview}
        onClick={() => void run(send)}
      />
    </TestMail>
  )
}

interface MailProps {
  /** As they stand in the mail; undefined until they are there. */
  postsHtml?: string
}

/** What the newsletter looks like, and a mail to try that. */
function Mail({ postsHtml }: MailProps) {
  const { form, newsletterId } = useNewsletterSettingsContext()
  const { settings, subjectText, design } = useStore(form, ({ values }) => ({
    settings: values.settings,
    subjectText: values.subjectText,
    design: values.htmlBodyDesignTemplate,
  }))
  const isChanged = useStore(form, () => 'htmlBodyDesignTemplate' in form.getChanges())
  const [preview, setPreview] = useState<MailPreview>()
  const isCurrent = postsHtml !== undefined && isEqual(preview?.of, design)
  const replacements = useMemo(
    () => [{ placeholder: NEWSLETTER_LIST_PLACEHOLDER, replacementHTML: postsHtml, required: true }],
    [postsHtml],
  )
  const { openModal } = useModal()
  const editDesign = () =>
    openModal(
      ModalTypes.emailTemplateEditor,
      { noPadding: true, fullScreen: true },
      {
        designTemplate: design,
        onSave: (htmlBodyDesignTemplate: MailDesign) => form.change(() => ({ htmlBodyDesignTemplate })),
      },
    )
  return (
    <Column>
      <Tools>
        {/* what isn't stored is only in the preview */}
        <SendTestEmail preview={isCurrent ? preview : undefined} isPreviewSent={!newsletterId || isChanged} />
        <Button
          type="button"
          secondary
          width="fit-content"
          text="Edit template"
          rightIcon={faPen}
          onClick={editDesign}
        />
      </Tools>
      <Checkbox
        inlineLabel
        label={<IncludeAttachmentsLabel />}
        checked={settings.includeAttachments === true}
        onChange={(_, includeAttachments) =>
          form.change(({ settings }) => ({ settings: { ...settings, includeAttachments } }))
        }
      />
      <Input
        label="Subject"
        value={subjectText}
        onChange={({ target }) => form.change(() => ({ subjectText: target.value }))}
      />
      <TemplatePreview
        designTemplate={design}
        replacements={replacements}
        onContentLoaded={(html) => setPreview({ html, of: design })}
      />
    </Column>
  )
}

function StoredMail({ newsletterId }: { newsletterId: number }) {
  const { html, failure, refetch } = useNewsletterPostsHtml({ newsletterId })
  return (
    <>
      <ReadFailure error={failure} onRetry={refetch} />
      <Mail postsHtml={html} />
    </>
  )
}

/** The lower half of the dialog: the mail itself. A new newsletter has no posts yet. */
export function EmailTemplate() {
  const { newsletterId } = useNewsletterSettingsContext()
  return (
    <FieldGroup label={<Translate id="email" />}>
      {newsletterId ? <StoredMail newsletterId={newsletterId} /> : <Mail postsHtml="" />}
    </FieldGroup>
  )
}
