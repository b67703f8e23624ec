/*
 * Checks the settings of a whole form against the builder's values: its type, its name and its
 * options. The tests work on forms of the tenant, two on "Task" and one on "Profile", since the
 * type that a form starts with decides whether its type can be chosen at all.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { expect, test } from 'vitest'
import { FormEditorInfo } from './FormEditorInfo'

const user = userEvent.setup()
/**
 * Both look anew at each call and give null when there is no such element, as the text field comes
 * and goes with the choice.
 */
const typeSelect = () => screen.queryByRole('combobox', { name: /Type of the form/ })
const typed = () => screen.queryByRole<HTMLInputElement>('textbox', { name: /type of your own/ })
async function choose(type: string) {
  await user.click(typeSelect()!)
  await user.click(screen.getByRole('option', { name: type }))
}

test('a form has one of the known types, or one that is typed', async () => {
  const { values } = await renderInFormBuilder(<FormEditorInfo />, 'Task')
  expect([typeSelect()!.textContent, typed()]).toEqual(['task', null])
  await choose('custom')
  // Choosing "custom" changes nothing by itself: the text field starts with the type that the form
  // already has.
  expect([values().type, typed()!.value]).toEqual(['task', 'task'])
  await user.clear(typed()!)
  await user.type(typed()!, 'video_call') // on the way it is "video", which has an entry of its own
  expect([values().type, typeSelect()!.textContent]).toEqual(['video_call', 'custom'])
  await choose('speaker')
  expect([values().type, typed()]).toEqual(['speaker', null])
})

test('what the platform keeps for itself is refused where it is typed', async () => {
  const { values } = await renderInFormBuilder(<FormEditorInfo />, 'Task')
  await choose('custom')
  for (const type of ['loop', 'realtime', 'profile']) {
    await user.clear(typed()!)
    // An emptied field raises no alert, so the one below comes from the typed word.
    expect(screen.queryByRole('alert')).toBeNull()
    await user.type(typed()!, type)
    expect(screen.getByRole('alert').textContent).toMatch(/this type/)
  }
  // The refused type is in the values all the same. The select stays, because it depends on the
  // type that the form had at first.
  expect([values().type, !!typeSelect()]).toEqual(['profile', true])
  // Takes the alert about the type away; `getByRole` below would fail on two alerts.
  await choose('task')
  const name = screen.getByRole('textbox', { name: 'Form name' })
  await user.clear(name)
  await user.type(name, 'Private Post')
  expect(screen.getByRole('alert').textContent).toMatch(/this name/)
})

test('the form of profiles keeps its type; options are set and taken back', async () => {
  const { values } = await renderInFormBuilder(<FormEditorInfo />, 'Profile')
  expect([typeSelect(), screen.queryByRole('alert')]).toEqual([null, null])
  const hideHashtags = screen.getByRole('checkbox', { name: 'Hide hashtag field' })
  await user.click(hideHashtags)
  expect(values().options.disableHashtags).toBe(true)
  await user.click(hideHashtags)
  expect(values().options.disableHashtags).toBe(false)
})
