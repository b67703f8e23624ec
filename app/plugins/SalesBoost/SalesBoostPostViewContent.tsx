import { Button } from 'kits/buttons/buttonIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { useTranslation } from '~/_translate/TranslationContext'
import { useOpenSalesPage } from './useOpenSalesPage'

/** What the page begins with. */
const tabs = { preview: undefined, send_presentation: 'Send', view_stats: 'Stats' }

export default function SalesBoostPostViewContent({ postId }: { postId: number }) {
  const openSalesPage = useOpenSalesPage()
  const { translate } = useTranslation()
  return (
    <Row wrap>
      {Object.entries(tabs).map(([id, tab]) => (
        <Button
          key={id}
          tertiary
          withBorder
          width="fit-content"
          text={translate(id)}
          onClick={() =>
            openSalesPage({
              name: 'pd_test_control',
              title: translate(id),
              values: { post_id: `${postId}`, ...(tab && { tab }) },
            })
          }
        />
      ))}
    </Row>
  )
}
