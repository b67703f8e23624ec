import type { AutocompleteRenderInputParams } from '@mui/material/Autocomplete'
import { FieldBox } from 'kits/form-controls/FieldBox'
import { type WrappedFieldProps, withInputWrapper } from 'kits/form-controls/withInputWrapper'
import { afterPress } from 'kits/react-tools/afterPress'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, type FocusEvent, useEffect, useRef } from 'react'
import { AutoCompleteLoader } from './AutoCompleteLoader'

const Frame = styled('div')({ position: 'relative' })
/** Many tags scroll, or they would push the rest of the form away. */
const Field = styled(FieldBox)({
  flexWrap: 'wrap',
  gap: '0.25rem',
  maxHeight: '12rem',
  padding: '0.125rem 4.75rem 0.125rem 0.25rem',
  overflowY: 'auto',
  '& > input': { minWidth: '4rem', height: '2.25rem' },
  // has a line of its own where “Type to search...” doesn't fit beside the tags
  '& > * + input': { minWidth: 'min(100%, 8.5rem)', paddingLeft: '0.25rem' },
  // full: the caret needs no line of its own
  '& > * + input[maxlength="0"]': { minWidth: 0, marginLeft: '-0.375rem', padding: 0 },
  // the list below needs the room
  '[data-full-screen] &': { maxHeight: '6.5rem' },
})

/**
 * A typed text becomes a tag once the field is left, and may need another line for it. Until the press that has left the
 * field is over it keeps its height, or a button below would move away from under the press.
 */
function keepHeight(field: HTMLElement) {
  field.style.height = getComputedStyle(field).height
  afterPress(() => {
    field.style.height = ''
  })
}

interface AutoCompleteInputProps extends WrappedFieldProps, Omit<ComponentProps<'input'>, keyof WrappedFieldProps> {
  /** The UI kit's properties of the field and of its text. */
  params: AutocompleteRenderInputParams
  /** How many items are chosen. */
  count: number
  loading?: boolean
}

function AutoCompleteField({
  params: {
    disabled,
    slotProps: { input, htmlInput },
  },
  count,
  required,
  loading,
  onFocus,
  label: _label,
  fullWidth = true,
  onError: _onError,
  ...native
}: AutoCompleteInputProps) {
  const frame = useRef<HTMLDivElement>(null)
  const hasGrown = count > (usePrevious(count) ?? count)
  useEffect(() => {
    // behind the last tag the text goes on
    const field = frame.current?.firstElementChild
    if (count && hasGrown && field) field.scrollTop = field.scrollHeight
  }, [count, hasGrown])
  const handleFocus = (event: FocusEvent<HTMLInputElement>) => {
    htmlInput.onFocus?.(event)
    onFocus?.(event)
  }
  const handleBlur = (event: FocusEvent<HTMLInputElement>) => {
    // another window has the focus: whoever comes back goes on typing
    if (event.target === document.activeElement) return
    if (event.target.value) keepHeight(frame.current!.firstElementChild as HTMLElement)
    htmlInput.onBlur?.(event)
  }
  return (
    <Frame ref={frame}>
      {/* what a locked field holds stays readable */}
      <Field
        ref={input.ref}
        onMouseDown={input.onMouseDown}
        fullWidth={fullWidth}
        isDark={false}
        isDisabled={disabled && !count}
      >
        {input.startAdornment}
        <input
          {...htmlInput}
          {...native}
          onFocus={handleFocus}
          onBlur={handleBlur}
          // the browser sees only the text, which is empty although something is chosen
          required={required && !count}
        />
      </Field>
      <AutoCompleteLoader loading={loading} InputProps={input} />
    </Frame>
  )
}

/** The text field of a picker, with the chosen items before the text. */
export const AutoCompleteInput = withInputWrapper(AutoCompleteField)
