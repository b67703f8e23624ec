import type { ServerResponse } from 'node:http'
import type {
  DesignerLibrary,
  DesignerTool,
  DisplayMode,
  ImageHandler,
  MailDesign,
  MailDesigner,
} from '../../app/_components/EmailEditor/mailDesigner.ts'

const PATH = '/mail-designer/'

interface SampleDesigner extends DesignerLibrary {
  /** A design as it is mailed, also without a page. */
  toHtml: (design: MailDesign, displayMode?: DisplayMode, mergeTags?: Record<string, string>) => string
}

/**
 * A small designer in place of the hosted one: it shows the texts and pictures of a design as a list to edit. Sent to
 * browsers as it stands, so all that it needs is within it.
 */
export function createDesigner(): SampleDesigner {
  type Values = Record<string, unknown>
  const tools: Record<string, DesignerTool> = {}

  const encode = (text: unknown) => String(text ?? '').replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`)
  const attribute = (value: unknown, field: string) => encode((value as Values | undefined)?.[field])

  const exporters: Record<string, (values: Values) => string> = {
    text: ({ text, textAlign }) => `<div style="text-align: ${encode(textAlign)}">${text ?? ''}</div>`,
    heading: ({ text, headingType = 'h1', textAlign }) =>
      `<${encode(headingType)} style="text-align: ${encode(textAlign)}">${text ?? ''}</${encode(headingType)}>`,
    html: ({ html }) => String(html ?? ''),
    image: ({ src, altText }) =>
      `<img src="${attribute(src, 'url')}" alt="${encode(altText)}" style="display: block; max-width: 100%; margin: auto">`,
    button: ({ text, href }) => `<a href="${attribute(href, 'url')}">${text ?? ''}</a>`,
    divider: () => '<hr>',
  }

  const blocksOf = ({ body }: MailDesign) =>
    body?.rows?.flatMap(({ columns }) => columns.flatMap((each) => each.contents ?? [])) ?? []

  const toHtml: SampleDesigner['toHtml'] = (design, displayMode = 'email', mergeTags = {}) => {
    const cells = blocksOf(design).map(({ type = '', slug = '', values = {} }) => {
      const custom = tools[slug]?.renderer.exporters[displayMode]
      const content = type === 'custom' ? custom?.(values as Record<string, string>) : exporters[type]?.(values)
      return `<tr><td style="padding: 10px">${content ?? ''}</td></tr>`
    })
    const { fontFamily, textColor, linkStyle } = (design.body?.values ?? {}) as Values
    const isUnderlined = (linkStyle as Values | undefined)?.linkUnderline ?? true
    const look = `a { color: ${attribute(linkStyle, 'linkColor') || '#0000ee'}; text-decoration: ${isUnderlined ? 'underline' : 'none'} }`
    const font = `color: ${encode(textColor ?? '#000000')}; font-family: ${attribute(fontFamily, 'value') || 'sans-serif'}`
    const html = `<!doctype html><html><head><meta charset="utf-8"><style>${look}</style></head><body style="margin: 0; ${font}">
<table role="presentation" width="100%" style="max-width: 600px; margin: auto">${cells.join('')}</table>
</body></html>`
    return Object.entries(mergeTags).reduce((text, [tag, value]) => text.replaceAll(tag, () => encode(value)), html)
  }

  return {
    registerTool(tool) {
      tools[tool.name] = tool
    },
    createViewer: (viewer) => viewer,
    toHtml,

    createEditor({ id, displayMode }) {
      const place = document.getElementById(id)!
      let design: MailDesign = {}
      let uploadImage: ImageHandler | undefined
      const updates: (() => void)[] = []
      const update = () => {
        for (const tell of updates) tell()
      }

      /** Edits one value of a block. */
      const field = (name: string, element: HTMLElement) => {
        const label = document.createElement('label')
        label.style.cssText = 'display: grid; gap: 4px; margin: 16px'
        label.append(name, element)
        return label
      }
      async function replaceImage(input: HTMLInputElement, values: Values) {
        try {
          await uploadImage?.({ attachments: [...(input.files ?? [])] }, ({ url }) => {
            if (url) values.src = { url }
          })
          update()
        } catch (failure) {
          input.after(`This image was not uploaded: ${(failure as Error).message}`)
        }
      }
      function draw() {
        const fields = blocksOf(design).map(({ type, values = {} }) => {
          const input = document.createElement(type === 'image' ? 'input' : 'textarea')
          if (input instanceof HTMLInputElement) {
            input.type = 'file'
            input.onchange = () => void replaceImage(input, values)
          } else {
            const name = type === 'html' ? 'html' : 'text'
            input.rows = 6
            input.value = String(values[name] ?? '')
            input.oninput = () => {
              values[name] = input.value
              update()
            }
          }
          return field(type ?? '', input)
        })
        place.replaceChildren(...(fields.length ? fields : [startButton]))
      }
      const startButton = document.createElement('button')
      startButton.textContent = 'Add text'
      startButton.onclick = () => {
        design.body = { rows: [{ columns: [{ contents: [{ type: 'text', values: {} }] }] }] }
        draw()
        update()
      }
      draw()

      // As the hosted one, which talks to a frame of its own, it answers later.
      const editor: MailDesigner = {
        loadDesign(loaded) {
          design = { counters: {}, ...structuredClone(loaded) } // as the hosted one, it adds what it needs
          draw()
        },
        saveDesign: (onDesign) => void setTimeout(() => onDesign(structuredClone(design))),
        exportHtml(onExport, { mergeTags = {} } = {}) {
          const html = toHtml(design, displayMode, mergeTags)
          const exported = structuredClone(design)
          setTimeout(() => onExport({ html, design: exported }))
        },
        registerCallback(_, handler) {
          uploadImage = handler
        },
        addEventListener(event, listener) {
          if (event === 'editor:ready') setTimeout(listener)
          else updates.push(listener)
        },
      }
      return editor
    },
  }
}

export const mailDesigner = {
  isOwn: (path = '') => path.startsWith(PATH),
  async handle(_: unknown, res: ServerResponse) {
    res.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' })
    res.end(`window.mailDesigner = (${createDesigner})()`)
  },
}
