/*
 * Tries the guard against leaving with unsaved text: a link leads to the next page while the guard
 * is active for as long as the draft has content.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { Link, useLocation } from 'react-router'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'
import { Section } from '../Section'

export function LeavingSection() {
  const [text, setText] = useState('')
  // `/workbench/leaving/2` splits into an empty part, "workbench", "leaving" and "2", so index 3
  // is the page and the link goes to 3. Without a number the page is 1.
  const page = Number(useLocation().pathname.split('/')[3] ?? 1)
  return (
    <Section title="Leaving unsaved content">
      <Link to={`/workbench/leaving/${page + 1}`}>Next page</Link>
      <Input label="Draft" value={text} onChange={({ target }) => setText(target.value)} />
      <RouteLeavingGuard when={text !== ''} message="Leave the draft?" />
    </Section>
  )
}
