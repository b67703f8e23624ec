import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { TextButton } from 'kits/buttons/TextButton'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '4rem 1rem',
  textAlign: 'center',
})
const Glyph = styled(Icon)(({ theme }) => ({ color: theme.color.neutral[300], fontSize: '2.5rem' }))
const Words = styled(T6)(({ theme }) => ({ maxWidth: '20rem', color: theme.color.neutral[500] }))

interface NoHitsProps {
  keyword: string
  onAdvancedSearch: (event: MouseEvent) => void
}

/** Says what can be found, or that nothing was, and where to look then. The latter is read out by the list. */
export const NoHits = ({ keyword, onAdvancedSearch }: NoHitsProps) => (
  <Column role={keyword ? undefined : 'status'}>
    <Glyph icon={faMagnifyingGlass} />
    {keyword ? (
      <Words>
        <Translate id="keyword_search_no_results" />{' '}
        <TextButton type="button" onClick={onAdvancedSearch}>
          <Translate id="advanced_search" defaultText="Advanced Search" />
        </TextButton>{' '}
        <Translate id="advanced_search_filters" defaultText="filters" />
      </Words>
    ) : (
      <Words>
        <Translate id="keyword_search_info_text" />
      </Words>
    )}
  </Column>
)
