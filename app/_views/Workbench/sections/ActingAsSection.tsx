/*
 * Tries out acting as another member and returning to one's own account. Each operation has a form
 * of its own, and the line below it tells how the hook itself sees the change, besides the outcome
 * that the form shows.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useSwitchBackUser } from '~/graphql/hooks/user/mutations/useSwitchBackUser'
import { useSwitchUser } from '~/graphql/hooks/user/mutations/useSwitchUser'
import { useIsLoggedInAs } from '~/graphql/hooks/user/query/useIsLoggedInAs'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { ActionForm } from '../ActionForm'
import { Section } from '../Section'

/**
 * Loading comes before an error, so a message from an earlier attempt is hidden during the next.
 * Neither leaves the line empty.
 */
const describe = ({ loading, error }: { loading: boolean; error?: Error }) =>
  loading ? 'Changing the session...' : error?.message

export function ActingAsSection() {
  const { data: user } = useUser()
  // Also enables the button for returning, which has no use in one's own session.
  const isLoggedInAs = useIsLoggedInAs()
  const switching = useSwitchUser({})
  const returning = useSwitchBackUser()
  return (
    <Section title="Acting as another member">
      <T6 as="p">
        {user?.displayName} {isLoggedInAs ? '(another member acts)' : ''}
      </T6>
      <ActionForm
        action="Act as member"
        onRun={(fields) => switching.lazySwitchUser({ userId: Number(fields.get('actAsId')) })}
      >
        <Input label="Id of the member to act as" name="actAsId" inputMode="numeric" defaultValue="2" />
      </ActionForm>
      <T6 as="p">{describe(switching)}</T6>
      <ActionForm action="Return to own account" disabled={!isLoggedInAs} onRun={returning.switchBackUser} />
      <T6 as="p">{describe(returning)}</T6>
    </Section>
  )
}
