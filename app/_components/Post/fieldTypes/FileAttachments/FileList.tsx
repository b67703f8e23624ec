/*
 * Lists files for readers, with an optional count on top and a switch for the images that stand in
 * the text. The filter by draft and inline runs first, and both the count and the rows use its
 * result, so they always agree. Files with a SCORM manifest get a preview of their own, and the
 * others receive the remaining options unchanged.
 */
import { Checkbox } from 'kits/form-controls/Checkbox'
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { FilePreviewViewMode, type FilePreviewViewModeProps } from './FilePreview/FilePreviewViewMode'
import { ScormPreviewViewMode } from './FilePreview/ScormPreviewViewMode'
import { FilesSummary } from './FilesSummary'

/**
 * `minWidth: 0` lets the column get narrower than its content when it is itself a flex or grid
 * item.
 */
const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minWidth: 0 })
const InlineSwitch = styled('div')(screenOnly)
const List = styled(Column)({ margin: 0, padding: 0, listStyle: 'none' })

export interface FileListProps extends Omit<FilePreviewViewModeProps, 'fileItem'> {
  fileItems: Attachment[]
  /** Those of a post that waits for its time are drafts until it is out. */
  showDrafts?: boolean
  /** Says how many there are. */
  showTopSummary?: boolean
  /** Of all in one archive: a path on the tenant's main domain, without keys. */
  attachmentDownloadUrl?: string
}

/**
 * Has to stay the default export, as the lazy import takes the module whole.
 */
export default function FileList({
  fileItems,
  showDrafts,
  showTopSummary,
  attachmentDownloadUrl,
  ...options
}: FileListProps) {
  const [showInline, setShowInline] = useState(false)
  // Both conditions must hold: an inline draft stays hidden with the switch on, unless drafts are
  // shown.
  const files = fileItems.filter(({ draft, inline }) => (showDrafts || !draft) && (showInline || !inline))
  // Asks the whole list, not `files`: with the switch off these have no inline ones, so the switch
  // would never appear.
  const hasInline = fileItems.some(({ inline }) => inline)
  return (
    <Column>
      {showTopSummary && files.length > 0 && (
        <FilesSummary count={files.length} isWithInline={showInline} attachmentDownloadUrl={attachmentDownloadUrl} />
      )}
      {hasInline && (
        <InlineSwitch>
          <Checkbox
            inlineLabel
            label="Show inline attachments"
            checked={showInline}
            onChange={(_, next) => setShowInline(next)}
          />
        </InlineSwitch>
      )}
      {files.length > 0 && (
        <List as="ul">
          {files.map((file) => (
            <li key={file.id}>
              {file.typeSpecificProps?.scormManifestLocation ? (
                <ScormPreviewViewMode fileItem={file} />
              ) : (
                <FilePreviewViewMode fileItem={file} {...options} />
              )}
            </li>
          ))}
        </List>
      )}
    </Column>
  )
}
