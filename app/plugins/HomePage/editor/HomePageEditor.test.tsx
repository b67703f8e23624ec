import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createDesigner } from 'tenant/src/mailDesigner'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import type { HomePageComponent, HomePageLayout } from '../HomePageLayout'
import { HomePageSettings } from '../HomePageSettings'
import './HomePageEditor' // else the first test waits for its code

const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
beforeEach(() => {
  page.mailDesigner = createDesigner()
})
afterAll(() => {
  delete page.mailDesigner
})

const link = (id: string) => ({ t: 'link' as const, id, locked: false })
const designOf = (text: string) => ({
  body: { rows: [{ columns: [{ contents: [{ type: 'text', values: { text } }] }] }] },
})

/** The settings of a stored home page with these components, as the branding page shows them. */
async function open(content?: HomePageComponent[]) {
  const tenant = createTenant()
  const plugin = tenant.data.plugins.find(({ type }) => type === 'HomePage')!
  const { id, acl, label } = plugin as unknown as PluginDetails
  const store = (layout: HomePageLayout) => Object.assign(plugin, { options: layout })
  store({ isNewDesign: true, ...(content && { content }) })
  const draw = () => <HomePageSettings key={id} {...{ acl, label }} options={plugin.options} pluginId={id} hideCancel />
  const { rerender } = renderWithTenant(draw(), { tenant, userId: 3 })
  const add = await screen.findByRole('button', { name: 'Add component' })
  await expect.poll(() => add.closest('[inert]')).toBeNull()
  return {
    plugin,
    stored: () => (plugin.options as HomePageLayout).content,
    /** A colleague saves, and this client hears of it. */
    replace(content: HomePageComponent[]) {
      store({ isNewDesign: true, content })
      rerender(draw())
    },
  }
}
const item = (name: string) => within(screen.getByRole('group', { name }))
const press = (name: string | RegExp, within: Pick<typeof screen, 'getByRole'> = screen) =>
  userEvent.click(within.getByRole('button', { name }))
const save = async () => {
  await press('Save')
  await screen.findByText('Plugin successfully updated')
}
const choosePosition = async (name: string) => {
  await userEvent.click(item('Site links').getByLabelText('Links position'))
  await userEvent.click(await screen.findByRole('option', { name }))
}

test('components come to the end and go, and those that nobody knows stay', async () => {
  const weather = { id: 'a', type: 'weather', props: { place: 'Kiel' } } as HomePageComponent
  const { stored } = await open([weather])
  for (const name of ['Site links', 'Site banner', 'Site links']) {
    fireEvent.click(screen.getByText('Add component'))
    fireEvent.click(await screen.findByRole('menuitem', { name }))
  }
  await press('Remove: Site banner')
  await save()
  const added = { id: expect.any(String), type: 'sidebarLinks', props: {} }
  expect(stored()).toEqual([weather, added, added])
  expect(new Set(stored()!.map(({ id }) => id)).size).toBe(3)
})

test('"Cancel" leaves what was there, also what a colleague has stored meanwhile', async () => {
  const row = { id: 'a', type: 'sidebarLinks', props: { links: [link('calendar')] } }
  const { replace } = await open([row])
  await press('Edit')
  for (const position of ['Center', 'Left']) await choosePosition(position)
  await press('Cancel')
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull()

  await press('Edit')
  await choosePosition('Right')
  const theirs = [
    { id: 'b', type: 'banner', props: {} },
    { ...row, props: { links: [], position: 'flex-start' } },
  ]
  replace(theirs)
  await press('Cancel')
  await screen.findByRole('group', { name: 'Site banner' })
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull()
})

