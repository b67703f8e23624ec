import { FormFieldSecurity, FormFieldType } from '~/types/FormFieldType'
import { ModeTypes, type SavedPost } from './PostContext/types'

interface ShownField {
  saved: SavedPost | null
  mode: ModeTypes
  /** The member owns the post's room, or administers the tenant. */
  isAdmin: boolean
  name?: string | null
  type?: string | null
  security?: string | null
}

/** Whether the member gets to see a field of the post's form. */
export function shouldShow({ saved, mode, isAdmin, name, type, security }: ShownField) {
  if (!isAdmin && security === FormFieldSecurity.owners_only) return false
  if (mode === ModeTypes.view) return isAdmin || security !== FormFieldSecurity.owners_only_view
  if (mode !== ModeTypes.search) return isAdmin || security !== FormFieldSecurity.owners_only_create_edit
  if (type === FormFieldType.label || name === FormFieldType.viewerInput || !saved) return true
  return !!name && Object.hasOwn(saved.content?.form ?? {}, name)
}

/** Under which a tenant's rules name a field: a change of it loses them. Private posts have no room. */
export const getFieldElementId = (fieldId: number | null | undefined, roomId: number | undefined, mode: ModeTypes) =>
  `field-${fieldId}-room-${roomId}-${mode}`
