import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { PendingFileItem } from '~/_components/Post/InFlightAttachments/createInFlightAttachments'
import { useTranslate } from '~/_translate/useTranslate'
import { FileCard, FileHead } from './FileCard'
import { FileNameRow } from './FileNameRow'
import { getFileKind } from './fileKinds'
import { ImagePreview } from './ImagePreview'
import { UploadProgress } from './UploadProgress'
import { usePickedImage } from './usePickedImage'
import { VideoBox, VideoPlaceholder } from './VideoPreview/VideoBox'

/** As high as the field that follows: nothing moves once the file has arrived. */
const CaptionPlace = styled('div')({ display: 'grid', alignContent: 'center', minHeight: '2.5rem' })

interface PendingFilePreviewProps {
  fileItem: PendingFileItem
  onRemove: (id: string) => void
}

/** A picked file on its way to the server. */
export function PendingFilePreview({ fileItem, onRemove }: PendingFilePreviewProps) {
  const { id, file, upload } = fileItem
  const { icon, preview } = getFileKind(file.type)
  const image = usePickedImage(preview === 'image' ? file : undefined)
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  return (
    <FileCard>
      <FileHead>
        {image && <ImagePreview {...image} alt={file.name} />}
        {preview === 'video' && (
          <VideoBox>
            <VideoPlaceholder />
          </VideoBox>
        )}
        <FileNameRow icon={icon} name={file.name} size={file.size}>
          <Icon icon={faXmark} label={remove} onClick={() => onRemove(id)} />
        </FileNameRow>
      </FileHead>
      <CaptionPlace>
        <UploadProgress upload={upload} onCancel={() => onRemove(id)} />
      </CaptionPlace>
    </FileCard>
  )
}
