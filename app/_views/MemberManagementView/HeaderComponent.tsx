/*
 * Draws the title row of member management, an icon beside a heading that is styled as T3 but
 * stands in the document as its h1.
 */
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', padding: '0.5rem 1rem' })

export const HeaderComponent = () => (
  <Row>
    <Icon icon={faUsers} />
    <T3 as="h1">
      <Translate id="member_management" />
    </T3>
  </Row>
)
