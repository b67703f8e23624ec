import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useId, useState } from 'react'
import { flushSync } from 'react-dom'
import { parseOutsideAddress } from '~/_helpers/parseWebAddress'
import { useTranslate } from '~/_translate/useTranslate'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { MenuLinkOptions } from './MenuLinkOptions'

function leadsNowhere({ isExternalLink = true, isLinkInUserProfile, profileFieldName, url }: MenuLinkOptions) {
  if (!isExternalLink) return false
  if (isLinkInUserProfile) return !profileFieldName?.trim()
  return !url?.trim() || !parseOutsideAddress(url)
}

/**
 * Without an address a link to an outside page isn't created: `showField` brings the field, which gets the properties
 * returned here. Stored links that have none can still be saved.
 */
export function useRequiredAddress(showField: () => void) {
  const { form, options, pluginId } = usePluginSettings()!
  const [isWanted, setIsWanted] = useState(false)
  const id = useId()
  const message = useTranslate({
    id: 'link_address_missing',
    defaultText: 'Please enter the address that this link opens.',
  })
  useHeldBack(() => {
    const { values, isSaving } = form.get()
    if (pluginId !== undefined || !isSaving || !leadsNowhere(values.options)) return
    flushSync(() => {
      showField()
      setIsWanted(true)
    })
    return new UnreadableField(message, document.getElementById(id)!)
  })
  return { id, validationError: isWanted && leadsNowhere(options) ? { message } : null }
}
