import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ReactNode } from 'react'
import { createGroup } from 'tenant/src/data/groups'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import BadgesView from '~/_views/BadgesView'
import CollectionsDashboard from '~/_views/Collection/CollectionsDashboard'
import { FormList } from '~/_views/FormBuilder/FormList'
import GroupMapping from '~/_views/MemberManagementView/GroupMapping'
import MiniAppManagement from '~/_views/MiniAppManagement'
import PluginManager from '~/_views/PluginManager'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'

interface DeletedRecord {
  operation: string
  screen: ReactNode
  /** How the list on the screen calls it. */
  name: string
  open?: () => Promise<void>
  /** What leads to the question, and answers it. */
  presses: string[]
  prepare?: (tenant: Tenant) => unknown
}

const openPost: DeletedRecord = {
  operation: 'DeletePost',
  screen: <PostDetailsComponent postId={1} />,
  name: 'Winter timetable',
  async open() {
    await userEvent.click((await screen.findAllByRole('button', { name: 'More' }))[0]!)
    await userEvent.click(await screen.findByRole('menuitem', { name: 'Delete post' }))
  },
  presses: ['Delete post'],
}

const records: DeletedRecord[] = [
  {
    operation: 'DeleteBadge',
    screen: <BadgesView />,
    name: 'Night owl',
    presses: ['Delete badge: Night owl', 'Delete badge'],
  },
  {
    operation: 'DeleteCollection',
    screen: <CollectionsDashboard />,
    name: 'Safety at sea',
    presses: ['Delete: Safety at sea', 'Delete'],
  },
  {
    operation: 'DeleteForm',
    screen: <FormList />,
    name: 'Log',
    presses: ['Delete: Log', 'Delete form'],
    prepare({ data }) {
      for (const { folders } of data.rooms) for (const folder of folders) folder.formId = 1
    },
  },
  {
    operation: 'DeleteGroup',
    screen: <GroupMapping />,
    name: 'Anglers',
    open: async () => userEvent.click(await screen.findByText(/^Anglers/)),
    presses: ['Delete group', 'Confirm'],
    prepare: ({ data }) => data.groups.push(createGroup(99, 'Anglers', 'local')),
  },
  {
    operation: 'DeleteMiniApp',
    screen: <MiniAppManagement />,
    name: 'Tugs',
    async open() {
      await userEvent.click(await screen.findByRole('combobox'))
      await userEvent.click((await screen.findAllByRole('option'))[0]!)
    },
    presses: ['Show details and actions Tugs', 'Delete mini app', 'Confirm'],
    prepare: ({ data }) => Object.assign(data, { miniApps: [{ ...data.miniApps[0]!, name: 'Tugs' }] }),
  },
  {
    operation: 'DeletePlugin',
    screen: <PluginManager />,
    name: 'Tides',
    presses: ['Delete: Tides', 'Delete'],
    prepare({ data }) {
      data.plugins = [{ ...createPlugin(1, 'MenuLink', {}), options: { title: 'Tides' }, label: 'Tides' }]
    },
  },
  openPost,
  {
    ...openPost,
    presses: ['Delete all'],
    prepare({ data }) {
      data.posts.find(({ id }) => id === 1)!.series = 1
    },
  },
]

const isGone = (name: string) =>
  waitFor(() => expect(screen.queryByText(new RegExp(`^${name}|can’t be reached`))).toBeNull(), { timeout: 5000 })

test.each(records.flatMap((record) => [false, true].map((isDown) => ({ ...record, isDown }))))(
  '$operation counts as done where only its answer got lost, with the line down after it: $isDown',
  async ({ operation, screen: elements, name, open, presses, prepare, isDown }) => {
    const tenant = createTenant()
    prepare?.(tenant)
    const { sent } = renderWithTenant(elements, { tenant, userId: 3 })
    await open?.()
    for (const press of presses.slice(0, -1)) await userEvent.click(await screen.findByRole('button', { name: press }))
    const confirm = await screen.findByRole('button', { name: presses.at(-1)! })
    if (isDown) {
      const connect = cutLine(tenant, operation)
      await userEvent.click(confirm)
      await screen.findByText(/can’t be reached/)
      connect()
    } else {
      loseAnswer(tenant, operation)
      await userEvent.click(confirm)
    }
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull(), { timeout: 5000 })
    await isGone(name)
    expect(sent.filter((each) => operation in each)).toHaveLength(1)
  },
)

test.each(records.filter(({ operation }) => /Form|Group/.test(operation)))(
  '$operation shows in the list also where its question was closed before the line came back',
  async ({ operation, screen: elements, name, open, presses, prepare }) => {
    const tenant = createTenant()
    prepare?.(tenant)
    renderWithTenant(elements, { tenant, userId: 3 })
    await open?.()
    for (const press of presses.slice(0, -1)) await userEvent.click(await screen.findByRole('button', { name: press }))
    const connect = cutLine(tenant, operation)
    await userEvent.click(await screen.findByRole('button', { name: presses.at(-1)! }))
    await screen.findByText(/can’t be reached/)
    await userEvent.keyboard('{Escape}')
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
    connect()
    await isGone(name)
    await waitFor(() => expect(document.activeElement, 'the keyboard goes on from there').not.toBe(document.body))
  },
)
