import { faCircleCheck } from '@fortawesome/free-regular-svg-icons/faCircleCheck'
import { Icon } from 'kits/icons/iconIndex'
import { screenOnly, styled, T7 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

/** On the page of a post that has been longer than the window. */
export const LONG_PAGE = 'data-is-long'

const Column = styled('footer')(({ theme }) => ({
  display: 'flex',
  [`&:not([${LONG_PAGE}] *)`]: { display: 'none' },
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '2rem 0 0',
  color: theme.color.neutral[500],
  ...screenOnly,
}))

export const EndOfPost = () => (
  <Column>
    <Icon icon={faCircleCheck} style={{ fontSize: '1.5rem' }} />
    <T7>
      <Translate id="you_reached_the_end" />
    </T7>
  </Column>
)
