/*
 * Tests how the tenant's rules show, hide and style the elements that are wrapped. The rules are
 * put into the tenant's data before rendering and arrive by a query, so the tests wait for the
 * elements first. Later changes reach the page by refetching the active queries. Where an element
 * must stay in place, the very same DOM node is expected, as a new one would lose its focus and
 * what was typed.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useEffect, useState } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { Radio } from '~/_components/Radio/radioIndex'
import type { ShowHideRule, ShowHideTarget } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { EditThemeContextProvider, useEditThemeContext } from '~/navigation/EditThemeContext'
import { ShowHideWrapper } from './ShowHideWrapper'

const user = (id: number): ShowHideTarget => ({ type: 'user', id })
const group = (id: number): ShowHideTarget => ({ type: 'group', id })

/** The tenant's first member has the id 1 and belongs to the groups 1 and 2. */
function tenantWith(rules: Record<string, ShowHideRule>) {
  // Each rule is stored under the id of the element it is for. The tenant is returned so that a
  // test can change its rules later.
  const tenant = createTenant()
  Object.assign(tenant.data.settings.showHide.settings, rules)
  return tenant
}

/** Comes late, and changes its own style when it is pressed. */
function Part() {
  // The first render gives nothing and the effect brings the button, so the wrapper has to style
  // an element that was not there when it mounted.
  const [isThere, setIsThere] = useState(false)
  useEffect(() => setIsThere(true), [])
  const [isOn, setIsOn] = useState(false)
  if (!isThere) return null
  return (
    <button
      type="button"
      style={{ color: isOn ? 'green' : 'blue', width: isOn ? 20 : 10 }}
      onClick={() => setIsOn(true)}
    >
      Part
    </button>
  )
}

const EditTheme = () => (
  <button type="button" onClick={useEditThemeContext()!.toggleMode}>
    Edit
  </button>
)

// The member is 1, in the groups 1 and 2. An inclusion that fits them outweighs any exclusion,
// whichever of the two names the member and whichever a group. Inclusions alone hide nothing:
// `showInclude: [user(5)]` still shows the element to member 1.
test.each<[string, Omit<ShowHideRule, 'customCSS'>, boolean]>([
  ['no exclusion', { showInclude: [user(5)] }, true],
  ['another member excluded', { showExclude: [user(2), group(3)] }, true],
  ['excluded as a member', { showExclude: [user(1)] }, false],
  ['excluded by a group', { showExclude: [group(2)] }, false],
  ['excluded by a group, included as a member', { showExclude: [group(2)], showInclude: [user(1)] }, true],
  ['excluded as a member, included by a group', { showExclude: [user(1)], showInclude: [group(1)] }, true],
  ['somebody else included', { showExclude: [group(1)], showInclude: [user(2), group(3)] }, false],
])('%s', async (_, rule, isShown) => {
  const onReady = vi.fn()
  const elements = (
    <>
      <ShowHideWrapper id="part" onReady={onReady}>
        <p>Part</p>
      </ShowHideWrapper>
      <Radio label="Choice" options={['part', 'other'].map((value) => ({ value, label: value }))} />
    </>
  )
  // The same rule is set for the wrapper and for the radio option whose value is `part`, so both
  // are checked at once.
  renderWithTenant(elements, { tenant: tenantWith({ part: rule, 'radio-option-part': rule }) })
  expect(screen.queryByText('Part')).toBeNull() // nobody knows yet
  // No rule concerns this option. Waiting for it keeps the hidden cases from passing merely
  // because nothing has been drawn yet.
  await screen.findByRole('radio', { name: 'other' })
  await expect.poll(() => Boolean(screen.queryByText('Part'))).toBe(isShown)
  expect(screen.queryAllByRole('radio')).toHaveLength(isShown ? 2 : 1)
  // Called for a hidden element too, so whoever waits for it is not left waiting.
  expect(onReady).toHaveBeenCalled()
})

