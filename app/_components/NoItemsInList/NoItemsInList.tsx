import { faInbox } from '@fortawesome/free-solid-svg-icons/faInbox'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useContext } from 'react'
import { AreHitsSaid } from '~/_components/PagedList/Hits'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '2rem 0',
  textAlign: 'center',
  color: readableInk(theme.color.primary, theme),
}))
// What is readable on a card may not be on the page, which is darker.
const Words = styled(T6)(({ theme: { color } }) => ({
  color: `color-mix(in srgb, currentColor, ${color.neutral[600]})`,
}))

interface NoItemsInListProps {
  /** The id of the phrase. */
  labelId?: string
  defaultText?: string
  /** What fills the list. */
  children?: ReactNode
}

export const NoItemsInList = ({ labelId = 'no_results', defaultText, children }: NoItemsInListProps) => (
  <Column role={useContext(AreHitsSaid) ? undefined : 'status'}>
    <Icon icon={faInbox} style={{ fontSize: '2.5rem' }} />
    <Words>
      <Translate id={labelId} defaultText={defaultText} />
    </Words>
    {children}
  </Column>
)
