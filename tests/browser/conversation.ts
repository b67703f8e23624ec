import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'

/** What a member sees below an open post, and writes there. */
export function conversationOf(page: Page) {
  /** Where the member writes: the composer, or in place of a comment. */
  const editor = page.locator('[role=textbox][contenteditable]')
  const comment = (text: string) => page.getByRole('article').filter({ hasText: text }).last()
  const thread = page.getByRole('region', { name: 'Comments' })
  const press = (name: string) => thread.getByRole('button', { name, exact: true }).click()
  return {
    thread,
    editor,
    comment,
    press,
    composer: page.getByRole('textbox', { name: /^Type your (comment|reply)/ }),
    /** Goes on by keyboard where the focus is. */
    async write(text: string) {
      await page.getByRole('textbox', { name: /^Type your comment/ }).click()
      await page.keyboard.type(text)
    },
    async answer(text: string) {
      await comment(text)
        .getByRole('button', { name: /^Comment: / })
        .first()
        .click()
    },
  }
}

/** Has a member comment on a post, as if from another device. */
export async function commentAs({ execute }: Tenant, userId: number, postId: number, text: string, parentId = 0) {
  const run = async (name: string, type: string, input: object) => {
    const query = `mutation ($input: ${type}!) { ${name}(input: $input) { id } }`
    const answer = (await execute({ query, variables: { input } }, userId)) as { data: Record<string, { id: number }> }
    return answer.data[name]!.id
  }
  const content = { body: `<p>${text}</p>`, attachments: [] }
  const commentId = await run('createPostCommentDraft', 'CreateCommentInput', { postId, parentId, content })
  return run('publishPostComment', 'UpdateCommentInput', { commentId, content })
}