test('the style of a rule outlives the own changes of its element, and goes with the rule', async () => {
  const tenant = tenantWith({ part: { customCSS: 'color: red' } })
  const { client } = renderWithTenant(
    <ShowHideWrapper id="part">
      <Part />
    </ShowHideWrapper>,
    { tenant },
  )
  const style = () => screen.getByText('Part').style.cssText
  await screen.findByText('Part')
  // The rule replaces the whole style: the element's own width of 10px is gone along with its
  // blue.
  expect(style()).toBe('color: red;')
  await userEvent.click(screen.getByText('Part'))
  // The press sets green and 20px. The new width comes through, but the colour of the rule holds.
  expect(style()).toBe('color: red; width: 20px;')

  tenant.data.settings.showHide.settings.part = {}
  await act(() => client.refetchQueries({ include: 'active' }))
  // Without the rule the element has its latest own style, green, not the blue it had when the
  // rule was applied.
  expect(style()).toBe('color: green; width: 20px;')
})

test('elements stay in place while the rules are asked for again, and if that fails', async () => {
  const { client, tenant } = renderWithTenant(
    [1, 2].map((part) => (
      <ShowHideWrapper key={part} id={`part-${part}`}>
        <input aria-label={`Element ${part}`} />
      </ShowHideWrapper>
    )),
    { tenant: tenantWith({ 'part-1': { showExclude: [user(1)] } }) },
  )
  const part = await screen.findByLabelText('Element 2')
  // One round succeeds and one fails. In both the first element must stay hidden and the second
  // must remain the same node.
  for (const answer of [{}, { error: 'Away' }]) {
    tenant.reply('GetShowHideSettings', answer)
    // A refetch rejects when the server answers with an error, which is expected here.
    await act(() => client.refetchQueries({ include: 'active' }).catch(() => {}))
    expect(screen.getAllByRole('textbox')).toHaveLength(1)
    expect(screen.getByRole('textbox')).toBe(part)
  }
})

test('rules that come after a failure leave the elements in place', async () => {
  const tenant = createTenant()
  // Only the first request fails; a later one gets the rules.
  tenant.reply('GetShowHideSettings', { error: 'Away', times: 1 })
  const elements = (ids: string[]) =>
    ids.map((id) => (
      <ShowHideWrapper key={id} id={id}>
        <input aria-label={id} />
      </ShowHideWrapper>
    ))
  const { rerender } = renderWithTenant(elements(['first']), { tenant })
  // With no rules to go by, the element is shown rather than held back.
  const first = await screen.findByLabelText('first')
  rerender(elements(['first', 'second']))
  await screen.findByLabelText('second')
  expect(screen.getByLabelText('first')).toBe(first)
})

test('while the theme is edited, every element is shown under a button that opens its rule', async () => {
  // Hides the element from the member until editing starts, and then shows by its opacity that the
  // style applies there as well.
  const rule = { showExclude: [user(1)], customCSS: 'opacity: 0.5' }
  const handleClick = vi.fn()
  renderWithTenant(
    <EditThemeContextProvider>
      <EditTheme />
      {/* biome-ignore lint/a11y: stands for a clickable row around the element */}
      <div onClick={handleClick}>
        <ModalBodies value={{ showHide: ({ id }) => `The rule of ${id}` }}>
          {['first', 'second'].map((id) => (
            <ShowHideWrapper key={id} id={id}>
              <p>{id}</p>
            </ShowHideWrapper>
          ))}
        </ModalBodies>
      </div>
    </EditThemeContextProvider>,
    { tenant: tenantWith({ first: rule }) },
  )
  const edit = screen.getByText('Edit')
  await screen.findByText('second')
  expect(screen.queryByText('first')).toBeNull()
  await userEvent.click(edit)
  expect(screen.getByText('first').style.opacity).toBe('0.5')

  // Matches the ids of the elements, which leaves out the button that says Edit.
  const buttons = () => screen.queryAllByRole('button', { name: /first|second/ })
  expect(buttons()).toHaveLength(2)
  // Enter on a focused button also causes a click, which would bubble to the row around it; the
  // handler there must not hear of it.
  buttons()[0]!.focus()
  await userEvent.keyboard('{Enter}')
  const dialog = await screen.findByRole('dialog')
  expect(within(dialog).getByRole('heading')).toBeTruthy()
  expect(within(dialog).getByText('The rule of first')).toBeTruthy()
  expect(handleClick).not.toHaveBeenCalled()
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()

  // A right click takes the button away from that element alone, so that one of two is left.
  fireEvent.contextMenu(buttons()[0]!)
  expect(buttons()).toHaveLength(1)
  // Turns editing off and on again, which brings the removed button back.
  await userEvent.click(edit)
  await userEvent.click(edit)
  expect(buttons()).toHaveLength(2)
})
