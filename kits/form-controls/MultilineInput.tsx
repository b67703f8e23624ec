/*
 * Puts a native textarea into the shared field box and wraps it as an input.
 */
import type { ComponentProps } from 'react'
import { FieldBox } from './FieldBox'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

type TextAreaProps = Omit<ComponentProps<'textarea'>, keyof WrappedFieldProps> & WrappedFieldProps

/**
 * label and onError are taken out here so that neither reaches the native textarea.
 */
const TextArea = ({ label: _, fullWidth = true, onError, className, ...native }: TextAreaProps) => (
  <FieldBox className={className} fullWidth={fullWidth} isDark={false} isDisabled={native.disabled}>
    <textarea {...native} />
  </FieldBox>
)

/** A plain text of several lines; the field grows with it. */
export const MultilineInput = withInputWrapper(TextArea)
