import { Fragment, type ReactNode } from 'react'
import { jsxs } from 'react/jsx-runtime'
import { adaptColors } from './adaptColors'
import type { ContentRendererOptions } from './ContentRendererOptions'
import { isDocumentFrame } from './confineFrames'
import { convertText, mayNeedConversion } from './convertText'
import { convertChildNodes, convertElement, type Rules } from './convertTree'
import { ContentLink } from './links/ContentLink'
import { parseVideoAddress } from './links/parseVideoAddress'
import { isVideo, VideoEmbed } from './links/VideoEmbed'
import { readElement } from './readElement'
import { resolveInlineImage } from './resolveInlineImage'
import { sanitizeToTree } from './sanitizeHTML'
import { TextDocument } from './TextDocument'

interface ParseOptions
  extends Pick<
    ContentRendererOptions,
    'textContent' | 'inlineAttachments' | 'keepLinkStyle' | 'shouldEmbedLinks' | 'ssr'
  > {
  /** The text is shown on a dark page. */
  isDark?: boolean
}

interface ParsedHTML {
  content: ReactNode
  /** As much of it as fills any screen. */
  start: ReactNode
  /** Addresses of the videos that are to follow the content, each video once. */
  appendedLinks: string[]
}

/** Parts that elements of our own take the place of, and drawings, which are never read twice. */
const special = 'a, pre, img[src*="INLINE_IMAGE"], iframe[src*=".pdf" i], svg, math'

function parse({ textContent = '', inlineAttachments, keepLinkStyle, shouldEmbedLinks, ssr, isDark }: ParseOptions) {
  const appendedVideos = new Map<string, string>()
  const appendVideo = (url: string) => {
    const video = shouldEmbedLinks === 'append' && parseVideoAddress(url)
    if (!video) return
    const key = Object.values(video).join('/') // one video has many addresses
    if (!appendedVideos.has(key)) appendedVideos.set(key, url)
  }
  const convertAddress = ({ url, text }: { url: string; text: string }) => {
    appendVideo(url)
    if (shouldEmbedLinks === 'inline' && isVideo(url)) return <VideoEmbed url={url} />
    return <ContentLink url={url} text={text} ssr={ssr} />
  }
  const convertLinkOrDocument = (element: Element) => {
    if (isDocumentFrame(element)) return <TextDocument node={readElement(element)} ssr={ssr} />
    if (element.localName !== 'a') return
    const node = readElement(element)
    return <ContentLink url={node.attribs.href} {...{ node, keepLinkStyle, inlineAttachments, ssr }} />
  }

  // Code is shown as it stands. Its links are drawn like others only so that they don't lead the client away.
  const codeRules: Rules = {
    isPlain: (element) => !element.querySelector('a, iframe'),
    convertElement: convertLinkOrDocument,
    convertText: ({ data }) => [data],
  }
  const rules: Rules = {
    isPlain: (element) =>
      !element.querySelector(special) && !mayNeedConversion(element.textContent, Boolean(shouldEmbedLinks)),
    convertElement(element) {
      const { localName } = element
      if (localName === 'pre') return convertElement(element, codeRules)
      if (localName === 'img') return resolveInlineImage({ node: readElement(element), inlineAttachments })
      if (localName === 'a') appendVideo(element.getAttribute('href') ?? '')
      return convertLinkOrDocument(element)
    },
    convertText: (text) => convertText(text, shouldEmbedLinks && convertAddress),
  }
  const tree = sanitizeToTree(textContent)!
  if (isDark) adaptColors(tree)
  const children = convertChildNodes(tree, rules)
  return {
    content: jsxs(Fragment, { children }),
    start: jsxs(Fragment, { children: children.slice(0, 100) }),
    appendedLinks: [...appendedVideos.values()],
  }
}

/** The letters of all kept texts. What is drawn from one takes many times its own room. */
const ROOM = 2_000_000
const kept = new Map<string, ParsedHTML>()
let keptLength = 0

/** Reads a stored text once for each place of its videos. Who asks for none gets what stands there for `append`. */
export function parseStoredHTML(options: ParseOptions): ParsedHTML {
  const { textContent, inlineAttachments = [], shouldEmbedLinks, ssr = false, isDark } = options
  // Files get other addresses, as when a picture has been uploaded.
  const files = inlineAttachments.map(({ id, url }) => id + url).join('-')
  const look = `${ssr}${isDark ? ' dark' : ''}${shouldEmbedLinks === 'inline' ? ' inline' : ''}`
  const key = `${files} ${textContent} : ${look}`
  const known = kept.get(key)
  if (known) return known

  const parsed = parse(options)
  kept.set(key, parsed)
  keptLength += key.length
  // The preview of a text that is being written reads a new one several times a second: the oldest go.
  for (const oldest of kept.keys()) {
    if (keptLength <= ROOM) break
    kept.delete(oldest)
    keptLength -= oldest.length
  }
  return parsed
}
