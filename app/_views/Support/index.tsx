import { Loader } from 'kits/loaders/loaderIndex'
import { Spoken } from 'kits/settings-theme/Spoken'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { readableInk, styled, T4 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { CONFIG } from '~/config/config'

const Frame = styled('iframe')({ position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 })
const Address = styled(T4)(({ theme }) => ({ padding: '1rem', a: { color: readableInk(theme.color.primary, theme) } }))

/** Where members write to the operator. */
export default function Support() {
  const { app_name: appName } = useAppSettings()
  const title = useTranslate({ id: 'support', extraProps: { appName } })
  const [isLoading, setLoading] = useState(true)
  if (!CONFIG.helpDeskUrl)
    return (
      <Address as="h1">
        {title}: <a href={`mailto:${CONFIG.supportEmail}`}>{CONFIG.supportEmail}</a>
      </Address>
    )
  return (
    <>
      <Spoken as="h1">{title}</Spoken>
      <Frame title={title} src={`${CONFIG.helpDeskUrl}/support/tickets/new`} onLoad={() => setLoading(false)} />
      {isLoading && <Loader size={100} />}
    </>
  )
}
