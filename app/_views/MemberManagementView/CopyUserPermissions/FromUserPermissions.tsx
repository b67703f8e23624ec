/*
 * Reads the profile of the source and shows its role and groups to choose from, with its rooms
 * below. The rooms have a read of their own, so each of the two can load, fail and be tried again
 * without the other. The sections write their share into the copy themselves once they are
 * mounted. A missing role is taken as none and missing groups as an empty list, so that both still
 * count as known.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { AdminLevel } from '~/types/typesIndex'
import { CopyUserPermissionsAccountRole } from './CopyUserPermissionsAccountRole'
import { CopyUserPermissionsRoomMermberships } from './CopyUserPermissionsRoomMermberships'
import { CopyUserPermissionsUserGroups } from './CopyUserPermissionsUserGroups'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', paddingTop: '0.5rem' })

interface FromUserPermissionsProps {
  userId: number
}

/** What one member may do, to choose from. It is asked of the server: what is held may have been withdrawn since. */
export function FromUserPermissions({ userId }: FromUserPermissionsProps) {
  const { loading, error, data: user, refetch } = useMemberProfile(userId, { fetchPolicy: 'network-only' })
  // A read that has ended with neither an error nor a user counts as gone; without that the loader
  // would never give way. The user is tested first below, so a profile at hand stays in view even
  // if an error comes with it.
  const failedRead = useTryAgain(error ?? (loading || user ? undefined : isGone), refetch)
  return (
    <FieldGroup
      noBorder
      label={
        <T4 as="span">
          <Translate id="copy_permissions_header" />
        </T4>
      }
    >
      <Column>
        {user ? (
          <>
            <CopyUserPermissionsAccountRole accountRole={user.adminLevel ?? AdminLevel.none} />
            <CopyUserPermissionsUserGroups groups={user.groups ?? []} />
          </>
        ) : failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : (
          <Loader size={44} isRelative text="Loading user permissions" />
        )}
        <FieldGroup label={<Translate id="room_membership" />}>
          <CopyUserPermissionsRoomMermberships userId={userId} />
        </FieldGroup>
      </Column>
    </FieldGroup>
  )
}
