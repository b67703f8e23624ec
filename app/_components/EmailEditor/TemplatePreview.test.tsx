import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { createDesigner } from 'tenant/src/mailDesigner'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { MailDesign } from './mailDesigner'
import { TemplatePreview } from './TemplatePreview'

const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
beforeAll(async () => {
  page.mailDesigner = createDesigner()
  await import('./demonstrationTool')
})
afterAll(() => {
  delete page.mailDesigner
})

const designOf = (...texts: string[]): MailDesign => ({
  body: { rows: [{ columns: [{ contents: texts.map((text) => ({ type: 'text', values: { text } })) }] }] },
})
const shown = () => screen.findByTitle<HTMLIFrameElement>('Preview').then(({ srcdoc }) => srcdoc)

test('what the owner has fills the design', async () => {
  const onContentLoaded = vi.fn()
  renderWithTenant(
    <TemplatePreview
      designTemplate={{
        body: {
          rows: [
            { columns: [{}] },
            {
              columns: [
                {
                  contents: [
                    { type: 'text', values: { text: 'Dear {{displayName}} of {{team}}: [POSTS], [POSTS], [NAME]' } },
                    { type: 'custom', slug: 'brevanto_content', values: { content_types: '[FeaturedPosts]' } },
                    { type: 'custom', slug: 'my_tool', values: { backgroundColor: '#eee' } },
                  ],
                },
              ],
            },
          ],
        },
      }}
      mergeTags={{ displayName: 'Ada', team: undefined }}
      replacements={[
        { placeholder: '[POSTS]', replacementHTML: '<b>$& costs $1</b>', required: true },
        { placeholder: '[NAME]', required: true },
      ]}
      onContentLoaded={onContentLoaded}
    />,
  )
  const html = await shown()
  expect(html).toContain('Dear Ada of : <b>$& costs $1</b>, [POSTS], <')
  expect(html).toContain('[FeaturedPosts]')
  expect(html).toContain('<div style="color: #FF0000; background-color: #eee;">I am a custom tool.</div>')
  const design = expect.objectContaining({ body: expect.anything() })
  await waitFor(() => expect(onContentLoaded).toHaveBeenCalledExactlyOnceWith(html, design))
})

test('a missing placeholder is told, and the design shows all the same', async () => {
  renderWithTenant(
    <TemplatePreview
      designTemplate={designOf('Hello')}
      replacements={[{ placeholder: '[NEWSLETTER_POSTS]', replacementHTML: 'Posts', required: true }]}
    />,
  )
  await screen.findByText('Your Template is missing required placeholder "[NEWSLETTER_POSTS]" to display posts')
  expect(await shown()).toContain('Hello')
})

test('without a design there is nothing to wait for', async () => {
  renderWithTenant(<TemplatePreview />)
  await screen.findByText('No design template provided')
  expect(screen.queryByText('Loading template, please wait')).toBeNull()
})

interface OwnerProps {
  text: string
  name: string
  posts: string
  onExport: (html: string) => void
}

/** Makes all that it hands over anew at each drawing, and is drawn anew by each export. */
function Owner({ text, name, posts, onExport }: OwnerProps) {
  const [, setLast] = useState<object>()
  return (
    <TemplatePreview
      designTemplate={designOf(text)}
      mergeTags={{ name }}
      replacements={[{ placeholder: '[POSTS]', replacementHTML: posts }]}
      onContentLoaded={(html, design) => {
        onExport(html)
        setLast({ html, design })
      }}
    />
  )
}

test('the preview follows design, tags and filling, and nothing else', async () => {
  const onExport = vi.fn()
  const owner = (text: string, name: string, posts: string) => <Owner {...{ text, name, posts, onExport }} />
  const last = (text: string) => waitFor(() => expect(onExport).toHaveBeenLastCalledWith(expect.stringContaining(text)))
  const pause = () => new Promise((done) => setTimeout(done, 300))

  const { rerender, unmount } = renderWithTenant(owner('Dear {{name}}: [POSTS]', 'Ada', 'old'))
  await last('Dear Ada: old')
  rerender(owner('Dear {{name}}: [POSTS]', 'Ada', 'old'))
  await pause()
  expect(onExport).toHaveBeenCalledOnce()
  rerender(owner('Dear {{name}}: [POSTS]', 'Ada', 'new'))
  await last('Dear Ada: new')
  rerender(owner('Dear {{name}}: [POSTS]', 'Ben', 'new'))
  await last('Dear Ben: new')
  rerender(owner('Hello {{name}}: [POSTS]', 'Ben', 'new'))
  await last('Hello Ben: new')

  rerender(owner('Bye {{name}}: [POSTS]', 'Ben', 'new'))
  unmount()
  await pause()
  expect(onExport).toHaveBeenCalledTimes(4)
})

test('one "Try again" serves all that wait for the designer', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  page.mailDesigner!.createEditor = () => {
    throw new Error('Out of order')
  }
  renderWithTenant(
    <>
      <TemplatePreview designTemplate={designOf('Ahoy')} />
      <TemplatePreview designTemplate={designOf('Moin')} />
    </>,
  )
  await waitFor(() => expect(screen.getAllByText('The designer could not be loaded.')).toHaveLength(2))
  page.mailDesigner = createDesigner()
  await userEvent.click(screen.getAllByRole('button', { name: 'Try again' })[1]!)
  await waitFor(() => expect(screen.getAllByTitle('Preview')).toHaveLength(2))
  expect(screen.queryByText('The designer could not be loaded.')).toBeNull()
})
