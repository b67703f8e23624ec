import { ContentLoader } from 'kits/loaders/ContentLoader'
import { lazyPart } from 'kits/loaders/lazyPart'
import type { FileListProps } from './FileList'

// Most posts and comments have no files, and the table of their types is long.
const FileList = lazyPart<FileListProps>(
  () => import('./FileList'),
  ({ fileItems }) => <ContentLoader width="100%" height={`${3.5 * fileItems.length}rem`} />,
)

/** The files of a post, a comment or a profile, for its readers. Needs no post around. */
export function FileAttachmentsViewMode({ fileItems = [], ...options }: Partial<FileListProps>) {
  // the images of a text are offered, too
  return fileItems.some(({ draft, inline }) => !draft || inline) && <FileList fileItems={fileItems} {...options} />
}
