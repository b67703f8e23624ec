/*
 * Offers app administrators a button to go on as another member, with a toast while the change is
 * under way. `useSwitchUser` does the switching and is told by `startAt` how to begin.
 */
import { faRightLeft } from '@fortawesome/free-solid-svg-icons/faRightLeft'
import { SavingToast } from 'kits/toasts/toastIndex'
import { useStartAsOther } from '~/_components/Profile/useStartAsOther'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useSwitchUser } from '~/graphql/hooks/user/mutations/useSwitchUser'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AccountButton } from './AccountButton'

const changing = <Translate id="reload_loader" />

/** Has an administrator go on as the member. */
export function SwitchUser({ userId }: { userId: number }) {
  const { data: viewer } = useUser()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { switchUser, loading } = useSwitchUser({ userId, startAt: useStartAsOther() })
  // Nobody is offered a switch to themselves, and team administrators get none either. The hooks
  // above still run in these cases, as React requires.
  if (!isAppAdmin || viewer?.id === userId) return null

  return (
    <>
      {loading && <SavingToast message={changing} />}
      <AccountButton label="profile_switch_to_member" icon={faRightLeft} onClick={() => void switchUser()} />
    </>
  )
}
