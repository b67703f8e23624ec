import { styled } from 'kits/settings-theme/themeIndex'
import { AppLinks } from '~/plugins/HomeFeedApps/AppLinks'
import type { LinksProps } from '../HomePageLayout'

const Row = styled('div')({ width: '25rem', maxWidth: '100%', margin: '0 auto' })

/** Tiles that lead where links of the menu do. */
export const SidebarLinks = ({ links = [], position = 'space-around' }: LinksProps) => (
  <Row>
    <AppLinks links={links} position={position} />
  </Row>
)
