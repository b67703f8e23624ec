import { type ComponentType, createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { useReopening } from '~/_components/RecordForm/useReopening'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { type MemberProfile, useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { ProfileActionType } from './changeProfileForm'
import { useProfileForm } from './useProfileForm'
import { useProfileTab } from './useProfileTab'

export type ModeType = 'view' | 'edit'

interface ProfileContextValue extends ReturnType<typeof useProfileForm>, ReturnType<typeof useProfileTab> {
  loading: boolean
  error?: Error
  refetch: () => Promise<unknown>
  user?: MemberProfile
  mode: ModeType
  /** An edit that ends takes the form back to what is stored. */
  setMode: (mode: ModeType) => void
  /** Administrators edit everybody, members themselves. */
  allowEdit: boolean
  /** Something in the home feed's settings isn't saved: another tab only hides them. */
  isHomefeedTabKept: boolean
  /** Returns what ends it. */
  keepHomefeedTab: () => () => void
}
const ProfileContext = createContext<ProfileContextValue | undefined>(undefined)

/** The profile around an element; every caller stands in one. */
export const useProfileContext = () => useContext(ProfileContext)!

export interface ProfileProps {
  userId: number | string
  /** The chosen tab is a part of the screen's address. Beside a search and in dialogs the address is somebody else's. */
  isTabInAddress?: boolean
}

function OneProfile({ userId, isTabInAddress = true, children }: ProfileProps & { children: ReactNode }) {
  const id = Number(userId)
  const { loading, error, data: user, refetch } = useMemberProfile(id, { fetchPolicy: 'cache-and-network' })
  const { data: viewer } = useUser()
  const { isTeamAdmin } = useGetMyUserAdminLevel()
  const allowEdit = isTeamAdmin || viewer?.id === id

  const [mode, changeMode] = useState<ModeType>('view')
  const { form, dispatch } = useProfileForm(id, user)
  useReopening(form.getParcel, allowEdit, () => changeMode('edit'))
  const { tab, showTab } = useProfileTab(isTabInAddress)
  const setMode = (mode: ModeType) => {
    if (mode === 'view') dispatch({ type: ProfileActionType.resetState })
    changeMode(mode)
  }
  const [keepers, setKeepers] = useState(0)
  const keepHomefeedTab = useCallback(() => {
    setKeepers((count) => count + 1)
    return () => setKeepers((count) => count - 1)
  }, [])
  const value = {
    ...{ loading, error, refetch, user, mode, setMode, allowEdit, form, dispatch, tab, showTab },
    isHomefeedTabKept: keepers > 0,
    keepHomefeedTab,
  }
  return <ProfileContext value={value}>{children}</ProfileContext>
}

/** Another member's profile starts anew: nothing that was picked or typed for one may reach the next. */
export const ProfileContextProvider = (props: ProfileProps & { children: ReactNode }) => (
  <OneProfile key={props.userId} {...props} />
)

export const withProfileContextProvider = <Props extends ProfileProps>(Component: ComponentType<Props>) =>
  function WithProfileContext(props: Props) {
    return (
      <ProfileContextProvider userId={props.userId} isTabInAddress={props.isTabInAddress}>
        <Component {...props} />
      </ProfileContextProvider>
    )
  }
