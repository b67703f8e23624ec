import { useApolloClient } from '@apollo/client/react'
import { mapValues } from 'es-toolkit'
import { useState } from 'react'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { cleanValue } from '~/graphql/hooks/posts/mutations/cleanContent'
import { useUpdateUserProfile } from '~/graphql/hooks/user/mutations/useUpdateUserProfile'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { answered } from '~/graphql/polyfill/useChange'
import { changeProfileForm, type ProfileAction, ProfileActionType, type ProfileFormState } from './changeProfileForm'
import { isStoredField } from './isStoredField'
import { mergeFieldValues } from './mergeFieldValues'

const empty: ProfileFormState = { firstName: '', lastName: '', customFormFields: {} }

const valuesOf = ({ firstName, lastName, customFormFields }: MemberProfile): ProfileFormState => ({
  firstName: firstName ?? '',
  lastName: lastName ?? '',
  customFormFields: mapValues(
    Object(customFormFields) as Record<string, { value: unknown } | null>,
    (field) => field?.value,
  ),
})

/** What a member's profile says, while it is changed. Fields report another form than the one in which they are stored. */
export function useProfileForm(userId: number, user?: MemberProfile) {
  const client = useApolloClient()
  const { updateUserProfile } = useUpdateUserProfile({ userId })
  const form = useRecordForm<ProfileFormState>({
    name: `profile ${userId}`,
    empty,
    held: user && valuesOf(user),
    rules: {
      records: { customFormFields: {} },
      merge: { customFormFields: mergeFieldValues },
      isStoredAs: isStoredField,
    },
    async read() {
      const { data } = await readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } })
      return data?.getMemberProfile && valuesOf(data.getMemberProfile)
    },
    async save(_, { changes }) {
      const { customFormFields, ...names } = changes
      const sent = updateUserProfile({
        ...names,
        // An empty value is one, too: without it the old one would stay.
        customFormFields: customFormFields && mapValues(customFormFields, (value = null) => cleanValue(value)),
      })
      return valuesOf(await answered(sent))
    },
  })
  const [dispatch] = useState(
    () => (action: ProfileAction) =>
      action.type === ProfileActionType.resetState
        ? form.reset()
        : form.change((values) => changeProfileForm(values, action)),
  )
  return { form, dispatch }
}
