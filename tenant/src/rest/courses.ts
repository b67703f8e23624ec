import { escape as escapeHtml } from 'es-toolkit/string'
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { findFile, postsWith } from '../resolvers/attachments/fileAccess.ts'
import { complete } from '../resolvers/attachments/requirements.ts'
import { sendPage } from '../sendPage.ts'
import type { Route } from './routes.ts'

const lesson = `<p>Three rules, for beginners and old hands alike:</p>
  <ol><li>Look twice before you begin.</li><li>Say aloud what you are doing.</li><li>Have somebody else check it.</li></ol>`

/** The page that plays courses: each of them has a single page. It asks for itself again when its button is pressed. */
export const courses = ({ data, events, sessions }: TenantContext): Route[] =>
  (['GET', 'POST'] as const).map((method) => ({
    method,
    path: /^\/views$/,
    query: 'scorm_frame',
    answer({ res, url: { searchParams } }) {
      // Frames send no headers.
      const keys = ['session', 'shared'].map((kind) => [`x-vexlo-${kind}-key`, searchParams.get(`${kind}_key`)])
      const userId = sessions.userOf(Object.fromEntries(keys))
      const id = Number(searchParams.get('courseId'))
      const course = userId && findFile(data, id, userId)
      if (!course) return json(res, { error: 'No such course' }, 404)
      if (method === 'POST') {
        complete(data, id, userId)
        for (const post of postsWith(data, id))
          events.publish('scormCompleted', { appId: data.appSettings.vapp_id, postId: post.id })
      }
      const isDone = data.completions.get(id)?.has(userId)
      const content = isDone
        ? '<p>You have finished this course.</p>'
        : `${lesson}<form method="post"><button>Finish</button></form>`
      sendPage(res, escapeHtml(`${course.name}`.replace(/\.zip$/i, '')), content)
    },
  }))
