/*
 * Puts settings into the tenant's data directly and checks how the editor and the writing of posts
 * deal with them. The first test marks fields as required that the writer has no way to fill in,
 * then compares this with a form where the same mark does block a post. The second stores choices
 * that could be mistaken for a number or a boolean, and follows them through saving, reloading and
 * a published post. Both make a folder for their form before the writer starts.
 */
import type { Form, FormField } from 'tenant/src/data/forms'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords, readPost, writingOf } from '../writing'

/** A place for posts with this form. */
function addFolder({ data }: Tenant, random: () => number, { id: formId }: Form) {
  // The id grows with the number of folders, so repeated calls do not collide. The pair that is
  // returned fits the arguments of begin.
  const { name: room, folders } = data.rooms.find(({ name }) => name === 'Dockyard')!
  const name = drawWords(random, 2)
  folders.push({ ...folders[0]!, id: 90_000 + folders.length, name, formId })
  return [room, name] as const
}

test('what was stored as required, and nobody can fill in, blocks no post, and an administrator takes it away', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { members, forms, posts } = tenant.data
  const [, ben, chiara] = members
  const training = forms.find(({ name }) => name === 'Training')!
  // A label has no input of its own, so nothing that a writer does could satisfy the mark.
  const label = { ...training.fields[0]!, id: 90_001, name: 'intro', type: 'label', required: true }
  training.fields.push(label)
  // The second such field: it is marked on this form too, and the post below still has to go
  // through.
  const done = training.fields.find(({ name }) => name === 'viewer_input')!
  done.required = true
  const events = forms.find(({ name }) => name === 'Events')!
  const coming = events.fields.find(({ name }) => name === 'viewer_input')!
  const title = drawWords(random)

  const other = await openElsewhere(browser, tenant, ben!)
  const writing = writingOf(other)
  await writing.begin(...addFolder(tenant, random, training))
  await writing.title.fill(title)
  await writing.press('Publish')
  await writing.expectClosed()
  // The post is published and not kept as a draft, although both marks are still stored.
  expect(posts.at(-1)).toMatchObject({ draft: false, content: { title } })

  const card = (name: string) => page.getByRole('group', { name, exact: true })
  const tick = (name: string) => card(name).getByRole('checkbox', { name: 'Make required' })
  const save = async () => {
    await page.getByRole('button', { name: 'Save', exact: true }).click()
    await page.getByText('Form successfully updated').waitFor()
  }
  await openAs(page, tenant, chiara!, `/forms/${training.id}`)
  // The box is there to be unchecked only while the mark is stored; after the reload it is no
  // longer offered.
  for (const { name } of [label, done]) await tick(name).uncheck()
  await save()
  await page.reload()
  // Counting does not wait, so the cards have to be there first.
  await card(label.name).waitFor()
  expect([await tick(label.name).count(), await tick(done.name).count()]).toEqual([0, 0])
  expect(training.fields.filter(({ required }) => required)).toEqual([])

  await page.goto(`/forms/${events.id}`)
  // The field has the same name here, but on this form the box is offered and can be checked.
  await tick(coming.name).check()
  await save()
  const place = addFolder(tenant, random, events)
  // A fresh load, after the form was saved and the folder added.
  await other.goto('/')
  await writing.begin(...place)
  await writing.title.fill(title)
  await writing.press('Publish')
  // This time the mark counts: the writer is told what is required.
  await writing.drawer.getByText('Number of seats is required').waitFor()
})

test.for([false, true])(
  'choices that look like numbers stay what they are, with the data on AppSync: %s',
  async (useAppSync, { page, browser, random, server: { tenant } }) => {
    const { members, forms, appSettings, posts } = tenant.data
    const [, ben, chiara] = members
    // The tenant's setting is replaced before any page opens, so both rounds differ from the first
    // request on.
    appSettings.graphql_settings = { ...appSettings.graphql_settings!, useAppSync }
    const form = forms.find(({ name }) => name === 'Log')!
    const [label, title] = [drawWords(random, 2), drawWords(random)]
    // The type expects another shape than this bare string, hence the cast. The id follows the
    // number of fields, which gives the two lists different ids.
    const addList = (name: string, values: string) => {
      const id = 90_000 + form.fields.length
      form.fields.push({ ...form.fields[0]!, id, name, type: 'dropdown', values } as FormField)
      return name
    }
    // Read as a number, 1.0 would come back as 1, and true could turn into a boolean. Both have to
    // stay text.
    const [version, answer] = [addList(`version${useAppSync}`, '1.0'), addList(`answer${useAppSync}`, 'true')]
    const place = addFolder(tenant, random, form)

    const card = (name: string) => page.getByRole('group', { name, exact: true })
    await openAs(page, tenant, chiara!, `/forms/${form.id}`)
    await page.getByRole('button', { name: `Details of ${version}`, exact: true }).click()
    // Only the first list is edited, yet Save must leave the other one whole as well.
    await card(version).getByRole('textbox', { name: 'When a post is written' }).fill(label)
    await page.getByRole('button', { name: 'Save', exact: true }).click()
    await page.getByText('Form successfully updated').waitFor()
    // Reloading makes the page show what was stored and not what it still had in memory.
    await page.reload()
    await card(version).getByText('1.0', { exact: true }).waitFor()
    await card(answer).getByText('true', { exact: true }).waitFor()

    const { begin, drawer, title: heading, press, expectClosed } = writingOf(page)
    await begin(...place)
    await heading.fill(title)
    await drawer.getByRole('combobox', { name: label }).click()
    await page.getByRole('option', { name: '1.0', exact: true }).click()
    await press('Publish')
    await expectClosed()
    const reader = await openElsewhere(browser, tenant, ben!)
    // The post was just published, so it is the last in the tenant's data.
    const article = await readPost(reader, posts.at(-1)!.id)
    await article.getByText('1.0', { exact: true }).waitFor()
  },
)
