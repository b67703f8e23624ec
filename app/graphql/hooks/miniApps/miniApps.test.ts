/*
 * Runs the mini app hooks against a mock tenant and, for form uploads, a stubbed XMLHttpRequest,
 * since those don't go through GraphQL. The tests cover paging after a failure, creation whose
 * answer got lost, and the exact parts of the forms.
 */
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useCreateAWSMiniAppAccount } from './mutations/useCreateAWSMiniAppAccount'
import { useCreateMiniApp } from './mutations/useCreateMiniApp'
import { useUpdateDisplayDetails } from './mutations/useUpdateDisplayDetails'
import { useMiniAppAccounts } from './query/useMiniAppAccounts'

test('all pages of accounts come, also when one has failed at first', async () => {
  const tenant = createTenant()
  // The first page comes and the next one fails, so the 20 accounts already read must stay beside
  // the error.
  tenant.reply('GetMiniAppAccounts', { after: 1, times: 1, error: 'The harbour is closed' })
  const { latest } = renderHookWithTenant(useMiniAppAccounts, { tenant })
  await waitFor(() => expect(latest().error).toMatchObject({ message: 'The harbour is closed' }))
  expect(latest().data).toHaveLength(20)
  // The first load had no error, so this refetch is the hook's `readNext`: it asks for the missing
  // page only, and 20 accounts become 25.
  await act(() => latest().refetch())
  await waitFor(() => expect(latest().data).toHaveLength(25))
  expect(latest().error).toBeUndefined()
})

test('an account or an app whose answer got lost is found on the last page, and not made again', async () => {
  const tenant = createTenant()
  const { miniApps, miniAppAccounts } = tenant.data
  // Name and type are those of an app that exists already, so a match on them alone doesn't prove
  // that a new one was made.
  const app = { accountId: 1, name: miniApps.at(-1)!.name, type: miniApps.at(-1)!.type }
  class LostAnswer {
    upload = {}
    onerror = () => {}
    open() {}
    setRequestHeader() {}
    send() {
      // The server has stored the app before the connection breaks. The id is worked out before
      // the push: with 35 apps it is 935.
      miniApps.push({ ...miniApps.at(-1)!, id: 900 + miniApps.length })
      this.onerror()
    }
  }
  vi.stubGlobal('XMLHttpRequest', LostAnswer)
  const { latest } = renderHookWithTenant(() => ({ ...useCreateAWSMiniAppAccount(), ...useCreateMiniApp() }), {
    tenant,
  })
  const right = { type: 'admin', value: 'app' }
  const account = {
    ...{ access: 'AKIAHARBOUR', secret: 'high tide', domain: 'crew.nordlicht.example' },
    ...{ name: miniAppAccounts.at(-1)!.name, manageAccount: right, manageApps: right },
  }
  loseAnswer(tenant, 'CreateAWSMiniAppAccount')
  await act(async () => {
    // The name is taken by an older account too; 26 is the id of the new one, not of its namesake.
    expect(await latest().createAccount(account)).toBe(26)
    await latest().createMiniApp(app)
  })
  // One more of each, 25 to 26 and 35 to 36: a second attempt at sending would show here as a
  // higher count.
  expect([miniAppAccounts.length, miniApps.length]).toEqual([26, 36])
})

test('forms have their parts in the order that the server expects, and an empty answer is a success', async () => {
  const sent: unknown[] = []
  class EmptyAnswer {
    upload = {}
    status = 200
    responseText = ''
    onload = () => {}
    open(_: string, address: string) {
      // Only the path is kept, so the expectation doesn't depend on the host; the base serves
      // addresses that are relative.
      sent.push(new URL(address, 'https://kiel.example').pathname)
    }
    setRequestHeader() {}
    send(form: FormData) {
      // Spreading the form keeps the order of its parts, which an object compared by keys would
      // not check.
      sent.push([...form])
      this.onload()
    }
  }
  vi.stubGlobal('XMLHttpRequest', EmptyAnswer)
  const { latest } = renderHookWithTenant(() => ({ ...useCreateMiniApp(), ...useUpdateDisplayDetails() }))
  const sketch = new File(['zip'], 'tides.zip')
  // The three wishes left out must still be sent, as '0'.
  const wants = { wantsMySQL: true, wantsSupport: true }
  const details = { accountId: 1, miniappId: 7, name: 'Tides', screenType: 'wide' }
  await act(async () => {
    await latest().createMiniApp({ accountId: 1, name: 'Tides', type: 'php', sketch, ...wants })
    await latest().updateDisplayDetails({ ...details, iconUrl: '/tides.svg' })
  })
  // Paths and forms alternate, one pair for each upload. Without an `iconFile` the icon part is
  // there but empty.
  expect(sent).toEqual([
    '/apps/1/platform',
    [
      ['app_name', 'Tides'],
      ['type', 'php'],
      ['wants_mysql', '1'],
      ['wants_postgresql', '0'],
      ['wants_training', '0'],
      ['wants_support', '1'],
      ['wants_chat', '0'],
      ['zip_frontend', sketch],
    ],
    '/miniapp_information/1/platform/7',
    [
      ['title', 'Tides'],
      ['iconUrl', '/tides.svg'],
      ['screenType', 'wide'],
      ['icon', ''],
    ],
  ])
})
