import { createStore, type Store } from 'kits/react-tools/createStore'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'
import type { CopyUserPermissionsInput } from '~/graphql/gql/generated'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** What the boxes say. Each part is missing until the server has told it of the present source. */
type Permissions = Pick<CopyUserPermissionsInput, 'accountRole' | 'groupIds' | 'rooms'>
const unknown: Permissions = { accountRole: undefined, groupIds: undefined, rooms: undefined }

interface Copy extends Permissions {
  /** The source, as its picker holds it: one member or none. */
  from: SearchEntity[]
  to: SearchEntity[]
}

export const userIdOf = ([user]: SearchEntity[]) => (user ? Number(user.typeSpecificProps.id) : undefined)

const CopyUserPermissionsContext = createContext<Store<Copy> | undefined>(undefined)

/** The copy that is being put together; every caller stands in a provider. */
export const useCopyUserPermissionsContext = () => useContext(CopyUserPermissionsContext)!

export function CopyUserPermissionsContextProvider({ children }: { children: ReactNode }) {
  const [copy] = useState(() => createStore<Copy>({ from: [], to: [], ...unknown }))
  return <CopyUserPermissionsContext value={copy}>{children}</CopyUserPermissionsContext>
}

/** Nothing that was known of the source before may reach the target. */
export function changeSource(copy: Store<Copy>, from: SearchEntity[]) {
  const { from: before, to } = copy.get()
  const userId = userIdOf(from)
  if (userId === userIdOf(before)) return
  copy.set({ from, ...unknown, to: userId && userId !== userIdOf(to) ? to : [] })
}

/** Has the button send what a section shows. Before the browser draws it, or a press could come first. */
export function useCopied<Part extends keyof Permissions>(part: Part, value: Permissions[Part]) {
  const copy = useCopyUserPermissionsContext()
  useLayoutEffect(() => copy.set({ [part]: value }), [copy, part, value])
}
