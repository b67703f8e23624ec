/*
 * Tests the dialog against a mock tenant, whose replies can be delayed, made to fail or cut off.
 * Each test first draws Reader, so that an older rule is already known on the client, and then
 * puts the dialog in its place with rerender. That way it shows whether the dialog and later
 * readers go by the server's rule or by the one read before.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { ShowHideModalBody } from '.'

beforeAll(() => import('~/_components/Wysiwyg'), 60_000) // much code, which is fetched when first drawn

const Reader = () => <output>{useShowHideSetting({ name: 'app-logo' }).data?.customCSS}</output>

test('starts from the rule that the server has now, and stays open until it is saved', async () => {
  const tenant = createTenant()
  tenant.reply('GetEditorSettings', { delay: 15_000 }) // what is written is no matter here, and its editor slow
  const { settings } = tenant.data.settings.showHide
  settings['app-logo'] = { customCSS: 'top: 0' }
  const { rerender, sent, client } = renderWithTenant(<Reader />, { tenant })
  await screen.findByText('top: 0')

  // Changed on the server only, after Reader has read the old rule. The style holds an encoded
  // blank, which has to come back as a plain one when it is saved.
  settings['app-logo'] = { showExclude: [{ type: 'group', id: 2, name: 'Bridge' }], customCSS: 'top:&nbsp;1px' }
  // The dialog's own fetch fails once, so it must offer another try rather than start from the old
  // rule.
  tenant.reply('GetShowHideSettings', { error: 'Away', times: 1 })
  const close = vi.fn()
  rerender(<ShowHideModalBody id="app-logo" closeModal={close} />)
  await userEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  await screen.findByText('Group: 2')

  await userEvent.type(screen.getByRole('combobox', { name: 'except for:' }), 'ben')
  await userEvent.click(await screen.findByRole('option', { name: /Ben Okafor/ }, { timeout: 2000 }))
  // A failed refetch in the midst of editing must not take the form away, nor what was entered;
  // the values expected at the end depend on it.
  tenant.reply('GetShowHideSettings', { error: 'Away', times: 1 })
  await act(() => client.refetchQueries({ include: 'active' }).catch(() => {}))
  tenant.reply('SetShowHideSetting', { error: 'Not saved', times: 1 })
  const save = screen.getByRole('button', { name: 'Save' })
  await userEvent.click(save)
  await screen.findByText('Not saved')
  expect(sent.some((operation) => 'SetShowHideSetting' in operation)).toBe(true)
  // The button has to be idle again before the next click, which is to start a new save.
  await waitFor(() => expect(save.ariaBusy).toBeNull())
  // An answer without an error but with null as its data counts as a refusal, too.
  tenant.reply('SetShowHideSetting', { body: { data: null }, times: 1 })
  await userEvent.click(save)
  await screen.findByText('The server has refused this change')
  await waitFor(() => expect(save.ariaBusy).toBeNull())
  expect(close).not.toHaveBeenCalled()

  await userEvent.click(save)
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
  // The name is gone from the stored group, Ben Okafor was added as user 2, and "&nbsp;" has
  // become a blank.
  expect(settings['app-logo']).toEqual({
    showExclude: [{ type: 'group', id: 2 }],
    showInclude: [{ type: 'user', id: 2 }],
    customCSS: 'top: 1px',
  })
})

test('a rule that was saved without an answer holds, also once the dialog is closed', async () => {
  const tenant = createTenant()
  tenant.reply('GetEditorSettings', { delay: 15_000 })
  tenant.data.settings.showHide.settings['app-logo'] = { customCSS: 'top: 0' }
  const { rerender } = renderWithTenant(<Reader />, { tenant })
  await screen.findByText('top: 0')
  rerender(<ShowHideModalBody id="app-logo" closeModal={() => {}} />)
  const save = await screen.findByRole('button', { name: 'Save' })
  // Cuts the connection for the saving operation until connect is called.
  const connect = cutLine(tenant, 'SetShowHideSetting')
  await userEvent.click(save)
  await screen.findByText(/can’t be reached/)
  rerender(<Reader />)
  // The form sent "top: 0" unchanged, so "top: 1px" can reach the screen only by reading the rule
  // from the server again.
  tenant.data.settings.showHide.settings['app-logo'] = { customCSS: 'top: 1px' } // as if that had been saved
  connect()
  await screen.findByText('top: 1px', undefined, { timeout: 5000 })
})
