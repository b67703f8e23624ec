import type { Tenant } from 'tenant/src/tenant'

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
