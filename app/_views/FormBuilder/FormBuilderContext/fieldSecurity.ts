/*
 * Splits a field's one security value into two flags and joins them again, so that takeOverChanges
 * compares viewing and create/edit as separate keys instead of as one value.
 */
import { type Merge, takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { FormFieldSecurity } from '~/types/FormFieldType'

const { all, owners_only, owners_only_view, owners_only_create_edit } = FormFieldSecurity

/** Both are stored as one value. */
export const SecurityScope = { createEdit: 'createEdit', view: 'view' } as const
export type SecurityScope = keyof typeof SecurityScope

export const getOwnersOnly = (security: unknown): Record<SecurityScope, boolean> => ({
  createEdit: security === owners_only || security === owners_only_create_edit,
  view: security === owners_only || security === owners_only_view,
})

export function getCompositeSecurityValue({ createEdit, view }: Record<SecurityScope, boolean>) {
  if (createEdit) return view ? owners_only : owners_only_create_edit
  return view ? owners_only_view : all
}

/**
 * A null or unknown value reads as two false flags, and two false flags come back as `all`, so the
 * result is one of the four values and never null.
 */
export const mergeSecurity: Merge<string | null | undefined> = (written, before, now) =>
  getCompositeSecurityValue(takeOverChanges(getOwnersOnly(written), getOwnersOnly(before), getOwnersOnly(now)).values)
