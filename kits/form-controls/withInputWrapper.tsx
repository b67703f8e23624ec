import { useOnChange } from 'kits/react-tools/useOnChange'
import { type ErrorMessage, ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentType, type ReactNode, useContext, useId, useState } from 'react'
import { FieldName } from './FieldName'
import { CaptionText, InputLabel } from './InputLabel'

/** What every field of a form takes beside its own properties. */
export interface InputWrapperProps {
  label?: ReactNode
  required?: boolean
  /** The field shows the caption itself. */
  inlineLabel?: boolean
  /** Leaves 0.5rem below the field. */
  padded?: boolean
  fullWidth?: boolean
  /** Fills a row. */
  flexGrow?: boolean
  marginTop?: boolean
  /** Shown below the field; null takes it away, nothing leaves what was shown. */
  validationError?: ErrorMessage | null
  /** Fades in when it is first shown. */
  grow?: boolean
}

/** What a wrapped field is given; the ids tie caption and error to it for screen readers. */
export interface WrappedFieldProps {
  id?: string
  label?: ReactNode
  required?: boolean
  fullWidth?: boolean
  onError?: (error: unknown) => void
  'aria-label'?: string
  'aria-labelledby'?: string
  'aria-describedby'?: string
  'aria-invalid'?: boolean
}

type BoxProps = Pick<InputWrapperProps, 'padded' | 'fullWidth' | 'flexGrow' | 'marginTop' | 'grow'>
const own = new Set<PropertyKey>(['padded', 'fullWidth', 'flexGrow', 'marginTop', 'grow'])
const Box = styled('div', { shouldForwardProp: (name) => !own.has(name) })<BoxProps>(
  ({ padded, fullWidth, flexGrow, marginTop, grow }) => ({
    position: 'relative',
    boxSizing: 'border-box',
    width: fullWidth ? '100%' : 'fit-content',
    paddingBottom: padded ? '0.5rem' : 0,
    marginTop: marginTop ? '0.5rem' : 0,
    flexGrow: flexGrow ? 1 : 'inherit',
    animation: grow ? `${fadeIn} 500ms both` : undefined,
  }),
)
const Caption = styled('div')({ marginBottom: '0.25rem' })
const ErrorBelow = styled(ErrorMessageBox)({ marginTop: '0.5rem', textAlign: 'left' })

/** The error shown: the latest of the form's own and of what the field reports. */
function useFieldError(validationError: InputWrapperProps['validationError']) {
  const [error, setError] = useState<unknown>(validationError)
  useOnChange(validationError, (given) => given !== undefined && setError(given))
  const shown = error && typeof error === 'object' && 'message' in error && error.message ? error : undefined
  return [shown as ErrorMessage | undefined, setError] as const
}

/** Gives a field its caption, its place in the form and the box for its error. */
export function withInputWrapper<Props extends WrappedFieldProps>(Field: ComponentType<Props>) {
  type OuterProps = InputWrapperProps &
    Omit<Props, keyof InputWrapperProps | keyof WrappedFieldProps> &
    Pick<WrappedFieldProps, 'id' | 'aria-label'>

  return function WrappedField({
    label,
    required,
    inlineLabel,
    padded,
    fullWidth = true,
    flexGrow,
    marginTop,
    validationError,
    grow,
    id: givenId,
    'aria-label': ownName,
    ...field
  }: OuterProps) {
    const ownId = useId()
    const id = givenId ?? ownId
    const [error, setError] = useFieldError(validationError)
    const fieldName = useContext(FieldName)
    const hasCaption = !!label && !inlineLabel
    const given: WrappedFieldProps = {
      id,
      label: label && inlineLabel ? <CaptionText required={required}>{label}</CaptionText> : null,
      required,
      fullWidth,
      onError: setError,
      'aria-label': ownName ?? (label ? undefined : fieldName),
      'aria-labelledby': hasCaption ? `${id}-caption` : undefined,
      'aria-describedby': error ? `${id}-error` : undefined,
      'aria-invalid': error ? true : undefined,
    }
    return (
      <Box className="input-wrapper" {...{ padded, fullWidth, flexGrow, marginTop, grow }}>
        {hasCaption && (
          <Caption id={`${id}-caption`}>
            <InputLabel htmlFor={id} required={required}>
              {label}
            </InputLabel>
          </Caption>
        )}
        <Field {...(field as unknown as Props)} {...given} />
        {error && <ErrorBelow id={`${id}-error`} error={error} />}
      </Box>
    )
  }
}
