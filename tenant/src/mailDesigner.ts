/*
 * Serves a script that puts a small mail designer on the page as window.mailDesigner. The server
 * sends the source text of createDesigner, so that function may use nothing from this module
 * except types. In the browser, an editor holds one design; its fields write straight into the
 * blocks of that design, then refresh the preview and tell the listeners. The preview and the
 * export both go through toHtml, which needs no page and so also works outside a browser.
 */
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
  // By name, which is what a custom block carries as its slug. A tool that is not registered
  // leaves its block empty.
  const tools: Record<string, DesignerTool> = {}

  // Numeric references serve text and double-quoted attributes alike: "<" becomes "&#60;". Null
  // and undefined become an empty string.
  const encode = (text: unknown) => String(text ?? '').replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`)
  // For settings that are objects, such as the url within src. Gives an empty string when either
  // is missing, so fallbacks after it need "||", not "??".
  const attribute = (value: unknown, field: string) => encode((value as Values | undefined)?.[field])

  // Texts are put in as they are, since they hold markup; settings that land in attributes are
  // encoded.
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

  // Gives the design's own blocks, not copies: the editor relies on this to change the design
  // through them. A design without a body gives an empty list.
  const blocksOf = ({ body }: MailDesign) =>
    body?.rows?.flatMap(({ columns }) => columns.flatMap((each) => each.contents ?? [])) ?? []

  const toHtml: SampleDesigner['toHtml'] = (design, displayMode = 'email', mergeTags = {}) => {
    const cells = blocksOf(design).map(({ type = '', slug = '', values = {} }) => {
      // Custom blocks are rendered by their tool's exporter for this display mode, others by the
      // exporter of their type. When there is none, the cell stays empty and the rest is still
      // rendered.
      const custom = tools[slug]?.renderer.exporters[displayMode]
      const content = type === 'custom' ? custom?.(values as Record<string, string>) : exporters[type]?.(values)
      return `<tr><td style="padding: 10px">${content ?? ''}</td></tr>`
    })
    const { fontFamily, textColor, linkStyle } = (design.body?.values ?? {}) as Values
    // Links are underlined unless the design says false, which "??" lets through.
    const isUnderlined = (linkStyle as Values | undefined)?.linkUnderline ?? true
    const look = `a { color: ${attribute(linkStyle, 'linkColor') || '#0000ee'}; text-decoration: ${isUnderlined ? 'underline' : 'none'} }`
    const font = `color: ${encode(textColor ?? '#000000')}; font-family: ${attribute(fontFamily, 'value') || 'sans-serif'}`
    const html = `<!doctype html><html><head><meta charset="utf-8"><style>${look}</style></head><body style="margin: 0; ${font}">
