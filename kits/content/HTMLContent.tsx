import { useTheme } from 'kits/settings-theme/themeIndex'
import { memo, type ReactNode, useDeferredValue } from 'react'
import type { ContentRendererOptions } from './ContentRendererOptions'
import { HTMLContentContainer } from './HTMLContentContainer'
import { HTMLContentContextProvider } from './HTMLContentContext'
import { parseVideoAddress } from './links/parseVideoAddress'
import { VideoEmbed } from './links/VideoEmbed'
import { parseStoredHTML } from './parseStoredHTML'
import './frView.css'

/** Whether a text's blocks needn't all be laid out at once. They must where one reaches into the next, as pictures do. */
const isLong = (html = '') => html.length > 50_000 && !/fr-f[iv][lr]|float|align="?(left|right)/i.test(html)

/** Its start can be read at once; the rest follows without keeping the page busy. */
const LongText = ({ start, content }: Record<'start' | 'content', ReactNode>) => useDeferredValue(content, start)

/** Shows stored HTML: with links that stay within the client, chips for members and tags, and videos. */
export const HTMLContent = memo(function HTMLContent({
  textContent,
  inlineAttachments,
  keepLinkStyle,
  shouldEmbedLinks,
  hideVimeoEmbeds = false,
  ssr,
  ...context
}: ContentRendererOptions) {
  const { palette } = useTheme()
  const { content, start, appendedLinks } = parseStoredHTML({
    textContent,
    inlineAttachments,
    keepLinkStyle,
    shouldEmbedLinks,
    ssr,
    isDark: !ssr && palette.mode === 'dark',
  })
  const isLongText = !ssr && isLong(textContent)
  const videos = appendedLinks.filter((url) => !hideVimeoEmbeds || parseVideoAddress(url)?.provider !== 'vimeo')
  return (
    <HTMLContentContextProvider {...context}>
      {/* Whatever the styles in a text say, it stays in its place. */}
      <div className="fr-view" style={{ contain: 'content' }}>
        <HTMLContentContainer className={isLongText ? 'is-long' : undefined}>
          {isLongText ? <LongText start={start} content={content} /> : content}
          {videos.map((url) => (
            <VideoEmbed key={url} url={url} />
          ))}
        </HTMLContentContainer>
      </div>
    </HTMLContentContextProvider>
  )
})