test.each(['changed', 'removed'])(
  'a design that a colleague has %s meanwhile isn’t replaced without a question',
  async (how) => {
    const pageOf = (text: string) => [
      { id: 'a', type: 'builderContent', props: { designTemplate: designOf(text), htmlTemplate: text } },
    ]
    const { stored, replace } = await open(pageOf('Ahoy'))
    await press('Edit')
    fireEvent.input(await screen.findByDisplayValue('Ahoy'), { target: { value: 'Mine' } })
    const theirs = how === 'changed' ? pageOf('Theirs') : []
    replace(theirs)
    await press('Done')
    fireEvent.click(await screen.findByRole('button', { name: 'Save' }))
    await screen.findByText(/^Somebody else has changed this page/)
    expect(stored()).toEqual(theirs)
    await press('Replace the page')
    await screen.findByText('Plugin successfully updated')
    expect(stored()).toMatchObject([{ id: 'a', props: { htmlTemplate: expect.stringContaining('Mine') } }])
  },
)

test('who keeps the page of a colleague saves the rest, and sees that page', async () => {
  const { stored, replace, plugin } = await open([])
  fireEvent.click(screen.getByText('Add component'))
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Site links' }))
  fireEvent.change(screen.getByLabelText('Custom label'), { target: { value: 'Bridge' } })
  const theirs = [{ id: 'b', type: 'banner', props: {} } as const]
  replace([...theirs])
  await press('Save')
  await press('Keep theirs, save the rest', await screen.findByRole('dialog').then(within))
  await screen.findByText('Plugin successfully updated')
  expect([stored(), plugin.label]).toEqual([theirs, 'Bridge'])
  await screen.findByRole('group', { name: 'Site banner' })
  expect(screen.queryByRole('group', { name: 'Site links' })).toBeNull()
})

test('a save waits for all designs, and stores nothing when the designer doesn’t answer', async () => {
  const { createEditor } = page.mailDesigner!
  let isSilent = true
  page.mailDesigner!.createEditor = (options) => {
    const editor = createEditor(options)
    return { ...editor, exportHtml: (...request) => isSilent || editor.exportHtml(...request) }
  }
  const designs = ['Ahoy {{displayName}}', 'Fish soup'].map((text) => ({
    id: text,
    type: 'builderContent',
    props: { designTemplate: designOf(text) },
  }))
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { stored } = await open(designs)
  fireEvent.click(screen.getByRole('switch', { name: 'Use padded background' }))
  fireEvent.click(screen.getByRole('button', { name: 'Save' }))
  await act(() => vi.advanceTimersByTimeAsync(60_000))
  vi.useRealTimers()
  const isSaving = () => screen.getByRole('button', { name: 'Save' }).ariaBusy
  for (const _ of ['in vain', 'and at once']) {
    expect(await screen.findAllByText('The designer could not be loaded.')).toHaveLength(3)
    await press('Save')
    await expect.poll(isSaving).toBeNull()
  }
  expect(stored()).toEqual(designs)

  isSilent = false
  for (const button of screen.getAllByRole('button', { name: 'Try again' })) fireEvent.click(button)
  fireEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByText('Plugin successfully updated')
  const html = (text: string) => ({ props: { htmlTemplate: expect.stringContaining(text) } })
  expect(stored()).toMatchObject([html('Ahoy {{displayName}}'), html('Fish soup')])
})

test('of a design that is replaced while the designer is at work, members get the newer page', async () => {
  const { createEditor } = page.mailDesigner!
  const answers: (() => void)[] = []
  page.mailDesigner!.createEditor = (options) => {
    const editor = createEditor(options)
    const exportHtml: typeof editor.exportHtml = (onDone, ...rest) =>
      editor.exportHtml((result) => answers.push(() => onDone(result)), ...rest)
    return { ...editor, exportHtml }
  }
  const pageOf = (text: string) => [{ id: 'a', type: 'builderContent', props: { designTemplate: designOf(text) } }]
  const { stored, replace } = await open(pageOf('Low tide'))
  await expect.poll(() => answers).toHaveLength(1)
  replace(pageOf('High tide'))
  await expect.poll(() => answers).toHaveLength(2)
  act(() => {
    for (const answer of answers) answer()
  })
  await save()
  expect(stored()).toMatchObject([{ props: { htmlTemplate: expect.stringContaining('High tide') } }])
})
