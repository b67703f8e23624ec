/*
 * A form that blocks a sender, given as an address or a domain. Everything shown follows from the
 * typed text: it is trimmed, checked on each render, and decides the mark and the button. The
 * field is emptied only once the hook reports the entry as added; after a failure the text stays,
 * with the message at the field.
 */
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck'
import { faCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { Column, readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type SubmitEvent, useMemo, useState } from 'react'
import { isEmailAddress } from '~/_helpers/isEmailAddress'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useAddToBlacklist } from '~/graphql/hooks/blacklist/blacklistHooksIndex'

const Mark = styled(Icon)(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))

/** A domain is written with its at sign. */
const isSender = (text: string) => isEmailAddress(text) || isEmailAddress(`test${text}`)

export function AddToBlacklist() {
  const [typed, setTyped] = useState('')
  const text = typed.trim()
  const isValid = isSender(text)
  const { addToBlacklist } = useAddToBlacklist({
    // Compares with the field as it is now, so text typed while the request was under way is not
    // wiped.
    onAdded: (added) => setTyped((now) => (now.trim() === added ? '' : now)),
  })
  const { run, running, error, forgetError } = useAction({ failure: 'here' })
  // The input takes an Error object; the memo keeps it the same one until the message changes.
  const validationError = useMemo(() => (error ? new Error(error) : null), [error])
  const placeholder = useTranslate({ id: 'blacklist_input_placeholder' })
  const invalid = useTranslate({ id: 'invalid_email_address', defaultText: 'This is not an email address.' })

  const handleSubmit = (event: SubmitEvent) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault()
    // Checked here too, so an invalid text is not sent whichever way the form gets submitted.
    if (isValid) run(() => addToBlacklist(text))
  }
  return (
    <Column as="form" onSubmit={handleSubmit}>
      <Input
        inputMode="email"
        placeholder={placeholder}
        aria-label={placeholder}
        value={typed}
        validationError={validationError}
        onChange={({ target }) => {
          // The message was about the former text, so it goes with the first edit.
          setTyped(target.value)
          forgetError()
        }}
        rightAdornment={
          text && <Mark icon={isValid ? faCircleCheck : faCircleXmark} label={isValid ? undefined : invalid} />
        }
      />
      <Button center text={<Translate id="blacklist_add_button" />} loading={running} disabled={!isValid} />
    </Column>
  )
}
