import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { type Action, SavingToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { useSendTestEmail } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'

const Row = styled('div')({
  flex: '0 1 21rem',
  display: 'flex',
  alignItems: 'flex-end',
  gap: '0.5rem',
  '& > .input-wrapper': { flex: '0 1 15rem' },
})

/** Only the last try is told of. */
const toast = 'test-email'
const notSent = new PhraseError('test_email_not_sent', 'Digest test email sending has failed')

interface SendTestEmailProps {
  /** The mail as it is shown; nothing until all of it is there. */
  preview?: string
  sending: Action
}

/** Mails the newsletter to one address. The server fills the design that it has; any other is only in the preview. */
export function SendTestEmail({ preview, sending: { run, running } }: SendTestEmailProps) {
  const { form, newsletterId } = useNewsletterSettingsContext()
  const isDesignStored = useStore(form, () => !!newsletterId && !('htmlBodyDesignTemplate' in form.getChanges()))
  const [toEmail, setToEmail] = useState('')
  const { sendTestEmail } = useSendTestEmail()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const send = async () => {
    closeSnackbar(toast)
    try {
      if (isDesignStored) await form.readAnew() // else the preview would show a design that a colleague has replaced
      const { subjectText } = form.collect()
      await sendTestEmail({ toEmail, newsletterId, htmlBody: isDesignStored ? null : preview, subjectText })
      enqueueSnackbar('Digest test email has been successfully sent.', { key: toast })
    } catch {
      throw notSent
    }
  }
  return (
    <Row>
      {running && <SavingToast message="Sending digest test email..." />}
      <Input type="email" label="Test Email" value={toEmail} onChange={({ target }) => setToEmail(target.value)} />
      <Button
        tertiary
        withBorder
        width="fit-content"
        text="Send"
        rightIcon={faPaperPlane}
        disabled={!isDesignStored && preview === undefined}
        onClick={() => run(send)}
      />
    </Row>
  )
}