<table role="presentation" width="100%" style="max-width: 600px; margin: auto">${cells.join('')}</table>
</body></html>`
    // Tags are replaced in the finished page, so they also work inside addresses. The replacement
    // is a function because a string would give "$&" and the like in a value a special meaning.
    // Tags are taken in turn, so a value that contains a later tag has that replaced too.
    return Object.entries(mergeTags).reduce((text, [tag, value]) => text.replaceAll(tag, () => encode(value)), html)
  }

  return {
    registerTool(tool) {
      tools[tool.name] = tool
    },
    createViewer: (viewer) => viewer,
    toHtml,

    // The element with this id must exist already; its content is replaced.
    createEditor({ id, displayMode }) {
      const place = document.getElementById(id)!
      let design: MailDesign = {}
      let uploadImage: ImageHandler | undefined
      const updates: (() => void)[] = []
      const preview = document.createElement('iframe')
      preview.title = 'How it looks'
      // Links and buttons in the preview can be neither clicked nor focused.
      preview.inert = true
      preview.setAttribute('sandbox', 'allow-same-origin') // filled from here, it runs no scripts
      const showPreview = () => {
        const page = preview.contentDocument?.documentElement
        // The frame has no document until it is on the page; its load event then calls this again.
        if (!page) return
        // Only the preview turns placeholders into words, "[APP_LINKS]" into "App links". Exports
        // keep them for the client to fill in.
        page.innerHTML = toHtml(design, displayMode).replaceAll(
          placeholders,
          (_, name) => `<em style="display: block; text-align: center">${wordsOf(name)}</em>`,
        )
        // A frame doesn't grow with its content, so its height is set by hand, and again after
        // each picture that loads.
        const measure = () => {
          preview.style.height = `${page.offsetHeight}px`
        }
        measure()
        for (const picture of page.querySelectorAll('img')) picture.onload = measure
      }
      preview.onload = showPreview
      // Leaves the fields as they are: drawing them anew on each key press would take the focus
      // from the one being typed in.
      const update = () => {
        showPreview()
        for (const tell of updates) tell()
      }

      // Captions, which also decide what can be edited: draw gives other types only a line with
      // the name of their tool, if any.
      const names: Record<string, string> = {
        text: 'Text',
        heading: 'Heading',
        button: 'Button',
        html: 'Own HTML',
        image: 'Picture',
      }
      const field = (caption: string, ...content: HTMLElement[]) => {
        const label = document.createElement('label')
        const name = document.createElement('span')
        name.textContent = caption
        label.append(name, ...content)
        return label
      }
      /** Of a single paragraph, only the words and lines are edited. */
      const paragraph = /^((?:<(?:p|span)\b[^>]*>)*)((?:[^<]|<br>)*)((?:<\/(?:p|span)>)*)$/
      /** Stand where the client fills something in, such as "[APP_LINKS]". */
      const placeholders = /\[([A-Z]+(?:_[A-Z]+)+)\]/g
      const wordsOf = (name: string) => name[0] + name.slice(1).toLowerCase().replaceAll('_', ' ')
      function textField(type: string, values: Values) {
        const key = type === 'html' ? 'html' : 'text'
        const text = String(values[key] ?? '')
        // "<p>Hi<br>you</p>" is split into "<p>", "Hi<br>you" and "</p>". With other tags in
        // between, such as a link, nothing matches: words is undefined and the whole markup is
        // edited. Own HTML is never split. An empty text does match, with empty words.
        const [, start = '', words, end = ''] = (type !== 'html' && paragraph.exec(text)) || []
        const input = document.createElement('textarea')
        // A text that consists only of placeholders is shown but can't be changed.
        if (words && !words.replaceAll(placeholders, '')) {
          input.value = 'Filled in when it is mailed'
          input.readOnly = true
          return field(wordsOf(words.slice(1, -1)), input)
        }
        if (words === undefined) input.value = text
        else input.innerHTML = words.replaceAll('<br>', '\n') // reads "&amp;" as "&"
        input.oninput = () => {
          // Encoded first, as otherwise the new "<br>" would be encoded too: "a<b" and "c" on two
          // lines become "a&#60;b<br>c".
          const lines = encode(input.value).replaceAll('\n', '<br>')
          // Puts the surrounding tags back, so the paragraph keeps its styles.
          values[key] = words === undefined ? input.value : start + lines + end
          update()
        }
        return field(words === undefined && type !== 'html' ? `${names[type]} (HTML)` : names[type]!, input)
      }
      function pictureField(values: Values) {
        const picture = document.createElement('img')
        const input = document.createElement('input')
        const failed = document.createElement('output')
        // Hides the picture while it has no address, so that no broken one is shown.
        const show = () => {
          const { url = '' } = (values.src ?? {}) as { url?: string }
          picture.src = url
          picture.hidden = !url
        }
        show()
        input.type = 'file'
        input.onchange = async () => {
          failed.textContent = ''
          try {
            // The handler reports the address through its callback and must have done so when its
            // promise settles, because the lines below then show it. Without a registered handler
            // the picture stays the same.
            await uploadImage?.({ attachments: [...(input.files ?? [])] }, ({ url }) => {
              if (url) values.src = { url }
            })
            show()
            update()
          } catch (failure) {
            // Failures are told beside the field, and the next attempt clears them.
            failed.textContent = `This picture was not uploaded: ${(failure as Error).message}`
          }
        }
        return field(names.image!, picture, input, failed)
      }
      // Builds all fields anew. This is needed whenever the design is replaced, since the old
      // fields still write into the old blocks. It tells no listeners.
      function draw() {
        const fields = blocksOf(design).map(({ type = '', slug = '', values = {} }) => {
          if (type === 'image') return pictureField(values)
          if (names[type]) return textField(type, values)
          return field(tools[slug]?.label ?? '', document.createElement('hr'))
        })
        // An empty design offers a button to start with, and its preview is hidden.
        column.replaceChildren(heading('Texts and pictures'), ...(fields.length ? fields : [startButton]))
        result.hidden = !fields.length
        showPreview()
      }
      const heading = (words: string) => {
        const title = document.createElement('h2')
        title.textContent = words
        return title
      }
      const ground = document.createElement('div')
      const column = document.createElement('section')
      const result = document.createElement('section')
      ground.className = 'mail-ground'
      ground.append(column, result)
      result.append(heading(preview.title), preview)
      // A look of its own, light and dark as the page around it. Without a size, the words "No file chosen" don't show.
      const style = document.createElement('style')
      style.textContent = `
        .mail-ground {
          --line: light-dark(#e4dfd5, #363a44); --edge: light-dark(#83878f, #7d828d); --hint: light-dark(#5e626b, #a9adb6);
          --main: light-dark(#30508f, #a9c2f5);
          box-sizing: border-box; min-height: calc(100dvh - 3.5rem); padding: 1.5rem 1rem;
          background: light-dark(#f5f2ec, #15171c); color: light-dark(#23262d, #e9e6e0); font: 1rem/1.5 system-ui, sans-serif }
        .mail-ground section { display: grid; gap: 1rem; box-sizing: border-box; max-width: 42rem; margin: 0 auto; padding: 1.5rem;
          border: 1px solid var(--line); border-radius: 12px; background: light-dark(#fff, #20232a) }
        .mail-ground section + section { margin-top: 1rem }
        .mail-ground section[hidden] { display: none }
        .mail-ground h2 { margin: 0; font-size: 1.25rem; line-height: 1.3 }
        .mail-ground label { display: flex; flex-wrap: wrap; align-items: center; gap: .5rem 1rem }
        .mail-ground span { width: 100%; font-size: .875rem; font-weight: 600 }
        .mail-ground textarea { box-sizing: border-box; width: 100%; min-height: 2.75rem; padding: .5rem .75rem; border: 1px solid var(--edge);
          border-radius: 8px; background: none; color: inherit; font: inherit; field-sizing: content; resize: vertical }
        .mail-ground textarea:read-only { min-height: 0; margin-top: -.5rem; padding: 0; border: 0; border-radius: 0; color: var(--hint); font-size: .875rem; resize: none }
        .mail-ground button, .mail-ground ::file-selector-button { justify-self: start; min-height: 2.75rem; margin: 0; padding: .5rem 1rem;
          border: 1px solid var(--main); border-radius: 8px; background: none; color: var(--main); font: 600 1rem system-ui, sans-serif; cursor: pointer }
        .mail-ground :focus-visible { outline: 2px solid var(--main); outline-offset: 2px }
        .mail-ground input { color: inherit; font-size: 0 }
        .mail-ground img { max-width: 100%; max-height: 3.5rem; border-radius: 6px }
        .mail-ground iframe { box-sizing: content-box; width: calc(100% - 2px); border: 1px solid var(--line); border-radius: 6px; background: #fff }
        .mail-ground output:empty { display: none }
        .mail-ground hr { width: 100%; margin: 0; border: 0; border-top: 1px solid var(--line) }`
      place.replaceChildren(style, ground)
      const startButton = document.createElement('button')
      startButton.textContent = 'Add text'
      startButton.onclick = () => {
        // The values must be there, even if empty: the text field writes into this very object.
        design.body = { rows: [{ columns: [{ contents: [{ type: 'text', values: {} }] }] }] }
        // Draws the new field first; the update then tells the listeners, which draw does not.
        draw()
        update()
      }
      // Stands after all the constants that it reads, such as placeholders and startButton, which
      // would throw if used before their declaration.
      draw()

      // As the hosted one, which talks to a frame of its own, it answers later.
      const editor: MailDesigner = {
        // Copied, so that edits don't reach the caller's object. Counters of the loaded design win
        // over the empty ones. Loading is not reported as an update.
        loadDesign(loaded) {
          design = { counters: {}, ...structuredClone(loaded) } // as the hosted one, it adds what it needs
          draw()
        },
        // Copies the design when it answers, not when it is asked, and the caller may change that
        // copy freely.
        saveDesign: (onDesign) => void setTimeout(() => onDesign(structuredClone(design))),
        // Takes the HTML and the design at the moment of the call, so the two match even if
        // somebody types before the answer.
        exportHtml(onExport, { mergeTags = {} } = {}) {
          const html = toHtml(design, displayMode, mergeTags)
          const exported = structuredClone(design)
          setTimeout(() => onExport({ html, design: exported }))
        },
        // Keeps a single handler, whatever event it is registered for; a later one replaces it.
        registerCallback(_, handler) {
          uploadImage = handler
        },
        addEventListener(event, listener) {
          // Readiness is told once to each listener, after the caller's current code has run. Any
          // other event name means updates.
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
    // The parentheses make the function's source an expression, which is called at once in the
    // browser.
    res.end(`window.mailDesigner = (${createDesigner})()`)
  },
}
