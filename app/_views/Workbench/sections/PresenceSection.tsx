/*
 * Shows a row of members with their live state and, below it, buttons with which the present user
 * reports a state of their own. Both rows sit under the same presence provider.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { LiveProfileIcon } from '~/_components/User'
import { useUpdateUserActivity } from '~/graphql/hooks/user/mutations/useUpdateUserActivity'
import { OnlinePresenceContextProvider } from '~/graphql/hooks/user/OnlinePresenceContext'
import { Section } from '../Section'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.75rem' })
/**
 * The position gives the id, so Ada is 1 and Bao 8; inserting a name shifts all ids after it.
 * Names also serve as React keys and must stay unique.
 */
const names = ['Ada', 'Ben', 'Chiara', 'Dmitri', 'Eva', 'Farid', 'Aino', 'Bao']
/**
 * Kept at module level so that the provider gets the same object on each render, and not a new one
 * that looks like a change.
 */
const options = { removeIdle: true }

function OwnStatus() {
  const { updateUserActivity } = useUpdateUserActivity()
  // The word is at once key, label and the action sent. `void` drops the promise, so nothing here
  // waits for the answer.
  return ['online', 'away', 'busy'].map((action) => (
    <Button
      key={action}
      text={action}
      secondary
      width="fit-content"
      onClick={() => void updateUserActivity({ action })}
    />
  ))
}

/** Members as the others report them, and what the others see of this one. */
export const PresenceSection = () => (
  <Section title="Presence">
    <OnlinePresenceContextProvider options={options}>
      <Row>
        {names.map((displayName, index) => (
          <LiveProfileIcon key={displayName} user={{ id: index + 1, displayName }} title={displayName} />
        ))}
      </Row>
      <Row>
        <OwnStatus />
      </Row>
    </OnlinePresenceContextProvider>
  </Section>
)
