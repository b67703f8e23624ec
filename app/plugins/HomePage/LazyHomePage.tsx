import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { WebParsedContent } from '~/_components/HTMLContent/MessageHTMLContent'

/** Most tenants have no composed page: its code comes where there is one, with that of its texts, which else move it. */
export const LazyHomePage = lazyPart(
  async () => {
    const [page] = await Promise.all([import('./HomePage'), WebParsedContent.fetchCode().catch(() => {})])
    return page
  },
  <Loader size={75} />,
)
