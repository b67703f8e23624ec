import { picture } from './attachments.ts'

const design = (id: string, ...contents: object[]) => ({
  body: { id, rows: [{ cells: [1], columns: [{ contents }] }], values: {} },
  schemaVersion: 9,
})
const block = (type: string, values: object) => ({ type, values: { textAlign: 'center', ...values } })
const link = (id: string) => ({ t: 'link', id, locked: false })

/** As the designer exports it. */
const page = (...rows: string[]) => `<!doctype html><html><head><meta charset="utf-8"></head><body style="margin: 0">
<table role="presentation" width="100%" style="max-width: 600px; margin: auto; font-family: sans-serif">${rows
  .map((row) => `<tr><td style="padding: 10px">${row}</td></tr>`)
  .join('')}</table></body></html>`

const greeting = '<p>Good to see you, {{displayName}}. <a href="/rooms/1">What is new in the harbour?</a></p>'
const notice = '<p>The canteen serves fish soup all week.</p>'

/** One component of each kind, one more that clients don't know, and a link that has left the menu. */
export const createHomePage = (origin: string) => {
  const image = picture(origin)
  return {
    isNewDesign: true,
    background: {},
    content: [
      { id: 'hp-1', type: 'banner', props: {} },
      {
        id: 'hp-2',
        type: 'builderContent',
        props: {
          designTemplate: design('greeting', block('heading', { text: 'Ahoy!' }), block('text', { text: greeting })),
          htmlTemplate: page(
            '<h1 style="text-align: center">Ahoy!</h1>',
            `<div style="text-align: center">${greeting}</div>`,
          ),
        },
      },
      {
        id: 'hp-3',
        type: 'richTextContent',
        props: {
          textContent: `<p>The new timetable holds from Monday.</p><p><img src="INLINE_IMAGE:${image.id}" style="width: 220px;"></p>`,
          inlineAttachments: [image],
        },
      },
      {
        id: 'hp-4',
        type: 'sidebarLinks',
        props: { links: [link('pl1'), link('calendar'), link('pl999')], position: 'center' },
      },
      { id: 'hp-5', type: 'weather', props: { place: 'Kiel' } },
      {
        id: 'hp-6',
        type: 'builderContent',
        props: {
          designTemplate: design('notice', block('text', { text: notice })),
          htmlTemplate: page(`<div style="text-align: center">${notice}</div>`),
        },
      },
      { id: 'hp-7', type: 'featuredPosts', props: {} },
    ],
  }
}
