import { takeBack } from 'kits/session-native/luggage'
import { createContext, type Dispatch, type ReactNode, type SetStateAction, useContext, useMemo, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { defaultInviteUser, type InviteUser } from './inviteUser'
import { INVITATIONS } from './unsentInvitations'

/** All that is typed and chosen; the rooms and groups are those of all who are invited. */
export interface Invitations {
  users: InviteUser[]
  rooms: SearchEntity[]
  groups: SearchEntity[]
}

interface InviteUsers extends Invitations {
  setUsers: Dispatch<SetStateAction<InviteUser[]>>
  setRooms: Dispatch<SetStateAction<SearchEntity[]>>
  setGroups: Dispatch<SetStateAction<SearchEntity[]>>
  hasValidEmails: boolean
}
const InviteUsersContext = createContext<InviteUsers | null>(null)

const nothing: Invitations = { users: [{ ...defaultInviteUser, key: 0 }], rooms: [], groups: [] }

/** What was written before the session ended. Some may have an account by now, perhaps by an invitation without an answer. */
function takeLeft() {
  const left = takeBack<Invitations>(INVITATIONS)
  return left && { ...left, users: left.users.map((user) => ({ ...user, isValidEmail: false })) }
}

export function InviteUsersContextProvider({ children }: { children: ReactNode }) {
  const [before] = useState(() => takeLeft() ?? nothing)
  const [users, setUsers] = useState(before.users)
  const [rooms, setRooms] = useState(before.rooms)
  const [groups, setGroups] = useState(before.groups)
  const value = useMemo(
    () => ({
      users,
      rooms,
      groups,
      setUsers,
      setRooms,
      setGroups,
      hasValidEmails: users.some(({ isValidEmail }) => isValidEmail),
    }),
    [users, rooms, groups],
  )
  return <InviteUsersContext value={value}>{children}</InviteUsersContext>
}

export const useInviteUsersContext = () => useContext(InviteUsersContext)!
