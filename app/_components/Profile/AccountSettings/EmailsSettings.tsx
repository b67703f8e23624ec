/*
 * Adds addresses to a member and lists those there are. The typed text lives in `newEmail`;
 * submitting the form sends it trimmed, and it is cleared only when the mutation hook reports the
 * address as added. The table is drawn from the `emails` of the profile, so a new address shows
 * once the profile holds it. What happens to a single address is left to its row.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { type SyntheticEvent, useRef, useState } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { isEmailAddress } from '~/_helpers/isEmailAddress'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useAddNewEmail } from '~/graphql/hooks/user/mutations/useAddNewEmail'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { AccountSection, FieldWithButton, Hint } from './AccountSection'
import { EmailRow } from './EmailRow'

/**
 * One wide column and three narrow ones fill the width: 57.1% + 3 × 14.3% = 100%. `tr + tr` draws
 * lines between rows and none above the first.
 */
const Table = styled('table')(({ theme: { color } }) => ({
  borderCollapse: 'collapse',
  '& th, & td': { padding: 0, textAlign: 'center' },
  '& th': { width: '14.3%', paddingBottom: '0.25rem', color: color.neutral[500] },
  '& th:first-of-type': { width: '57.1%' },
  '& :is(th, td):first-of-type': { textAlign: 'start' },
  '& td:first-of-type': { padding: '0.25rem 0' },
  '& tr + tr': { borderTop: `1px solid ${color.neutral[100]}` },
}))

/** The addresses of a member: which there are, which gets the notices, and which others see. */
export function EmailsSettings({ user: { id: userId, emails } }: { user: MemberProfile }) {
  const [newEmail, setNewEmail] = useState('')
  // Decides only whether the button shows. `add` doesn't look at it, so Enter also sends text that
  // fails this check, such as `ben@home@sea`, and leaves the verdict to the server.
  const isValidEmail = isEmailAddress(newEmail)
  const field = useRef<HTMLInputElement>(null)
  const { addNewEmail } = useAddNewEmail({
    userId,
    // Compares with what the field holds by now, not with what it held at sending. If somebody has
    // gone on to type another address in the meantime, that text stays. The trim matches the one
    // in `add`; without it a trailing space would keep the field filled.
    onAdded: (address) => setNewEmail((typed) => (typed.trim() === address ? '' : typed)),
  })
  const { run, running } = useAction({ failure: 'toast' })
  const placeholder = useTranslate({ id: 'enter_email_address' })
  const adding = useTranslate({ id: 'adding_new_email' })

  const add = (event: SyntheticEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    field.current?.focus() // the button goes
    const address = newEmail.trim()
    // Blank text sends nothing: three spaces trim to an empty string.
    if (address) run(() => addNewEmail(address))
  }
  // The button has no handler of its own; as part of the form it submits, so a click and Enter
  // both go through `add`. With no addresses the whole table is left out, its head included. Rows
  // are keyed by the address id, which keeps a row's remembered confirmation with its address when
  // the list changes.
  return (
    <ShowHideWrapper id="profile-account-settings">
      <AccountSection tabIndex={-1}>
        {running && <SavingToast message={`${adding}...`} />}
        <form onSubmit={add}>
          <FieldWithButton>
            <Input
              inputRef={field}
              label={<Translate id="additional_email_addresses" />}
              placeholder={placeholder}
              inputMode="email"
              value={newEmail}
              onChange={({ target }) => setNewEmail(target.value)}
            />
            {isValidEmail && <Button secondary width="fit-content" text="Add" rightIcon={faPlus} />}
          </FieldWithButton>
        </form>
        <Hint>Add additional email address and select the address where you would like to be notified.</Hint>
        {!!emails?.length && (
          <Table>
            <thead>
              <tr>
                <th>
                  <T7>Addresses</T7>
                </th>
                {['notify', 'display', 'remove'].map((id) => (
                  <th key={id}>
                    <T7>
                      <Translate id={id} />
                    </T7>
                  </th>
                ))}
              </tr>
            </thead>
            <tbody>
              {emails.map((email) => (
                <EmailRow key={email.id} email={email} userId={userId} emailsLength={emails.length} />
              ))}
            </tbody>
          </Table>
        )}
      </AccountSection>
    </ShowHideWrapper>
  )
}
