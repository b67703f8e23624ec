/*
 * Holds the description of a new hosting account in a context, so that the fields, the forms of
 * the hosts and the button that creates the account work on the same object. It is filled step by
 * step: the keys first, then the result of their verification, then the choices that depend on it.
 */
import { withProvider } from 'kits/react-tools/withProvider'
import { createContext, type Dispatch, type ReactNode, type SetStateAction, useContext, useMemo, useState } from 'react'
import type { MiniAppAdminLevel, MiniAppSecurityType } from '~/types/schemaEnumerations'

/** A hosting account as far as it is described. */
interface NewAccount {
  /** Who hosts it. */
  accountType: string
  accountName?: string
  awsAccessKey?: string
  awsSecretKey?: string
  /** The keys open an account, and these are its domains. */
  verified?: boolean
  domains?: string[]
  selectedDomain?: string
  accountSecurity?: MiniAppSecurityType
  accountAdminLevel?: MiniAppAdminLevel
  miniAppSecurity?: MiniAppSecurityType
  miniAppAdminLevel?: MiniAppAdminLevel
}

interface CreateMiniAppAccountState {
  state: NewAccount
  onSetState: Dispatch<SetStateAction<NewAccount>>
}
const CreateMiniAppAccountContext = createContext<CreateMiniAppAccountState | null>(null)
/**
 * The assertion hides the null that the context yields outside the provider, so a component that
 * uses this has to be rendered within it.
 */
export const useMiniAppAccountsContext = () => useContext(CreateMiniAppAccountContext)!

function CreateMiniAppAccountProvider({ children }: { children: ReactNode }) {
  const [state, onSetState] = useState<NewAccount>({ accountType: 'aws' })
  // Keeps the value the same until the state changes, so a render of the provider alone doesn't
  // render its consumers again.
  const value = useMemo(() => ({ state, onSetState }), [state])
  return <CreateMiniAppAccountContext value={value}>{children}</CreateMiniAppAccountContext>
}
export const withCreateMiniAppAccountProvider = withProvider(CreateMiniAppAccountProvider)
