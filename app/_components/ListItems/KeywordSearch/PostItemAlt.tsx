import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { Translate } from '~/_translate/Translate'
import { ListItem } from '~/navigation/SplitPane'
import { PostBase } from '../Base/PostBase'
import { getFoundPostPath } from './getFoundPostPath'
import type { KeywordRowProps } from './KeywordRow'

/** The row of a found post, of which less is known than of a listed one. */
export function PostItemAlt({ item, onOpen }: KeywordRowProps<'Post'>) {
  const { content, room } = item
  const coverUrl = content?.coverUrl
  return (
    <ListItem clickable onClick={() => onOpen(getFoundPostPath(item))}>
      <PostBase
        cover={
          <IconImageSvgPreview
            src={coverUrl || room?.iconUrl}
            svgIcon={coverUrl ? null : room?.svgIcon}
            size={128}
            border="square"
          />
        }
        title={content?.title ?? ''}
        sectionLabel={<Translate id="post" />}
      />
    </ListItem>
  )
}
