/*
 * Reads the posts of one newsletter and turns them into HTML in an effect, since drawing them is
 * asynchronous. Reading and drawing can each fail, and both come out as one failure, next to a way
 * to read again.
 */
import { renderPostsToHtml } from 'kits/post-html/renderPostsToHtml'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { useNewsletterPosts } from '~/graphql/hooks/newsletters/newslettersHooksIndex'

const notDrawn = new PhraseError('newsletter_posts_missing', 'The posts could not be shown.')

/** The posts of a stored newsletter as its mails show them; nothing until they are there. */
export function useNewsletterPostsHtml({ newsletterId }: { newsletterId: number }) {
  const { data: posts, isAnswered, error, refetch } = useNewsletterPosts({ newsletterId })
  const { settings } = useSettings()
  const [drawn, setDrawn] = useState<{ html?: string }>()
  useEffect(() => {
    if (!isAnswered) return
    // Set once newer posts or settings arrive or the component goes, so that a slow drawing can't
    // replace a later one.
    let isOld = false
    void renderPostsToHtml({ posts, settings }).then((html) => !isOld && setDrawn({ html }))
    return () => {
      isOld = true
    }
  }, [posts, settings, isAnswered])
  // Before the answer only the reading can have failed. After it, a finished drawing without html
  // counts as a failure, while one still under way gives neither html nor failure.
  const failure = isAnswered ? drawn && drawn.html === undefined && notDrawn : error
  return { html: drawn?.html, failure, refetch }
}
