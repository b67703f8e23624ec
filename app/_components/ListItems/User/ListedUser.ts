/** A member as rows show them; the later fields only where the member stands in the list of a room. */
export interface ListedUser {
  id: number
  displayName?: string | null
  alias?: string | null
  email?: string | null
  avatarSrc?: string | null
  disabled?: boolean | null
  external?: boolean | null
  isRoomAdmin?: boolean | null
  groups?: readonly { id: number }[] | null
}
