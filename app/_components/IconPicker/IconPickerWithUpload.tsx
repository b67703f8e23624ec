import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import { InlineUpload, uploadFailure } from '~/_components/InlineUpload/InlineUpload'
import { startUpload, type Upload } from '~/graphql/hooks/posts/mutations/startUpload'
import { IconPicker, type IconPickerProps } from './IconPicker'
import { isLocalAddress } from './isLocalAddress'

const Box = styled('div')({ position: 'relative', display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** The end of an upload, which comes at once when it is given up. */
function waitFor(upload: Upload, failure: Error) {
  let giveUp = () => {}
  const end = new Promise<void>((resolve, reject) => {
    giveUp = resolve
    const stop = upload.subscribe(() => {
      const { loading, error } = upload.get()
      if (loading) return
      stop()
      if (error) reject(failure)
      else resolve()
    })
  })
  end.catch(() => {}) // of interest only to whoever waits for it
  return { end, giveUp }
}

export interface IconPickerWithUploadProps {
  iconUrl?: string | null
  /** Shown instead of the image. */
  svgIcon?: SvgIconRecord | null
  /** Gets the whole new icon: an address on a server, or null and a designed icon. */
  onChange: (address: string | null, svgIcon?: SvgIconRecord) => void
  /** Gets the end of an upload as it begins: there is something to save already, and a save waits for it. */
  onUpload?: (end: Promise<void>) => void
}

/** Picks an item's icon and uploads a picked file at once. */
export function IconPickerWithUpload({ iconUrl, svgIcon, onChange, onUpload }: IconPickerWithUploadProps) {
  const [upload, setUpload] = useState<Upload>()
  /** The answer to any other is nobody's any more. */
  const latest = useRef<Upload>(undefined)
  const running = useRef<ReturnType<typeof waitFor>>(undefined)
  useEffect(
    () => () => {
      latest.current = undefined
    },
    [],
  )
  /** Of the image under upload, shown until the server has it. */
  const [localAddress, setLocalAddress] = useState<string>()
  useEffect(() => {
    if (localAddress) return () => URL.revokeObjectURL(localAddress)
  }, [localAddress])

  const box = useRef<HTMLDivElement>(null)
  const reason = useFailureText()(uploadFailure)
  const follow = (next?: Upload) => {
    running.current?.giveUp()
    running.current = next?.get().loading
      ? waitFor(next, new UnreadableField(reason, box.current!.querySelector('button')!))
      : undefined
    latest.current = next
    setUpload(next)
  }
  /** The latest choice holds: an upload that still runs is given up for it. */
  const choose: typeof onChange = (...icon) => {
    follow(undefined)
    setLocalAddress(undefined)
    onChange(...icon)
  }
  const send = (file: File) => {
    const next = startUpload(file, ({ url }) => {
      if (latest.current !== next) return
      if (url) choose(url)
      else setLocalAddress(undefined)
    })
    next.subscribe(() => {
      if (latest.current === next && next.get().error) setLocalAddress(undefined)
    })
    follow(next)
    if (running.current) onUpload?.(running.current.end)
  }
  useHeldBack(() => (latest.current?.get().loading ? running.current?.end : undefined))

  const handleImage: IconPickerProps['onImageChange'] = (file, address) => {
    if (file) send(file)
    else if (!address) return
    else if (isLocalAddress(address)) setLocalAddress(address)
    else choose(address)
  }
  return (
    <Box ref={box}>
      <IconPicker
        defaultUrl={localAddress ?? iconUrl}
        svgIcon={svgIcon}
        onImageChange={handleImage}
        onSvgIconChange={(record) => choose(null, record)}
      />
      {upload && <InlineUpload upload={upload} />}
    </Box>
  )
}
