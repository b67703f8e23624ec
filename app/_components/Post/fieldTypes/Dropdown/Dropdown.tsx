/*
 * Picks the face of a drop-down field by the post's mode, and reports the form's default value
 * through onDefault while nothing is saved. Outside the view mode, a required field stays so only
 * if canChoose finds that there is something to choose.
 */
import { useEffect } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { FormFieldType } from '~/types/FormFieldType'
import { canChoose } from '../canChoose'
import type { FieldComponentProps } from '../FieldComponentProps'
import { DropdownAddEditMode } from './DropdownAddEditMode'
import { DropdownViewMode } from './DropdownViewMode'

export function Dropdown(props: FieldComponentProps<string>) {
  const { options, savedValue, onDefault } = props
  const mode = usePostContextState(({ mode }) => mode)
  // Only null and undefined let the default in; a saved empty string counts as a choice and keeps
  // it out.
  const defaultValue = savedValue == null ? options?.default_value : undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: each edit starts without what the one before it held
  useEffect(() => {
    if (defaultValue) onDefault?.(defaultValue)
  }, [defaultValue, onDefault, mode])
  if (mode === ModeTypes.view) return <DropdownViewMode {...props} />
  const required = props.required && canChoose({ ...props, type: FormFieldType.dropdown })
  return <DropdownAddEditMode {...props} required={required} />
}
