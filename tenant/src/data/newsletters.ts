/*
 * Provides the sample newsletters and the jobs that mail them. Newsletters carry their schedule,
 * their design and the rooms they draw on, and jobs refer to them by newsletterId; all the sample
 * jobs are of the first one. Job times are counted from now(), so the list has past, present and
 * coming mailings whenever it is made.
 */
import type { MailDesign } from '../../../app/_components/EmailEditor/mailDesigner.ts'
import { now } from '../now.ts'

export interface Newsletter {
  id: number
  /** `active` while it is sent. */
  status: string
  settings: Record<string, unknown>
  htmlBodyDesignTemplate: MailDesign
  subjectText: string
  roomIds: number[]
}

export interface NewsletterJob {
  id: number
  newsletterId: number
  status: 'scheduled' | 'running' | 'done'
  emails: string[] | null
  scheduledAt: number
  updatedAt: number
  htmlBody: string | null
  subjectText: string | null
}

/** A design as it was made some time ago: the designer has learned more since. */
const designWith = (logo: string, greeting: string): MailDesign => ({
  body: {
    rows: [
      {
        cells: [1],
        columns: [
          {
            contents: [
              { type: 'image', values: { src: { url: logo, width: 455, height: 100 }, altText: '' } },
              { type: 'text', values: { text: `<p>${greeting}</p>`, textAlign: 'center' } },
              { type: 'text', values: { text: '<p>[NEWSLETTER_POSTS]</p>', textAlign: 'left' } },
            ],
          },
        ],
      },
    ],
  },
  schemaVersion: 9,
})

/**
 * Shared by two newsletters. The third puts its own day and time after the spread, so that they
 * win, and keeps the frequency and the time zone.
 */
const weekly = { frequency: 'weekly', dayOfWeek: 'MO', time: '09:30 AM', timeZone: 'Europe/Berlin' }

/** The digests of the fleet; the second is that of one room, whose owner looks after it. */
export const createNewsletters = (origin: string): Newsletter[] => [
  {
    id: 1,
    status: 'active',
    settings: { ...weekly },
    htmlBodyDesignTemplate: designWith(`${origin}/cdn/logo.svg`, 'Ahoy! This was the week on our ships.'),
    subjectText: 'The week on board',
    roomIds: [1, 4, 8],
  },
  {
    id: 2,
    status: 'active',
    settings: { frequency: 'daily', time: '07:00 AM', timeZone: 'Europe/Berlin', includeAttachments: true },
    htmlBodyDesignTemplate: designWith(`${origin}/cdn/logo.svg`, 'Good morning from the harbour.'),
    subjectText: 'Harbour news',
    roomIds: [1],
  },
  {
    id: 3,
    status: 'inactive',
    settings: { ...weekly, dayOfWeek: 'FR', time: '04:00 PM' },
    htmlBodyDesignTemplate: designWith(`${origin}/cdn/logo.svg`, 'What the board has to say.'),
    subjectText: 'From the board',
    roomIds: [12, 5],
  },
]

const HOUR = 3600
const readers = ['ada@harbour.example', 'ben@harbour.example', 'chiara@harbour.example']

/** The newest last. */
export function createNewsletterJobs(): NewsletterJob[] {
  // Hours count backwards, so a negative number lies ahead: -6 * 24 is six days from now.
  // Addresses, body and subject are there only once a job is done, and null before. The readers
  // are copied, so no two jobs share a list.
  const job = (id: number, hoursAgo: number, status: NewsletterJob['status'] = 'done'): NewsletterJob => ({
    id,
    newsletterId: 1,
    status,
    emails: status === 'done' ? [...readers] : null,
    scheduledAt: now() - hoursAgo * HOUR,
    updatedAt: now() - hoursAgo * HOUR + 40,
    htmlBody: status === 'done' ? '<h1>The week on board</h1><p>Calm seas, and two new colleagues.</p>' : null,
    subjectText: status === 'done' ? 'The week on board' : null,
  })
  // Due 15 and 8 days ago, right now and in six days: a new job has to keep to this order of time.
  return [job(1, 15 * 24), job(2, 8 * 24), job(3, 0, 'running'), job(4, -6 * 24, 'scheduled')]
}
