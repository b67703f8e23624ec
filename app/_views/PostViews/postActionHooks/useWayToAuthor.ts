/*
 * Decides from a setting of the tenant whether the viewer can write private posts, and asks for
 * the author's profile only if not.
 */
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { type ShowHideTarget, useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { PostAction } from './PostAction'

/** Members write to one another by private posts, or by mail where the tenant hides those from them. */
export function useWayToAuthor({ post: { user: author } }: PostAction) {
  const { data: rule } = useShowHideSetting({ name: 'tab-private-post' })
  const { data: member } = useUser()
  const names = (targets: ShowHideTarget[] = []) =>
    targets.some(({ type, id, name }) =>
      type === 'group' ? name === 'all' || member?.groupIds?.includes(id) : id === member?.id,
    )
  // Inclusion outweighs exclusion: with group 3 excluded and member 8 of that group included,
  // member 8 can still write. Until the setting has arrived both lists count as empty, which gives
  // true.
  const canMessage = !names(rule?.showExclude) || names(rule?.showInclude)
  const { data: profile } = useMemberProfile(author?.id ?? Number.NaN, { skip: canMessage || !author })
  return { canMessage, userEmail: canMessage ? undefined : firstEmailOf(profile) }
}
