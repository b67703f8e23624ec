import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useMemo, useState } from 'react'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { GridSheet } from '~/_components/DataGrid/GridSheet'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useAvailableLanguages } from '~/graphql/hooks/settings/query/useAvailableLanguages'
import { useDefaultLanguage } from '~/graphql/hooks/settings/query/useDefaultLanguage'
import { CreateNewLanguageButton } from './CreateNewLanguageButton'
import { filterPhrases } from './filterPhrases'
import { useCreateLanguageAdminColumns } from './useCreateLanguageAdminColumns'
import { usePhraseEditing } from './usePhraseEditing'

const DEFAULT_PAGE_SIZE = 100

const Screen = styled('div')({ height: '100%', overflowY: 'auto' })
const Top = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem 1rem',
  '& > .input-wrapper': { flex: '1 1 20rem', width: 'auto' },
})

/** The phrases of the client in all its languages, where they are written. */
export default function LanguageAdmin() {
  const languages = useAvailableLanguages()
  const defaultLanguage = useDefaultLanguage()
  const isAnswered = languages.isAnswered && defaultLanguage.isAnswered
  const failedRead = useMissingRead(isAnswered, {
    loading: languages.loading || defaultLanguage.loading,
    error: languages.error ?? defaultLanguage.error,
    refetch: () => Promise.all([languages.refetch(), defaultLanguage.refetch()]),
  })
  const { columns, rows } = useCreateLanguageAdminColumns(languages.data, defaultLanguage.data)
  const [filter, setFilter] = useState('')
  const shown = useMemo(() => filterPhrases(rows, filter), [rows, filter])
  const commit = usePhraseEditing()

  return (
    <Screen>
      <GridSheet header={<Header type={DashboardPageType.languages} label="Language Admin" fullScreen />}>
        <Top>
          <DebouncedFilter labelId="filter_language" value={filter} onChange={setFilter} />
          <CreateNewLanguageButton onSave={languages.refetch} />
        </Top>
        <T6 as="p" style={{ fontStyle: 'italic' }}>
          <Translate id="language_admin_blurb" />
        </T6>
        {failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : (
          <div style={{ height: 'max(24rem, 100vh - 20rem)', display: 'flex' }}>
            <DataGrid
              disableColumnFilter
              disableSelectionOnClick
              pageSize={DEFAULT_PAGE_SIZE}
              rowsPerPageOptions={[DEFAULT_PAGE_SIZE]}
              loading={!isAnswered}
              rows={shown}
              columns={columns}
              onCellEditCommit={commit}
            />
          </div>
        )}
      </GridSheet>
    </Screen>
  )
}
