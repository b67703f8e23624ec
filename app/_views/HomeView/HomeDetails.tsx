import { lazyPart } from 'kits/loaders/lazyPart'
import { withStyledBorderAndBackground } from '~/_components/HomeCard/withStyledBorderAndBackground'
import { WebParsedContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { LegacyHomePage } from '~/plugins/HomePage/LegacyHomePage'

const Page = withStyledBorderAndBackground(LegacyHomePage)

/** The tenant's usual home page. It waits for the code of its texts, which else push down what stands below them. */
export const HomeDetails = lazyPart(async () => {
  await WebParsedContent.fetchCode().catch(() => {}) // asked for again when a text is drawn
  return { default: Page }
})
