import contentStyles from 'kits/content/frView.css?inline'
import { fetchAppSettings, type Settings, StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { DigestPost } from './DigestPost'
import { PostList } from './PostList'
import { renderStatic } from './renderStatic'

/** No value within the rules can end the element. */
const styleElement = (rules: string) => `<style>${rules.replaceAll('</', '<\\/')}</style>`

interface RenderPostsToHtmlOptions {
  posts: DigestPost[]
  settings?: Settings
  /** The tenant whose settings are loaded when none are given. */
  apiBaseUrl?: string
}

/** The posts as one text of HTML that brings its styles along, for mails and sandboxed frames; nothing if that fails. */
export async function renderPostsToHtml({ posts, settings: given, apiBaseUrl }: RenderPostsToHtmlOptions) {
  try {
    // Awaited even when given: nothing can be drawn while React draws something else, perhaps the caller.
    const settings = await (given ?? fetchAppSettings(apiBaseUrl))
    const { markup, styles } = renderStatic(
      <StaticSettingsProvider settings={settings}>
        <ThemeProvider theme={settings.theme}>
          <PostList posts={posts} />
        </ThemeProvider>
      </StaticSettingsProvider>,
    )
    return `${styleElement(`@charset "UTF-8";\n${contentStyles}`)} ${styleElement(styles)} ${markup}`
  } catch (error) {
    console.error('The posts were not rendered:', error)
    return undefined
  }
}
