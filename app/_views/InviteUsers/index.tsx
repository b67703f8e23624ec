/*
 * Puts the invite screen together: rows and pickers in a scrolling body, the send button in a
 * footer below. The provider holds what is typed and chosen, and Screen hands the outcome of
 * sending to the place it concerns. A general error stands above the button, while one about the
 * groups goes to their picker.
 */
import { faUserPlus } from '@fortawesome/free-solid-svg-icons/faUserPlus'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { InviteUsersContextProvider } from './InviteUsersContext'
import { ManageInviteUsers } from './ManageInviteUsers'
import { ManageUserGroupsAndRooms } from './ManageUserGroupsAndRooms'
import { SendInvitesButton } from './SendInvitesButton'
import { useSendInvites } from './useSendInvites'

const Column = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  background: theme.color.white,
}))
const Header = styled('header')({
  display: 'flex',
  alignItems: 'center',
  padding: '0.5rem 3rem 0.5rem 0.5rem', // the drawer's close button
})
/**
 * Takes the height the header and footer leave and scrolls by itself, so the button and its error
 * stay in view however many rows there are.
 */
const Body = styled('div')({
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  gap: '2rem',
  padding: '0.5rem 1rem 1rem',
  overflow: 'auto',
})
const Footer = styled('footer')(({ theme }) => ({
  display: 'grid',
  gap: '0.5rem',
  padding: '1rem',
  borderTop: `1px solid ${theme.color.neutral[100]}`,
}))

/**
 * A component of its own below the provider, because the rows, pickers and button read a context
 * that is null outside it.
 */
function Screen() {
  const { send, isSending, error, groupsError, forgetError } = useSendInvites()
  return (
    <Column>
      <Header>
        <Icon icon={faUserPlus} />
        <T3 as="h1">
          <Translate id="invite" />
        </T3>
      </Header>
      {/* what is typed from now on would go unsent with the drawer */}
      <Body inert={isSending}>
        <ManageInviteUsers />
        <ManageUserGroupsAndRooms groupsError={groupsError} forgetError={forgetError} />
      </Body>
      <Footer>
        {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
        <SendInvitesButton isSending={isSending} onClick={send} />
      </Footer>
    </Column>
  )
}

/** Invites people by mail, all of them into the same rooms and groups. */
export default function InviteUsers() {
  // The boundary is outermost so that it also catches what the provider throws while taking back
  // earlier input.
  return (
    <ErrorBoundary>
      <InviteUsersContextProvider>
        <Screen />
      </InviteUsersContextProvider>
    </ErrorBoundary>
  )
}
