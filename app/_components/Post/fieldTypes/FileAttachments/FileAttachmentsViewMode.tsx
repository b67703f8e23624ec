import { sumBy } from 'es-toolkit'
import { ContentLoader } from 'kits/loaders/ContentLoader'
import { lazyPart } from 'kits/loaders/lazyPart'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FileListProps } from './FileList'

/** In rem, about. Of the images in a text only the switch shows that lists them. */
function heightOf(files: Attachment[], showDrafts?: boolean) {
  const listed = files.filter(({ draft, inline }) => !inline && (showDrafts || !draft))
  return (files.some(({ inline }) => inline) ? 2.5 : 0) + sumBy(listed, ({ type }) => (type === 'video' ? 21 : 3.5))
}

// Most posts and comments have no files, and the table of their types is long.
const FileList = lazyPart<FileListProps>(
  () => import('./FileList'),
  ({ fileItems, showDrafts }) => <ContentLoader width="100%" height={`${heightOf(fileItems, showDrafts)}rem`} />,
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
