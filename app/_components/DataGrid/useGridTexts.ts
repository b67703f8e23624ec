/*
 * Translates the grid's own texts, with an English default in `_` for each, and keeps the same
 * object until `translate` changes.
 */
import type { GridLocaleText } from '@mui/x-data-grid'
import { useMemo } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'

/** What every grid says, in the member's language. */
export function useGridTexts(): Partial<GridLocaleText> {
  const { translate } = useTranslation()
  return useMemo(
    () => ({
      noRowsLabel: translate('no_results_found', { _: 'No results found' }),
      // `shown` fills the placeholders: from 3, to 4 and count 5 give "3–4 of 5".
      paginationDisplayedRows: (shown) => translate('rows_shown', { _: '%{from}–%{to} of %{count}', ...shown }),
      paginationItemAriaLabel: (type) =>
        type === 'next'
          ? translate('next_page', { _: 'Go to next page' })
          : translate('previous_page', { _: 'Go to previous page' }),
    }),
    [translate],
  )
}
