import { ContentLoader } from 'kits/loaders/ContentLoader'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { imagePlace } from '~/_components/ImagePreloader/imagePlace'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FileListProps } from './FileList'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
/** As high are those with the number of files, the switch, and what stands below a picture. */
const Line = styled('div')({ height: '2.5rem' })
const Entry = styled('div')({ display: 'grid', '& > *': { gridArea: '1 / 1' } })
const Inside = styled(Column)({ padding: 'calc(0.5rem + 1px)', overflowWrap: 'anywhere', visibility: 'hidden' })

/** By the ending, as in `getFileKind`, whose table comes with the list. */
const isPicture = ({ extension, name }: Attachment) => /(^|\.)(gif|jpe?g|png)$/i.test(extension || name || '')

function placeOf(file: Attachment) {
  if (file.type === 'video') return { height: '17rem' } // about
  return file.url && isPicture(file) ? imagePlace(file.typeSpecificProps ?? {}) : undefined
}

/** As high as the list of files that it stands for, so that nothing below jumps. */
export function FileListSkeleton({ fileItems, showDrafts, showTopSummary }: FileListProps) {
  const listed = fileItems.filter(({ draft, inline }) => !inline && (showDrafts || !draft))
  return (
    <Column>
      {showTopSummary && listed.length > 0 && <Line />}
      {fileItems.some(({ inline }) => inline) && <Line />}
      {listed.map((file) => {
        const place = placeOf(file)
        return (
          <Entry key={file.id}>
            <Inside>
              {place && <div style={place} />}
              <Line />
              {file.note && <TextBody as="div">{file.note}</TextBody>}
            </Inside>
            <ContentLoader width="100%" height="100%" />
          </Entry>
        )
      })}
    </Column>
  )
}
