import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps, ReactNode, Ref } from 'react'
import { FieldBox } from './FieldBox'
import type { WrappedFieldProps } from './withInputWrapper'

const Row = styled('div')(({ theme }) => ({
  display: 'flex',
  flexGrow: 1,
  alignItems: 'center',
  gap: '0.5rem',
  color: theme.color.neutral[600],
}))
const Prefix = styled(T6)({ flex: 'none' })
const InlineLabel = styled('label')(({ theme }) => ({
  flex: 'none',
  margin: '0 0.5rem',
  color: theme.color.neutral[500],
}))

type NativeProps = Omit<ComponentProps<'input'>, 'prefix' | 'color' | 'ref' | 'size' | keyof WrappedFieldProps>

export interface InputProps extends NativeProps, WrappedFieldProps {
  inputRef?: Ref<HTMLInputElement>
  /** "secondary" is the dark field for dark surfaces. */
  color?: 'primary' | 'secondary'
  /** Inside the field, before and behind the text. */
  leftAdornment?: ReactNode
  rightAdornment?: ReactNode
  /** In a row with the field, before and behind it. */
  prefix?: ReactNode
  suffix?: ReactNode
  /** "true" asks a password manager to leave the field alone. */
  lpIgnore?: string
}

/** The text field itself: whatever it doesn't know belongs to the native element. */
export function InputField({
  label,
  fullWidth = true,
  onError: _,
  inputRef,
  color,
  leftAdornment,
  rightAdornment,
  prefix,
  suffix,
  lpIgnore,
  className,
  ...native
}: InputProps) {
  const field = (
    <FieldBox className={className} fullWidth={fullWidth} isDark={color === 'secondary'} isDisabled={native.disabled}>
      {leftAdornment}
      {label && (
        <InlineLabel htmlFor={native.id}>
          <T6>{label}</T6>
        </InlineLabel>
      )}
      <input
        autoCapitalize="off"
        autoCorrect="off"
        spellCheck={false}
        autoComplete="off"
        data-lpignore={lpIgnore}
        {...native}
        ref={inputRef}
      />
      {rightAdornment}
    </FieldBox>
  )
  if (!prefix && !suffix) return field
  return (
    <Row>
      {prefix && <Prefix>{prefix}</Prefix>}
      {field}
      {suffix}
    </Row>
  )
}
