/*
 * Shows a text in a block with a button that copies it and, for a password, one that toggles
 * between discs and the text. Copying takes the `text` prop and not what is drawn, so it works the
 * same while masked. Two states drive the display: whether the text is shown, and whether a copy
 * was confirmed within the last second.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { type ClipboardEvent, type ReactNode, useId, useState } from 'react'
import { useCopyToClipboard } from '~/_helpers/useCopyToClipboard'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * Positioned so that the bar sits in the corner of this block; the upper padding keeps the text
 * mostly clear of it.
 */
const Block = styled('div')(({ theme }) => ({
  position: 'relative',
  padding: '2rem 1rem',
  borderRadius: '0.375rem',
  background: theme.color.neutral[100],
  color: theme.color.neutral[600],
}))
const Bar = styled('div')({ position: 'absolute', top: 0, right: 0, display: 'flex', height: '2.5rem' })
/**
 * The selector matches the mere presence of `data-wraps`, even with the value "false". That is why
 * the attribute is passed as undefined when the text is not to wrap.
 */
const Value = styled('pre')({
  margin: 0,
  padding: '0.5rem',
  overflowX: 'auto',
  textAlign: 'center',
  userSelect: 'text',
  '&[data-wraps]': { font: 'inherit', whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' },
})

export interface PreFormattedWithCopyProps {
  text: string
  label?: ReactNode
  /**
   * Leaves a margin of 1rem below the whole.
   */
  padded?: boolean
  /** Masks the text until its eye is pressed. */
  isPassword?: boolean
  /** The text breaks into lines; otherwise it scrolls. */
  wraps?: boolean
  /** Tells that the text has been copied. */
  copiedText?: ReactNode
}

/** A value to be copied elsewhere. */
export function PreFormattedWithCopy({
  text,
  label,
  padded,
  isPassword = false,
  wraps = false,
  copiedText = 'Copied to clipboard!',
}: PreFormattedWithCopyProps) {
  const { enqueueSnackbar } = useSnackbar()
  const { copy } = useCopyToClipboard({ string: text })
  // `isPassword` sets the initial state only; a later change of the prop doesn't mask a text that
  // is already shown.
  const [isShown, setShown] = useState(!isPassword)
  const [isCopied, setCopied] = useState(false)

  const hide = useTranslate({ id: 'hide', defaultText: 'Hide' })
  const show = useTranslate({ id: 'show', defaultText: 'Show' })
  const copyText = useTranslate({ id: 'copy', defaultText: 'Copy' })
  const hidden = useTranslate({ id: 'hidden', defaultText: 'Hidden' })

  // One key for each instance, shared by the messages of success and failure.
  const key = useId()
  const handleCopy = () => {
    const toast = { key, anchorOrigin: { vertical: 'top', horizontal: 'center' } } as const // only of the last press
    // Copies on every press, before `isCopied` is looked at, so a failure is told even while an
    // earlier success is still being confirmed.
    if (!copy()) {
      enqueueSnackbar(<Translate id="not_copied" defaultText="Oops, unable to copy" />, { ...toast, variant: 'error' })
      return
    }
    // A further press within the second has copied again but neither repeats the message nor
    // prolongs the check mark.
    if (isCopied) return
    enqueueSnackbar(copiedText, toast)
    setCopied(true)
    setTimeout(() => setCopied(false), 1000)
  }
  /** Whoever selects the discs gets the value too. */
  const copySelection = (event: ClipboardEvent) => {
    event.clipboardData.setData('text/plain', text)
    // Without this the browser would put the selected discs on the clipboard and ignore what was
    // set above.
    event.preventDefault()
  }
  // While masked, the text itself is not in the markup. It gets a disc for each code point, not
  // each UTF-16 unit: "s3a gull" has eight, a simple emoji one.
  return (
    <div style={{ marginBottom: padded ? '1rem' : 0 }}>
      {label && (
        <div style={{ marginBottom: '0.25rem' }}>
          <InputLabel>{label}</InputLabel>
        </div>
      )}
      <Block>
        <Bar>
          {isPassword && (
            <Icon
              icon={isShown ? faEyeSlash : faEye}
              label={isShown ? hide : show}
              onClick={() => setShown(!isShown)}
            />
          )}
          <Icon icon={isCopied ? faCheck : faCopy} label={copyText} onClick={handleCopy} />
        </Bar>
        {/* the keyboard scrolls what has the focus */}
        <Value tabIndex={0} data-wraps={wraps || undefined} onCopy={isShown ? undefined : copySelection}>
          {isShown ? (
            text
          ) : (
            <span role="img" aria-label={hidden}>
              {'•'.repeat([...text].length)}
            </span>
          )}
        </Value>
      </Block>
    </div>
  )
}
