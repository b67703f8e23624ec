/*
 * Builds small HTML pages, mostly from fixed texts, with a duty roster and a lunch heading that
 * follow the clock. text() and table() insert their strings as they are, so a literal & or < has
 * to come in as an entity. The clock is read when createServicePages is called: a caller that
 * keeps the result past midnight still holds the old day.
 */
import { now } from '../now.ts'

const text = (words: string) => `<p>${words}</p>`

/** The first value of a row names it. */
const table = (rows: string[][], names?: string[], current?: number) => {
  const head = names && `<thead><tr>${names.map((name) => `<th scope="col">${name}</th>`).join('')}</tr></thead>`
  // The first value becomes the row's header, so names needs a heading for that column too: three
  // names for rows of three. Without current no row is marked, since no index equals undefined.
  const lines = rows.map(([name, ...values], at) => {
    const cells = values.map((value) => `<td>${value}</td>`).join('')
    return `<tr${at === current ? ' aria-current="date"' : ''}><th scope="row">${name}</th>${cells}</tr>`
  })
  return `<table>${head ?? ''}${lines.join('')}</table>`
}

const today = () =>
  new Date(now() * 1000).toLocaleDateString('en-GB', { weekday: 'long', day: 'numeric', month: 'long' })

const watchkeepers = ['Ben Okafor', 'Aino Berg', 'Idris Dahl', 'Eva Brandt', 'Bao Costa', 'Dina Kaya']

/** Who looks after the quay in Kiel, from Monday to Sunday. */
function roster() {
  const today = new Date(now() * 1000)
  // getDay() counts from Sunday as 0. The shift makes Monday 0 and Sunday (0 + 6) % 7 = 6, which
  // is also the index of today's row in the table.
  const weekday = (today.getDay() + 6) % 7
  const days = Array.from({ length: 7 }, (_, at) => {
    // A copy, because setDate changes its own object and the other days are still counted from
    // today.
    const day = new Date(today)
    // Numbers outside the month roll over: on Thursday the 1st, Monday is 1 + 0 - 3 = -2, which is
    // three days before the 1st.
    day.setDate(today.getDate() + at - weekday)
    const name = day.toLocaleDateString('en-GB', { weekday: 'short', day: 'numeric' })
    // The late watch is three places on from the early one, round a list of six, so nobody has
    // both on one day. Sunday takes 6 % 6 = 0 and 9 % 6 = 3, the same pair as Monday.
    return [name, ...[at, at + 3].map((place) => watchkeepers[place % watchkeepers.length]!)]
  })
  return text('The quay in Kiel, this week') + table(days, ['Day', 'From 6:00', 'From 14:00'], weekday)
}

/** What the services around the client show now, by the names that end their addresses: a title, and HTML. */
export const createServicePages = (): Record<string, [title: string, content: string]> => ({
  roster: ['Duty roster', roster()],
  lunch: [
    "Today's lunch",
    text(`${today()}, on the quay`) +
      table([
        ['Fish soup', 'with dill and rye bread', '€6'],
        ['Dumplings', 'with mushrooms, no meat', '€5'],
        ['Pancakes', 'with stewed apples', '€4'],
        ['Buns', 'with cinnamon, all day', '€2'],
      ]),
  ],
  weather: [
    'Weather at sea',
    text('Today until midnight: a fresh breeze off Norway, calm in the east') +
      table(
        [
          ['Kiel', 'South-west 4', '0.5 m'],
          ['Gothenburg', 'West 4', '0.5 m'],
          ['Oslo', 'South-west 5', '1 m'],
          ['Bergen', 'West 5', '2 m'],
          ['Turku', 'South 2', 'None'],
        ],
        ['Off', 'Wind', 'Waves'],
      ),
  ],
  log: [
    'Bridge log',
    text('MS Polaris, on her last crossing') +
      table([
        ['6:00', 'Left Kiel with 412 passengers. Wind from the south-west.'],
        ['8:00', 'Dmitri Halonen takes over the watch.'],
        ['9:40', 'Drill “man overboard”: back on board after six minutes.'],
      ]),
  ],
  training: ['Training', text('You are up to date. The next first aid course starts in spring.')],
  parking: ['Parking', text('There are 14 free places behind the check-in hall in Kiel.')],
  payslips: ['Payslips', text('Your next payslip comes on the last working day of the month.')],
  charts: ['Sea charts', text('All charts on board are up to date.')],
  tides: ['Tides', text('High water in Bergen is at 5:20 and 17:45, low water at 11:30 and 23:50.')],
  oldtides: ['Tides of last year', text('The highest water of last year came to Bergen in November: 1.9 m.')],
  calendar: ['Port calendar', text('No ship is expected out of turn this week.')],
  archive: ['Harbour archive', text('Nothing found. What is older than 1995 is on paper: ask Dmitri Halonen.')],
  news: ['Port news', text('The north quay is closed on Thursday, from 8:00 to noon.')],
  dashboard: ['Fleet dashboard', text('37 of 40 ships are on time, two are late, and MS Aurora is in the dry dock.')],
  old: ['Old timetable', text('This timetable has ended. The new one hangs on every quay.')],
  pd_test_control: ['Presentation', text('Nobody has asked for a presentation of this boat yet.')],
  metrics_presentations: ['Presentations', text('No presentations were sent this month.')],
})
