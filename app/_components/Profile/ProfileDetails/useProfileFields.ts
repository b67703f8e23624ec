import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useForm } from '~/graphql/hooks/forms/query/useForm'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { FormFieldSecurity } from '~/types/FormFieldType'

const isForEverybody = ({ security }: { security?: string | null }) =>
  (security ?? FormFieldSecurity.all) === FormFieldSecurity.all // new fields have none

/** The fields of the member's profile that the viewer gets to see. All but those for everybody are for administrators. */
export function useProfileFields({ form }: MemberProfile) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { data, ...query } = useForm({ formId: form?.id })
  const fields = (data?.fields ?? []).filter((field) => isAppAdmin || isForEverybody(field))
  return { fields, ...query }
}
