import type { GridApi } from '@mui/x-data-grid'
import { escapeRegExp } from 'es-toolkit/string'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useMemo, useRef, useState } from 'react'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { GridSheet, GridTools } from '~/_components/DataGrid/GridSheet'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useAvailableLanguages } from '~/graphql/hooks/settings/query/useAvailableLanguages'
import { useDefaultLanguage } from '~/graphql/hooks/settings/query/useDefaultLanguage'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { CreateNewLanguageButton } from './CreateNewLanguageButton'
import { type PhraseRow, useCreateLanguageAdminColumns } from './useCreateLanguageAdminColumns'
import { usePhraseEditing } from './usePhraseEditing'
import { HEADING, useTypedTexts } from './useTypedTexts'

const DEFAULT_PAGE_SIZE = 100

const Screen = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%', overflowY: 'auto' })
const Hint = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500], fontStyle: 'italic', fontWeight: 400 }))
/** All phrases of a page would take too long to draw: the grid scrolls them, and draws those in view. */
const Table = styled('div')({ display: 'flex', flex: '1 0 24rem', height: '24rem' })

/**
 * Phrases that have the text anywhere, in whatever case. Their ids are found by words, too. Without a text it is a copy,
 * since the grid freezes the list that it gets.
 */
function filterPhrases(rows: PhraseRow[], text: string) {
  const wanted = new RegExp([text, text.replaceAll(' ', '_')].map(escapeRegExp).join('|'), 'i')
  return rows.filter((row) => Object.values(row).some((value) => wanted.test(value)))
}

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
  const grid = useRef<GridApi>(null)
  const typedTexts = useTypedTexts(grid)
  const { columns, rows } = useCreateLanguageAdminColumns(languages.data, defaultLanguage.data, typedTexts)
  const [filter, setFilter] = useState(() => typedTexts.all().find(({ isUnsaved }) => isUnsaved)?.id ?? '') // what was left is in view
  const [page, setPage] = useState(0)
  const find = (text: string) => {
    setFilter(text)
    setPage(0)
    grid.current?.scroll({ top: 0 })
  }
  const shown = useMemo(() => filterPhrases(rows, filter), [rows, filter])
  const commit = usePhraseEditing(rows, typedTexts)
  const { refetch: refetchSettings } = useSettings()
  const showNewLanguage = () => {
    void refetchSettings() // members choose from those in the settings
    return languages.refetch()
  }

  return (
    <Screen>
      <UnsavedWorkGuard when={typedTexts.hasUnsaved} pack={typedTexts.pack} onLeft={typedTexts.giveUp} />
      <GridSheet header={<Header type={DashboardPageType.languages} label={HEADING} fullScreen isTitle />}>
        <GridTools>
          <DebouncedFilter labelId="filter_language" value={filter} onChange={find} />
          <CreateNewLanguageButton onSave={showNewLanguage} />
        </GridTools>
        <Hint as="p">
          <Translate id="language_admin_blurb" />
        </Hint>
        {failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : (
          <Hits filter={filter} entries={shown} loading={!isAnswered}>
            <Table>
              <DataGrid
                apiRef={grid}
                disableColumnFilter
                disableSelectionOnClick
                page={page}
                onPageChange={setPage}
                pageSize={DEFAULT_PAGE_SIZE}
                rowsPerPageOptions={[DEFAULT_PAGE_SIZE]}
                loading={!isAnswered}
                rows={shown}
                columns={columns}
                onCellEditCommit={commit}
              />
            </Table>
          </Hits>
        )}
      </GridSheet>
    </Screen>
  )
}
