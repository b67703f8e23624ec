export async function getBody({ request }: { request: Request }): Promise<unknown> {
  const text = await request.clone().text()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const digest = async (text: string) => {
  const bytes = new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text)))
  return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('')
}

/** What a request asks for, and the name its answer is kept under. */
export async function getKey({ request }: { request: Request }): Promise<{ query: string; id: string }> {
  const body = (await getBody({ request })) as { query?: string } | string | null
  const { origin, pathname } = new URL(request.url)
  const query = (typeof body === 'object' && body?.query) || pathname
  // A visitor's answer is no member's, and one tenant's is no other's.
  const asker = ['x-vexlo-session-key', 'x-vexlo-shared-key'].map((name) => request.headers.get(name))
  return { query, id: await digest(JSON.stringify([origin, query, ...asker])) }
}
