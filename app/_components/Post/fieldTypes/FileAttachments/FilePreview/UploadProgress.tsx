import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useRef } from 'react'
import { Progress } from '~/_components/FormElements/Progress'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { Upload } from '~/graphql/hooks/posts/mutations/startUpload'
import { useUpload } from '~/graphql/hooks/posts/mutations/useUploadFileWithProgress'
import { UploadProgressManagement } from './UploadProgressManagement'

const Caption = styled(T7)(({ theme }) => ({ marginBottom: '0.25rem', color: theme.color.neutral[500] }))

interface UploadProgressProps {
  upload: Upload
  /** The member gives a failed upload up. */
  onCancel: () => void
}

/** How far an upload has come. It goes on without this element too. */
export function UploadProgress({ upload, onCancel }: UploadProgressProps) {
  const { data, error, loading, progressValue, retry } = useUpload(upload)
  const name = useTranslate({ id: 'upload', defaultText: 'Upload' })
  const frame = useRef<HTMLDivElement>(null)
  const handleRetry = () => {
    frame.current?.focus() // the buttons go
    void retry()
  }
  if (!data && !error && !loading)
    return (
      <Caption>
        <Translate id="file_stays_here" defaultText="This is a preview: the file is not uploaded." />
      </Caption>
    )
  const isSent = loading && progressValue === 100
  return (
    <div ref={frame} tabIndex={-1} data-upload={error ? 'failed' : 'running'}>
      {error ? (
        <UploadProgressManagement error={error} retry={handleRetry} onCancel={onCancel} />
      ) : (
        <>
          {isSent && <Caption>Processing...</Caption>}
          <Progress value={progressValue} variant={isSent ? 'indeterminate' : 'determinate'} aria-label={name} />
        </>
      )}
    </div>
  )
}
