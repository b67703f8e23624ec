/*
 * Shows the form that gives a help desk an inbound address of its own, along with the folder's
 * address that its mails are forwarded to. Typing fills the state, which brings up the submit
 * button, and submitting hands the typed address to the callback. What the callback returns isn't
 * used.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type FormEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { FolderAddress } from './FolderAddress'

const Line = styled('hr')(({ theme }) => ({
  width: '100%',
  margin: 0,
  border: 0,
  borderTop: `1px solid ${theme.color.neutral[200]}`,
}))

interface HelpDeskEmailProps {
  /**
   * The folder's address, which is only shown here; the one below is the one that can be replaced.
   */
  email: string
  defaultInboundEmail?: string | null
  /** Gets the new address. */
  onClick?: (inboundEmail: string) => unknown
}

/** Members write to the help desk at an address of their own, which has its mails forwarded to the folder. */
export function HelpDeskEmail({ email, defaultInboundEmail, onClick }: HelpDeskEmailProps) {
  // Starts empty even where an address is known, as the input only shows that one as its default.
  // Submitting is so offered after typing, and clearing the field takes it away again.
  const [inboundEmail, setInboundEmail] = useState('')
  const handleSubmit = (event: FormEvent) => {
    // Without this the browser would send the form itself and load a page.
    event.preventDefault()
    // Enter may submit the form while no button is shown, so an empty address is ruled out here
    // too.
    if (inboundEmail) onClick?.(inboundEmail)
  }
  return (
    <form onSubmit={handleSubmit}>
      <BodyColumn style={{ width: 'auto' }}>
        <Input
          label={<Translate id="email_address" />}
          inputMode="email"
          defaultValue={defaultInboundEmail ?? ''}
          onChange={({ target }) => setInboundEmail(target.value)}
        />
        <Line />
        <T6>
          <Translate id="forwarding_address_blurb_first" />
        </T6>
        <FolderAddress email={email} />
        <T6>
          <Translate id="forwarding_address_blurb_second" />
        </T6>
        {inboundEmail && (
          <ModalButtons>
            <Button width="fit-content" text={<Translate id="submit" />} />
          </ModalButtons>
        )}
      </BodyColumn>
    </form>
  )
}
