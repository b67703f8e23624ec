import type { TenantContext } from '../context.ts'
import type { Member } from '../data/members.ts'
import { json } from '../http.ts'
import { isAbove, isAtLeast } from '../resolvers/accountRights.ts'
import type { Route } from './routes.ts'

interface OwnSession {
  original_session_key: string
  original_shared_key: string
  original_user_id: number
}

const mayActAs = (member: Member, other: Member) =>
  member.actsAsIds.includes(other.id) || (isAtLeast(member, 'app') && !isAbove(other, member))

/**
 * Members who act as another one. Both requests change who is signed in, so only the keys in the headers count: cookies
 * also come along with what a foreign page makes the browser ask.
 */
export const actingAs = ({ data, sessions }: TenantContext): Route[] => {
  /** The session in which a member began to act as others, by the key of the present one. */
  const ownSessions = new Map<string, OwnSession>()
  const find = (wanted?: number) => data.members.find(({ id }) => id === wanted)
  return [
    {
      method: 'GET',
      path: /^\/su\/\d+\/sessions\/0\.json$/,
      answer({ req, res, url, userId }) {
        const caller = find(userId)
        const member = find(Number(url.pathname.split('/')[2]))
        if (!caller) return json(res, { error: 'Not signed in' }, 401)
        if (!member || member.disabled || !mayActAs(caller, member)) return json(res, { error: 'Not allowed' }, 403)
        const key = String(req.headers['x-vexlo-session-key'])
        const own = ownSessions.get(key)
        const keys = sessions.open(member.id, own?.original_user_id ?? caller.id)
        ownSessions.set(
          keys.session_key,
          own ?? {
            original_session_key: key,
            original_shared_key: String(req.headers['x-vexlo-shared-key']),
            original_user_id: caller.id,
          },
        )
        json(res, { ...keys, ...own })
      },
    },
    {
      method: 'GET',
      path: /^\/exit\/1\/sessions\/0\.json$/,
      answer({ res, url, userId }) {
        const session_key = url.searchParams.get('original_session_key')
        const shared_key = url.searchParams.get('original_shared_key')
        const ownId = sessions.userOf({ 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key })
        if (userId && ownId) json(res, { session_key, shared_key })
        else json(res, { error: 'Not signed in' }, 401)
      },
    },
  ]
}
