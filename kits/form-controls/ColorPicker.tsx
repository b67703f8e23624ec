/*
 * Offers one color through two inputs, the browser's chooser and a text field, which both report
 * through the same handler. The text is kept in local state, so half-written input stays visible
 * while the owner hears of complete colors only. Another value from the owner replaces the text
 * and clears its error. Unreadable text is also registered with useHeldBack, together with the
 * reason and the input it stands in.
 */
import { afterPress } from 'kits/react-tools/afterPress'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { type KitText, useFailureText, useText } from 'kits/settings-theme/failureText'
import { Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

const Swatch = styled('input')(({ theme: { color } }) => ({
  flex: 'none',
  boxSizing: 'border-box',
  width: '3rem',
  height: '3rem',
  padding: 0,
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: 6,
  background: 'none',
  cursor: 'pointer',
  '&::-webkit-color-swatch-wrapper': { padding: 0 },
  '&::-webkit-color-swatch': { border: 0, borderRadius: 4 },
  '&::-moz-color-swatch': { border: 0, borderRadius: 4 },
  '&:disabled': { opacity: 0.5, cursor: 'default' },
  // browsers have no empty one: struck through it is none
  '&[data-empty]': {
    background: `linear-gradient(to top right, transparent 48%, ${color.neutral[300]} 48% 52%, transparent 52%)`,
  },
  '&[data-empty]::-webkit-color-swatch': { opacity: 0 },
  '&[data-empty]::-moz-color-swatch': { opacity: 0 },
}))
const Text = styled('input')(({ theme: { color, font } }) => ({
  flex: 1,
  boxSizing: 'border-box',
  minWidth: 0,
  height: '2.5rem',
  padding: '0 0.5rem',
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: 6,
  background: 'none',
  color: color.neutral[600],
  font: `${font.style} 600 0.875rem/1.25rem ${font.family}`,
  '&:disabled': { opacity: 0.5 },
}))

/**
 * Gives the six digits in upper case without "#", or undefined: ' #1f7a6c ' becomes '1F7A6C',
 * while '#1F7' gives nothing.
 */
const hexOf = (text: string) => /^\s*#?([0-9a-f]{6})\s*$/i.exec(text)?.[1]?.toUpperCase()
const notColor: KitText = {
  id: 'color_unreadable',
  defaultText: 'Write a color as # and six digits from 0 to F, such as #1F7A6C',
}

interface ColorFieldProps extends WrappedFieldProps {
  /** "#" and six hexadecimal digits. */
  value?: string | null
  /** `hex` is six hexadecimal digits without "#". */
  onChange?: (color: { hex: string }) => void
  disabled?: boolean
}

function ColorField({ value, onChange, disabled, onError, label, fullWidth: _, ...field }: ColorFieldProps) {
  const [text, setText] = useState(value ?? '')
  // Compared in upper case because reports are: an owner who stores '#1f7a6c' after hearing of
  // 1F7A6C has not set another color.
  const noteReport = useOutsideChange((value ?? '').toUpperCase(), () => {
    if (text === (value ?? '')) return
    setText(value ?? '')
    onError?.(null)
  })

  // An empty text is not wrong; it is put back when the field is left.
  const isWrong = !!text && !hexOf(text)
  const reason = useFailureText()(notColor)
  const choose = useText('choose_color', 'Choose a color')
  useHeldBack(() =>
    isWrong && !disabled ? new UnreadableField(reason, document.getElementById(field.id!)!) : undefined,
  )

  const handleText = (next: string) => {
    setText(next)
    const hex = hexOf(next)
    // Up to five digits may still become a color, so '#1F7' raises no error while typing. '#1G'
    // and the seven digits of '#1F7A6C0' can't, and are reported at once.
    const isUnderWay = /^\s*#?[0-9a-f]{0,5}$/i.test(next)
    onError?.(hex || isUnderWay ? null : { message: reason })
    if (!hex) return
    // Noted before the owner is told, so that the value coming back is known as this field's own
    // report and not taken for a change from outside.
    noteReport(`#${hex}`)
    onChange?.({ hex })
  }
  const handleBlur = () => {
    // Leaving the field ends the patience with unfinished text: '#1F7' gets its error now.
    if (isWrong) afterPress(() => onError?.({ message: reason }))
    else if (!text) setText(value ?? '') // a color can only be replaced
  }
  // While the text is incomplete the swatch keeps showing the owner's color. With neither readable
  // it is marked empty, and black only fills in because a color input can't be without a value.
  const color = hexOf(text) ?? hexOf(value ?? '')
  return (
    <Row>
      {label && (
        <label htmlFor={field.id}>
          <T6>{label}</T6>
        </label>
      )}
      <Swatch
        type="color"
        aria-label={[field['aria-label'], choose].filter(Boolean).join(': ')}
        aria-describedby={field['aria-labelledby']}
        disabled={disabled}
        data-empty={!color || undefined}
        value={`#${color ?? '000000'}`}
        onChange={(event) => handleText(event.target.value.toUpperCase())}
      />
      <Text
        {...field}
        autoComplete="off"
        spellCheck={false}
        placeholder="#"
        disabled={disabled}
        value={text}
        onChange={(event) => handleText(event.target.value)}
        onBlur={handleBlur}
      />
    </Row>
  )
}

/** A color, picked from the platform's chooser or written. */
export const ColorPicker = withInputWrapper(ColorField)
