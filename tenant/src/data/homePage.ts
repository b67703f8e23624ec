/*
 * Builds the content of the home page as a list of components, each with an id, a type and its
 * props. Blocks from the designer go through `designed`, which keeps the design together with the
 * HTML rendered from it; the others are written out directly.
 */
import { createDesigner } from '../mailDesigner.ts'
import { picture } from './attachments.ts'

const { toHtml } = createDesigner()

const look = { fontFamily: { value: 'arial, helvetica, sans-serif' }, linkStyle: { linkColor: '#1F7A6C' } }

/** A design, and the page that was made of it. */
function designed(id: string, texts: Record<string, string>) {
  // The keys are the types of the blocks and their order is that on the page, so a design has at
  // most one block of each type.
  const contents = Object.entries(texts).map(([type, text]) => ({ type, values: { text, textAlign: 'center' } }))
  const designTemplate = { body: { rows: [{ columns: [{ contents }] }], values: look }, schemaVersion: 9 }
  // The HTML is rendered once, here. Whoever changes the design later has to render it again, or
  // the two drift apart.
  return { id, type: 'builderContent', props: { designTemplate, htmlTemplate: toHtml(designTemplate, 'web') } }
}
const link = (id: string) => ({ t: 'link', id, locked: false })

/** One component of each kind, one more that clients don't know, and a link that has left the menu. */
export const createHomePage = (origin: string) => {
  // The text names this picture by its id and `inlineAttachments` carries it, so both must come
  // from the same object.
  const image = picture(origin)
  return {
    isNewDesign: true,
    background: {},
    content: [
      { id: 'hp-1', type: 'banner', props: {} },
      designed('hp-2', {
        heading: 'Ahoy!',
        text: '<p>Good to see you, {{displayName}}. <a href="/rooms/1">What is new in the harbour?</a></p>',
      }),
      {
        id: 'hp-3',
        type: 'richTextContent',
        props: {
          textContent: `<p>The new timetable holds from Monday.</p><p><img src="INLINE_IMAGE:${image.id}" alt="Nordlicht Crew" style="width: 220px;"></p>`,
          inlineAttachments: [image],
        },
      },
      {
        id: 'hp-4',
        type: 'sidebarLinks',
        props: { links: [link('pl1'), link('calendar'), link('pl999')], position: 'center' },
      },
      { id: 'hp-5', type: 'weather', props: { place: 'Kiel' } },
      designed('hp-6', { text: '<p>The canteen serves fish soup all week.</p>' }),
      { id: 'hp-7', type: 'featuredPosts', props: {} },
    ],
  }
}
