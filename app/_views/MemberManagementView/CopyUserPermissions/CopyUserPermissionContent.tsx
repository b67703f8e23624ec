/*
 * Lays out the form that copies one member's permissions to another. The source and the target
 * live in the store of the context, which the pickers write. Until a source is chosen, only its
 * picker and the button show; then its permissions and the picker of the target appear between
 * them.
 */
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import { PageCard } from '~/_views/RoomViews/DashbboardPages/Pages/PageCard'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { CopyUserPermissionsButton } from './CopyUserPermissionsButton'
import { changeSource, useCopyUserPermissionsContext, userIdOf } from './CopyUserPermissionsContext'
import { FromUserPermissions } from './FromUserPermissions'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' })

export function CopyUserPermissionContent() {
  const copy = useCopyUserPermissionsContext()
  const { from, to } = useStore(copy, ({ from, to }) => ({ from, to }))
  // Serves three purposes below. Without it there is no second half of the form; as `key` it
  // mounts the permissions anew for another source, so that no local state is carried over; and it
  // keeps the source out of the target's suggestions, as `user-2` for member 2.
  const fromUserId = userIdOf(from)
  return (
    <PageCard padded minHeight="0">
      <Column>
        <AsyncSearchAutoComplete
          type={SearchEntityType.user}
          label={<Translate id="select_user_to_copy_permissions_from" />}
          value={from}
          onStateChange={(users: SearchEntity[]) => changeSource(copy, users)}
        />
        {fromUserId && (
          <>
            <FromUserPermissions key={fromUserId} userId={fromUserId} />
            <AsyncSearchAutoComplete
              type={SearchEntityType.user}
              label={<Translate id="select_user_to_copy_permissions_to" />}
              suppressionList={[`user-${fromUserId}`]}
              value={to}
              onStateChange={(users: SearchEntity[]) => copy.set({ to: users })}
            />
          </>
        )}
        <CopyUserPermissionsButton />
      </Column>
    </PageCard>
  )
}
