/**
 * Holds the descriptions of rooms as HTML, keyed by room id, with a small helper that wraps each
 * line in a list item: two lines, `a` and `b`, give `<ul><li>a</li><li>b</li></ul>`. Lines go in
 * unescaped, so they may contain markup, and a literal `&` or `<` has to be written as an entity.
 * `createRooms` looks each room up here and stores the text as `roomDetails`. A room without an
 * entry, such as 3, gets none from here, and a room that brings its own `roomDetails`, such as 14,
 * keeps that one, even if an entry is added.
 */
const list = (...lines: string[]) => `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`

/** What the owners of a room tell about it, by the room's id. The others leave that to their posts. */
export const roomTexts: Record<number, string> = {
  1: `<p>What is new on our quays, and what it means for those who work there.</p>
    <h3>What you find here</h3>
    ${list('Halls and desks that open, move or close', 'Delays, before the passengers ask', 'The harbour notes')}
    <h3>Questions?</h3>
    <p>Write below the post, or ask <strong>Ben</strong> in the office in Kiel.</p>`,
  2: `<p>Everything that keeps us and our passengers safe.</p>
    <h3>In an emergency</h3>
    <p><strong>Call the bridge first</strong>, then write here.</p>
    <h3>For all other days</h3>
    ${list('The rules, each to be confirmed once a year', 'The drills: say whether you come', 'The courses, also for those ashore')}`,
  4: `<p>Here everybody meets: those on board, those ashore, and those who are about to change.</p>
    <h3>What belongs here</h3>
    ${list('Clubs, choirs and matches', 'Rooms to let between two shifts', 'Whatever the coffee machine in Oslo is up to')}
    <h3>What doesn’t</h3>
    <p>Shifts and timetables have rooms of their own. For a broken laptop, the folder <em>IT help</em> is quickest.</p>`,
  5: `<p>Routes, departures and what becomes of them in winter.</p>
    <h3>When they change</h3>
    ${list('In March, for the summer', 'In October, for the winter', 'In a storm, within the hour')}`,
  6: '<p>Orders, watches and port calls of MS Polaris. Whoever takes over a watch reads here first.</p>',
  7: '<p>What runs, what rattles and what we are waiting for. Please write down every repair, however small.</p>',
  8: '<p>Which ship is in the dock, for how long, and what the inspectors have found.</p>',
  9: '<p>Found something on board? Write where and when. After four weeks it goes to the office in Turku.</p>',
  10: '<p>Tell us what your ship or your office needs. We answer within two working days.</p>',
  13: '<p>How we do things, written by those who do them. Whatever is missing or wrong: change it.</p>',
  16: `<p>From the first knot to the first regatta. You need no boat and no experience, only warm clothes.</p>
    <p>Begin with the lessons under <strong>Homework</strong>, then come to the evenings on the water.</p>`,
}
