import type { IncomingMessage, ServerResponse } from 'node:http'
import { refusalFor } from './data/refusals.ts'

/** The reasons of a refusal are told in the language of the answer. */
export function json(res: ServerResponse, body: unknown, status = 200) {
  const language = String(res.getHeader('content-language'))
  const { error, errors } = Object(body)
  const inLanguage = (key: string, value: unknown) =>
    ['error', 'message'].includes(key) && typeof value === 'string' ? refusalFor(language, value) : value
  res.writeHead(status, { 'content-type': 'application/json' })
  res.end(JSON.stringify(body, error || errors ? inLanguage : undefined))
}

/** The body as a record, be it JSON or a form; empty when there is none, undefined when it is broken. */
export async function readBody(req: IncomingMessage): Promise<Record<string, unknown> | undefined> {
  const parts: Buffer[] = []
  for await (const part of req) parts.push(part as Buffer)
  const bytes = Buffer.concat(parts)
  const type = req.headers['content-type'] ?? ''
  try {
    if (/^(multipart\/|application\/x-www-form-urlencoded)/.test(type))
      return Object.fromEntries(await new Response(bytes, { headers: { 'content-type': type } }).formData())
    const value = type.includes('json') && bytes.length ? JSON.parse(bytes.toString()) : {}
    return typeof value === 'object' && value ? value : undefined
  } catch {
    return undefined
  }
}
