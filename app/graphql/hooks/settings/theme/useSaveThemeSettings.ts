import { useCallback, useState } from 'react'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslation } from '~/_translate/TranslationContext'
import { type ThemeInput, themeSettingsForm } from './themeSettingsForm'

/**
 * `saveThemeSettings` resolves with "success", with a message about a colour that is none,
 * or with nothing when the request has failed.
 */
export const useSaveThemeSettings = () => {
  const { translate } = useTranslation()
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState(false)
  const saveThemeSettings = useCallback(
    async (theme: ThemeInput): Promise<string | undefined> => {
      try {
        const checked = themeSettingsForm(theme)
        if ('invalidColor' in checked) return translate('invalid_hexadecimal_error', { color: checked.invalidColor })
        setLoading(true)
        clearCacheStorage()
        await getRestClient().post('/spinup.json', checked.form)
        setLoading(false)
        return 'success'
      } catch (failure) {
        console.warn(failure)
        setLoading(false)
        setError(true)
      }
    },
    [translate],
  )
  return { saveThemeSettings, error, loading }
}
