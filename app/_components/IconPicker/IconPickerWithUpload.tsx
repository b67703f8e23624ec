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
const Progress = styled('div')(({ theme }) => ({
  borderRadius: 6,
  '&:focus': { outline: `2px solid ${theme.color.neutral[600]}`, outlineOffset: 2 },
  '&:empty': { display: 'none' },
}))

/** The end of an upload, which comes at once when it is given up. */
function waitFor(upload: Upload, failure: Error) {
  let giveUp = () => {}
  const end = new Promise<void>((resolve, reject) => {
    giveUp = resolve
    const check = () => {
      const { loading, error } = upload.get()
      if (error) reject(failure)
      else if (!loading) resolve()
    }
    upload.subscribe(check)
    check()
  })
  return { upload, end, giveUp }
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
  const latest = useRef<ReturnType<typeof waitFor>>(undefined)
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

  const progress = useRef<HTMLDivElement>(null)
  const reason = useFailureText()(uploadFailure)
  const follow = (next?: ReturnType<typeof waitFor>) => {
    latest.current?.giveUp()
    latest.current = next
    setUpload(next?.upload)
  }
  const endUpload = () => {
    follow(undefined)
    setLocalAddress(undefined)
  }
  /** The latest choice holds: an upload that still runs is given up for it. */
  const choose: typeof onChange = (...icon) => {
    endUpload()
    onChange(...icon)
  }
  const send = (file: File) => {
    const upload = startUpload(file, ({ url }) => {
      if (latest.current?.upload !== upload) return
      if (url) choose(url)
      else endUpload()
    })
    const next = waitFor(upload, new UnreadableField(reason, progress.current!))
    next.end.catch(() => setLocalAddress(undefined))
    follow(next)
    onUpload?.(next.end)
  }
  useHeldBack(() => latest.current?.end)
  /** A save that meets a failed upload leads to its message. The next one does without the image. */
  const noteFailureSeen = () => {
    if (latest.current?.upload.get().error) latest.current = undefined
  }

  const handleImage: IconPickerProps['onImageChange'] = (file, address) => {
    if (file) send(file)
    else if (!address) return
    else if (isLocalAddress(address)) setLocalAddress(address)
    else choose(address)
  }
  return (
    <Box>
      <IconPicker
        url={localAddress ?? iconUrl}
        svgIcon={svgIcon}
        onImageChange={handleImage}
        onSvgIconChange={(record) => choose(null, record)}
      />
      <Progress ref={progress} tabIndex={-1} onFocus={noteFailureSeen}>
        {upload && <InlineUpload upload={upload} />}
      </Progress>
    </Box>
  )
}
