import type { IncomingMessage, ServerResponse } from 'node:http'
import { sendPage } from './sendPage.ts'

const PATH = '/help-desk/'

/** Stands in for the operator's help desk, whose form members find on the support page. */
export const helpDeskPages = {
  isOwn: (path = '') => path.startsWith(PATH),
  async handle({ url = '' }: IncomingMessage, res: ServerResponse) {
    if (url.includes('?subject=')) return sendPage(res, 'Ticket sent', '<p>We answer by email.</p>')
    sendPage(
      res,
      'How can we help?',
      '<p>Tell us what went wrong, and what you have tried.</p><form><label>What happened? <textarea name="subject" rows="4" required></textarea></label><button>Send</button></form>',
    )
  },
}
