/*
 * Shows the saved choice of a drop-down, or else the form's default, as plain text or as an input
 * that can be changed in place.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { TextBody } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import { InlineDropdown } from './InlineDropdown'

export function DropdownViewMode(props: FieldComponentProps<string>) {
  const { label, options, security, savedValue } = props
  const isAdmin = usePostContextState(({ isAdmin }) => isAdmin)
  const value = savedValue ?? options?.default_value ?? ''
  // Takes the option of the form and, besides it, an admin or a field whose security is "all".
  const isInline = options?.allowInlineEditingBlocks && (isAdmin || security === 'all')
  // An inline field shows even without a value, or nobody could make the first choice.
  if (!value && !isInline) return null
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      {isInline ? <InlineDropdown {...props} value={value} /> : <TextBody>{formatDisplayText(value)}</TextBody>}
    </div>
  )
}
