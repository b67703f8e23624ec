import type { IncomingMessage, ServerResponse } from 'node:http'
import { sendPage } from './sendPage.ts'

const PATH = '/help-desk/'

/** Stands in for the operator's help desk, whose form members find on the support page. */
export const helpDeskPages = {
  isOwn: (path = '') => path.startsWith(PATH),
  async handle(_: IncomingMessage, res: ServerResponse) {
    sendPage(
      res,
      'New ticket',
      '<form><label>What happened? <input name="subject"></label><button type="button">Send</button></form>',
    )
  },
}
