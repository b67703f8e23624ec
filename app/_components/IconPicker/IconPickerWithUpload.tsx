import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useState } from 'react'
import { IconPicker, type IconPickerProps } from './IconPicker'
import { InlineUpload } from './InlineUpload'
import { isLocalAddress } from './isLocalAddress'

const Box = styled('div')({ position: 'relative', display: 'flex', flexDirection: 'column', gap: '0.5rem' })

export interface IconPickerWithUploadProps {
  iconUrl?: string | null
  /** Shown instead of the image. */
  svgIcon?: SvgIconRecord | null
  /** Gets the whole new icon: an address on a server, or null and a designed icon. */
  onChange: (address: string | null, svgIcon?: SvgIconRecord) => void
}

/** Picks an item's icon and uploads a picked file at once. */
export function IconPickerWithUpload({ iconUrl, svgIcon, onChange }: IconPickerWithUploadProps) {
  const [upload, setUpload] = useState<{ file: File; id: string }>()
  /** Of the image under upload, shown until the server has it. */
  const [localAddress, setLocalAddress] = useState<string>()
  useEffect(() => {
    if (localAddress) return () => URL.revokeObjectURL(localAddress)
  }, [localAddress])

  /** The latest choice holds: an upload that still runs is given up for it. */
  const choose: typeof onChange = (...icon) => {
    setUpload(undefined)
    setLocalAddress(undefined)
    onChange(...icon)
  }
  const handleImage: IconPickerProps['onImageChange'] = (file, address) => {
    if (file) setUpload({ file, id: crypto.randomUUID() })
    else if (!address) return
    else if (isLocalAddress(address)) setLocalAddress(address)
    else choose(address)
  }
  return (
    <Box>
      <IconPicker
        defaultUrl={localAddress ?? iconUrl}
        svgIcon={svgIcon}
        onImageChange={handleImage}
        onSvgIconChange={(record) => choose(null, record)}
      />
      {upload && (
        <InlineUpload
          key={upload.id}
          inlineFile={upload}
          onFileUploaded={({ url }) => (url ? choose(url) : setLocalAddress(undefined))}
          onError={() => setLocalAddress(undefined)}
        />
      )}
    </Box>
  )
}
