/*
 * Shows a member's role and saves another one as soon as it is chosen. The select follows the
 * profile, so a refused choice isn't kept here.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useSetUserAdminLevel } from '~/graphql/hooks/user/mutations/useSetUserAdminLevel'
import { answered } from '~/graphql/polyfill/useChange'
import { AdminLevel, adminLevelLabels } from '~/types/typesIndex'
import type { MemberProps } from './MemberProps'

/**
 * Leaves out `super`, so that level can't be given here, and members who have it get no select at
 * all.
 */
const options = [AdminLevel.none, AdminLevel.team, AdminLevel.app].map((level) => ({
  label: adminLevelLabels[level],
  value: level,
}))

export function AccountRole({ user }: MemberProps) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { setUserAminLevel } = useSetUserAdminLevel({ userId: user.id })
  const { run, running } = useAction({ failure: 'toast' })
  // Stands below the hooks, as React needs the same hooks in the same order at each render.
  if (user.adminLevel === AdminLevel.super) return null

  // An answer alone isn't enough: it must carry the chosen level, or the change counts as failed
  // and ends in a toast.
  const choose = (adminLevel: AdminLevel) =>
    run(() => answered(setUserAminLevel({ adminLevel }), (answer) => answer.adminLevel === adminLevel))
  return (
    <>
      {running && <SavingToast message="Updating account role..." />}
      <Select
        label="Account role"
        options={options}
        value={user.adminLevel ?? AdminLevel.none}
        disabled={!isAppAdmin}
        onChange={({ target }) => choose(target.value as AdminLevel)}
      />
    </>
  )
}
