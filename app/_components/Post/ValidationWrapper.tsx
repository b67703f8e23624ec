import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useId, useRef, useState } from 'react'
import { leadTo } from '~/_helpers/leadTo'
import { PhraseError } from '~/_translate/PhraseError'
import { usePostContextState } from './PostContext/PostContext'
import type { ValidationError } from './PostContext/types'

const incomplete = new PhraseError('field_incomplete', 'Please compete this field')

const Frame = styled('div')(({ theme: { color } }) => ({
  position: 'relative',
  '&[data-invalid]': { marginBottom: '0.75rem' },
  '&[data-invalid] > :first-of-type': {
    borderRadius: '0.125rem',
    outline: `2px solid ${color.errorColor || color.primary}`,
    outlineOffset: '0.25rem',
  },
}))
const Message = styled(ErrorMessageBox)({ marginTop: '0.625rem' })

/** What can be typed in comes before the buttons of a toolbar. */
const targets = [
  'input:not([type=hidden], [aria-hidden=true], :disabled), textarea, [contenteditable=true]',
  '[tabindex="0"], button',
]

/** The first field of a list of errors leads the member there, and the others keep still. */
const ledBy = new WeakSet<ValidationError[]>()
function leadToFirst(field: HTMLElement, errors: ValidationError[]) {
  if (ledBy.has(errors)) return
  ledBy.add(errors)
  const target = targets.map((selector) => field.querySelector<HTMLElement>(selector)).find((found) => found)
  leadTo(field, target ?? null)
}

interface ValidationWrapperProps {
  /** As errors name it: the field's name, or "title". */
  inputName: string
  children: ReactNode
}

/** Shows at a field what is wrong with it, until the member turns to it. */
export function ValidationWrapper({ inputName, children }: ValidationWrapperProps) {
  const errors = usePostContextState(({ validationErrors }) => validationErrors)
  const error = errors.find((each) => each.inputName === inputName)
  const [hasError, setHasError] = useState(!!error)
  const field = useRef<HTMLDivElement>(null)
  const messageId = useId()

  useEffect(() => {
    if (!error) return setHasError(false)
    leadToFirst(field.current!, errors)
    // after the focus, so that a screen reader tells the field first
    const timer = setTimeout(() => setHasError(true), 100)
    return () => clearTimeout(timer)
  }, [error, errors])

  const lower = () => setHasError(false)
  const isMarked = hasError && !!error
  return (
    <Frame ref={field} data-invalid={isMarked || undefined} onClick={lower} onInput={lower}>
      <div role={isMarked ? 'group' : undefined} aria-describedby={isMarked ? messageId : undefined}>
        {children}
      </div>
      {isMarked && <Message id={messageId} error={error.message || incomplete} />}
    </Frame>
  )
}
