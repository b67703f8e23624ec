import { useFailedPictures } from 'kits/react-tools/failedPictures'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useImageCrop } from 'kits/session-native/useImageCrop'
import { useAppSettings } from 'kits/settings-theme/settings/SettingsContext'
import { useState } from 'react'
import { IconPlaceholder } from './IconPlaceholder'
import { iconCorners } from './iconCorners'
import { LazySvgIcon } from './LazySvgIcon'
import type { SvgIconRecord } from './SvgIconRecord'
import './IconImagePreview.css'

export interface IconImagePreviewProps {
  src?: string | null
  /** In px; without it the image fills its parent. */
  size?: number
  border?: string
  /** Drawn when the image fails; without it the tenant's own icon is. */
  fallbackSvgIcon?: SvgIconRecord | null
  hasDarkBackground?: boolean
  loaderSize?: number
  /** Icons are always cropped. */
  crop?: boolean
}

/** An uploaded icon. */
export function IconImagePreview({
  src,
  size,
  border = 'round',
  fallbackSvgIcon,
  hasDarkBackground,
  loaderSize,
}: IconImagePreviewProps) {
  const { cdn_url, app_icon_url } = useAppSettings()
  const [source, setSource] = useState(src)
  const [isLoaded, setLoaded] = useState(false)
  const [failed, noteFailure] = useFailedPictures()
  useOnChange(src, (given) => given && setSource(given))
  const own = useImageCrop({ src: source, cdnUrl: cdn_url, size })
  // An image without an address never reports a failure, but it is one.
  const showsFallback = fallbackSvgIcon && (!own || failed.includes(own))
  const appIcon = useImageCrop({ src: app_icon_url, cdnUrl: cdn_url, size })
  const address = own && !failed.includes(own) ? own : appIcon
  return (
    <span className="icon-image-preview" style={{ width: size ?? '100%', height: size ?? '100%' }}>
      {showsFallback ? (
        <LazySvgIcon
          svgIcon={fallbackSvgIcon}
          size={size}
          border={border}
          loaderSize={loaderSize}
          hasDarkBackground={hasDarkBackground}
        />
      ) : (
        <>
          {/* behind the picture: a busy page hears late that it has been shown */}
          {!isLoaded && (
            <span className="icon-image-placeholder">
              <IconPlaceholder size={size} hasDarkBackground={hasDarkBackground} border={border} />
            </span>
          )}
          {address && (
            <img
              src={address}
              alt=""
              style={{ minWidth: size, maxHeight: size, borderRadius: iconCorners(border) }}
              onLoad={() => setLoaded(true)}
              onError={() => noteFailure(address)}
            />
          )}
        </>
      )}
    </span>
  )
}
