import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import { Chip, ChipText } from './Chip'

const Keyword = styled(Chip)(({ theme: { color } }) => ({
  padding: '0 0 0 0.5rem',
  background: color.neutral[600],
  color: color.white,
  'button&': { border: 0, font: 'inherit', textAlign: 'left', cursor: 'pointer' },
}))

interface KeywordBaseProps {
  /** As it stands in a search: a typed text goes through `escapeValue` first. */
  keyword?: string
  onClick?: () => void
}

/** What is searched for. Without `onClick` it is no button, and may stand within a link. */
export const KeywordBase = ({ keyword = '', onClick }: KeywordBaseProps) => (
  <Keyword {...(onClick && { as: 'button', type: 'button', onClick })}>
    <Icon icon={faMagnifyingGlass} size={1} />
    <ChipText>{decodeEscapes(keyword)}</ChipText>
  </Keyword>
)
