/*
 * Joins a fixed list of member attributes with the fields of the form whose id the app settings
 * name. `useForm` loads that form; until it has answered, or when there is no id, the fixed four
 * remain.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useMemo } from 'react'
import type { FormDetails } from './useForm'
import { useForm } from './useForm'

export interface ProfileFieldOption {
  label?: string
  value: string
}

const systemAttributeOptions: ProfileFieldOption[] = [
  { label: 'Username', value: 'username' },
  { label: 'First name', value: 'first_name' },
  { label: 'Last name', value: 'last_name' },
  { label: 'User avatar URL', value: 'user_avatar_src' },
]
/**
 * Shared, because a new array at each render would make the `useMemo` below run again while there
 * is no form.
 */
const none: NonNullable<FormDetails['fields']> = []

/** What pickers offer of a member's profile: what every member has, then the tenant's own fields. */
export function useProfileFieldsDropdownOptions() {
  const { profile_form_id: formId } = useAppSettings()
  const { data: form, loading, error, refetch } = useForm({ formId })
  const profileFieldsRaw = form?.fields ?? none
  // A field `{ name: 'city', label: { input: 'City' } }` becomes `{ label: 'City', value: 'city'
  // }`.
  const data = useMemo(
    (): ProfileFieldOption[] => [
      ...systemAttributeOptions,
      ...profileFieldsRaw.map(({ label, name }) => ({ label: label?.input ?? undefined, value: name ?? '' })),
    ],
    [profileFieldsRaw],
  )
  return { data, loading, error, refetch, profileFieldsRaw }
}
