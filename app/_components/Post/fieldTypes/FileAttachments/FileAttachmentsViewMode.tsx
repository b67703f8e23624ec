import { lazyPart } from 'kits/loaders/lazyPart'
import type { FileListProps } from './FileList'
import { FileListSkeleton } from './FileListSkeleton'

// Most posts and comments have no files, and the table of their types is long.
const FileList = lazyPart<FileListProps>(
  () => import('./FileList'),
  (files) => <FileListSkeleton {...files} />,
)

/** The files of a post, a comment or a profile, for its readers. Needs no post around. */
export function FileAttachmentsViewMode({ fileItems = [], ...options }: Partial<FileListProps>) {
  // the images of a text are offered, too
  return (
    fileItems.some(({ draft, inline }) => options.showDrafts || !draft || inline) && (
      <FileList fileItems={fileItems} {...options} />
    )
  )
}
