/*
 * Checks that a member who loses the admin right while a guarded screen is open gets the refusal
 * message, but keeps the screen as long as a `Prompt` there holds up the redirect.
 */
import { screen } from '@testing-library/react'
import { Prompt } from 'kits/router/LeaveGate'
import { setCookie } from 'kits/session-native/keyStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { RootContextProvider } from '~/Root/RootContext'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider } from './DrawerContext'
import { PrivateRoute, RouteAcl } from './PrivateRoute'

test('who loses the right to a screen is asked before what is unsaved there goes', async () => {
  setCookie('session_key', 'a')
  setCookie('shared_key', 'b')
  const { tenant, client, rerender, history } = renderWithTenant(null, { userId: 3, start: '/badges' })
  const readMember = () => client.query({ query: GET_USER, fetchPolicy: 'network-only' })
  // The member must be in the cache before the first drawing, because `PrivateRoute` settles then
  // whether the screen was ever open. Otherwise it would refuse at once, without the field.
  await readMember()
  rerender(
    <RootContextProvider>
      <BlurContextProvider>
        <DrawerContextProvider>
          <PrivateRoute acl={RouteAcl.appAdmin}>
            <input />
            <Prompt message="Leave?" />
          </PrivateRoute>
        </DrawerContextProvider>
      </BlurContextProvider>
    </RootContextProvider>,
  )
  const field = screen.getByRole('textbox')
  tenant.data.members[2]!.adminLevel = 'none'
  await readMember()
  await screen.findByText(/^You are unauthorized/)
  // The same input element is still in the document, so its screen wasn't mounted anew.
  expect([field.isConnected, history.location.pathname]).toEqual([true, '/badges'])
})
