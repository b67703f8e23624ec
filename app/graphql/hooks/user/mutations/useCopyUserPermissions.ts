import type { CopyUserPermissionsInput } from '~/graphql/gql/generated'
import { COPY_USER_PERMISSIONS } from '~/graphql/gql/src/users/mutation/copyUserPermissions'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readProfile } from './readProfile'

/** The answer doesn't tell what the target has got: a profile that is known here is read again. */
export function useCopyUserPermissions() {
  const [copyUserPermissions, state] = useChange(async (client, input: CopyUserPermissionsInput) => {
    await sendChange(client, COPY_USER_PERMISSIONS, { input })
    const userId = input.toUserId
    if (readProfile(client, userId))
      void readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } }).catch(() => {})
  })
  return { copyUserPermissions, ...state }
}
