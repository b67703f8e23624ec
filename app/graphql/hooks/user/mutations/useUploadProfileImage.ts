import { type Picture, storePicture } from '~/_helpers/storePicture'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { useChange } from '~/graphql/polyfill/useChange'

export function useUploadProfileImage({ userId }: { userId: number }) {
  const [upload, { loading, error }] = useChange(async (client, file: Picture) => {
    const read = () => readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } })
    /**
     * The profile names the new picture, which may be stored after a failure, too: perhaps only the answer got lost. Nobody waits
     * for a server that can't be asked: the page takes no presses meanwhile.
     */
    const showStored = () => read().catch(() => void untilAnswered(read).catch(() => {}))
    const stored = storePicture({ file, uploadRelativePath: `/members/${userId}.json`, fileKey: 'user_avatar_src' })
    stored.catch(showStored)
    await stored
    await showStored()
  })
  return { upload, loading, error: !!error }
}
