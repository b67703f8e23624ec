/** A post that somebody took their time for. */
export interface Story {
  /**
   * Has to be the id of a folder that writePosts can use: its room has members, and postTexts has
   * an entry for its name. Any other id raises no error there; the story simply lands in a folder
   * drawn at random. The folder also settles the room and the form, and with the form which
   * generated properties the post gets. The age comes from the place in the list and not from a
   * field: index 0 is 240 seconds old with id 100, index 2 is 240 + 3000 + 520 = 3760 seconds old
   * with id 98. Inserting a story therefore moves those after it to other ids and times.
   */
  folderId: number
  /** The author. */
  userId: number
  /**
   * Goes into the post's content character for character, neither escaped nor decoded, so an
   * entity written here is still an entity there. Title and text come as a pair: with a story,
   * writePosts does not ask its teller for either, and the topic stays 0, which in a training
   * folder would give the course id course-1. The paragraphs are joined with an empty one between
   * them and wrapped once on the outside, so two of them, A and B, become A, a blank line and B.
   * They should not bring paragraph tags of their own, though inline markup such as strong is
   * fine.
   */
  title: string
  /** Its paragraphs, as HTML. */
  text: string[]
  /** Of the folder with the tenant's photos. */
  photo?: string
  /**
   * Left out, it means not featured: writePosts takes this value as it is for a story, and draws a
   * chance of one in 24 just for posts without one. The same split holds for the number of
   * comments and for the cover, which for a story is its photo or else a drawing chosen by the
   * post's id. Since a story skips those draws, and they share one generator with the rest, adding
   * or removing a story also changes what the invented posts after it look like.
   */
  featured?: boolean
  /** What readers say below: a remark, what the author answers, and so on. */
  conversations?: string[][]
  /**
   * Laid over the generated properties of the folder's form, so a key given here wins and the
   * others stay. The listing of a room in Kiel sets bedrooms, baths and price to 1, 1 and 480,
   * while its status is still drawn. Three keys take another way: datetime, dueDate and priority
   * are lifted out and become fields of the form instead of properties. A status that stands for
   * what readers answered, such as Completed on a task, turns into their answers, and the post
   * itself goes back to the first status of its form.
   */
  typeSpecificProps?: Record<string, unknown>
}

/** The latest posts of the tenant, the newest first: a bit of everything. */
export const stories: Story[] = [
  {
    folderId: 1,
    userId: 10,
    title: 'The new check-in hall in Bergen is open',
    text: [
      'After fourteen months of dust and detours the doors are open. Passengers on foot check in downstairs; cars keep lane 3, as before.',
      '<strong>For all who work there:</strong> your badge opens the side entrance next to the bicycle racks. The old container office closes on Friday, so please take your mugs home.',
      'Thanks to @ada @ben @chiara @dmitri @eva and @farid for carrying all those boxes!',
    ],
    photo: 'harbour',
    conversations: [
      [
        'Is there a place to dry wet jackets?',
        'Behind the lockers. It is wonderfully warm there.',
        'Best news of the week.',
      ],
      ['The signs are lovely. Who drew the little ships?', 'Mateo from the workshop, in his lunch breaks.'],
      ['My first passenger asked whether this is the airport.'],
    ],
  },
  {
    folderId: 11,
    userId: 4,
    title: 'Fire drill on MS Polaris, with smoke this time',
    text: [
      'The theatre has lent us its smoke machine for deck 5. It smells of vanilla and harms nobody, but you won’t see your own hand.',
      'Meet at muster station B in working clothes. Whoever is new on board goes with somebody who isn’t.',
    ],
    conversations: [
      ['Do we wear the breathing gear?', 'Two of you do. The others lead the passengers out.'],
      ['I play the passenger who looks for his dog.'],
    ],
  },
  {
    folderId: 2,
    userId: 6,
    title: 'The night ferry to Oslo leaves at 21:30 from Monday',
    text: [
      'That is twenty minutes later than today, so that the last train from the south still makes it. She arrives at 8:15, as before.',
      'Check-in closes at 21:00. The printed timetables come next week; until then the one online is right.',
    ],
  },
  {
    folderId: 14,
    userId: 96,
    // as HTML, as older posts were stored
    title: 'R&amp;D: the hybrid drive, one winter on',
    text: [
      '1,900 crossings, 31 % less fuel and one very stubborn pump: the hybrid drive of MS Aurora has seen its first winter.',
      'In port she now runs on batteries alone. The neighbours say that they only notice us by the gulls.',
    ],
  },
  {
    folderId: 19,
    userId: 2,
    title: 'One day at sea, in 60 seconds',
    text: ['No time for a cruise? Then sail along for a minute.'],
  },
  {
    folderId: 1,
    userId: 5,
    title: 'Nebel vor Kiel: so sagen wir Verspätungen an',
    text: [
      'Bis Donnerstag bleibt es grau. Nennt den Fahrgästen bitte immer die neue Abfahrtszeit, und nie nur „in Kürze“.',
      'Die Ansagen auf Deutsch, Englisch und Dänisch liegen am Schalter. Danke für eure Geduld: Die Leute merken das.',
    ],
    photo: 'fog',
    conversations: [
      ['Gilt das auch für die Frühschicht?', 'Ja, ab der ersten Fähre um 6:40 Uhr.', 'Alles klar, danke!'],
      ['So ein schönes Bild. Darf das in die Kantine?', 'Gerne!'],
    ],
  },
  {
    folderId: 21,
    userId: 2,
    title: 'Update the sea charts before we leave Turku',
    text: [
      'Corrections 48 to 51 are on the server. The sandbank west of the fairway has moved again, by a good forty metres.',
      'Please tick this off here, and sign the chart log.',
    ],
  },
  {
    folderId: 16,
    userId: 37,
    title: 'Room with a view of the ferries, in Kiel',
    text: [
      '18 square metres, furnished, ten minutes by bike from the terminal. You hear the horn at half past six, and after a week you don’t.',
      'I sail on MS Vega for half a year, and would like to come back to living plants.',
    ],
    photo: 'room',
    typeSpecificProps: { bedrooms: 1, baths: 1, price: 480 },
  },
  {
    folderId: 24,
    userId: 4,
    title: 'Cold store on MS Aurora two degrees too warm',
    text: [
      'Since last night it stays at plus six. The fish is in the galley’s own fridge, and the night shift has taken care of the ice cream.',
      'It looks like the seal of the door. A new one is on its way.',
    ],
  },
  {
    folderId: 18,
    userId: 113,
    title: 'Klaipeda line: what the first month tells us',
    text: [
      '41,200 passengers, 96 % of all departures on time, and 212 bicycles: more than on all other lines together.',
      'What people wish for most is an earlier breakfast. From Monday the restaurant opens at 5:45.',
    ],
  },
  {
    folderId: 15,
    userId: 78,
    title: 'Farewell to MS Capella, with fish soup',
    text: [
      'Thirty-one years, four captains, one engine. Before she leaves us, all of her decks are open to colleagues and their families.',
      'The galley cooks soup for everybody. If you have a photo from the early days, bring it along.',
    ],
    conversations: [
      ['I was on her first crossing, and still have the menu of that night!', 'Then the soup had better be as good.'],
      ['Are children welcome?', 'Of course. They may sound the horn, once each.'],
    ],
  },
  {
    folderId: 20,
    userId: 126,
    title: 'What a lighthouse keeper knows',
    text: [
      'Solveig Nes has kept a light for 22 years, eleven of them alone with a cat. She talks about weather, patience, and cooking with what the boat brings.',
      'Half an hour, and then your questions.',
    ],
    photo: 'night',
  },
  {
    folderId: 71,
    userId: 121,
    title: 'Zwei Bässe gesucht, Seekrankheit kein Hindernis',
    text: [
      'Unser Chor hat elf Soprane und genau einen Bass, und der fährt ab Mittwoch zur See.',
      'Wir proben dienstags um 18 Uhr im Speisesaal der MS Vega. Noten lesen muss niemand.',
    ],
    conversations: [
      ['Ich habe seit der Schule nicht gesungen. Zählt das?', 'Das ist sogar von Vorteil.', 'Dann bis Dienstag!'],
    ],
  },
  {
    folderId: 14,
    userId: 59,
    title: 'Who else saw the northern lights last night?',
    text: [
      'Half past two, off the Norwegian coast, and suddenly the whole deck was green. We switched off the outside lights for ten minutes, and nobody said a word.',
      'A colleague took this from the shore, with a phone and a steady railing. We are the dots on deck: @greta @kofi.eriksen and @lena.berg in pyjamas.',
    ],
    photo: 'aurora',
    featured: true,
    conversations: [
      ['I slept through it. Again.', 'Next time we knock.'],
      ['Goosebumps. Is that us, in the middle?', 'Yes, on our way home.'],
    ],
  },
  {
    folderId: 7,
    userId: 17,
    title: 'Five to four against the Oslo harbour team',
    text: [
      'They led three times. Then Farid hit the top corner with what he calls a pass.',
      'The return match is on the small pitch, as soon as somebody has mended the net.',
    ],
  },
  {
    folderId: 18,
    userId: 63,
    title: 'A winter stop in the fjord, on trial',
    text: [
      'Until the end of March the morning ferry stops at the village pier for ten minutes. 300 people live there, and the next bridge is 70 kilometres away.',
      'Please have the small gangway ready: that pier is lower than ours.',
    ],
    photo: 'winter',
    featured: true,
    conversations: [['They have asked whether we bring the newspaper, too.', 'We do, and fresh rolls.']],
  },
  {
    folderId: 17,
    userId: 89,
    title: 'Wi-Fi or coffee: MS Sirius can’t have both',
    text: [
      'Since the new coffee machine came, the crew mess has no Wi-Fi. Unplug it, and the Wi-Fi is back.',
      'For now we have voted for the coffee. Can somebody look at the cables?',
    ],
  },
  {
    folderId: 14,
    userId: 101,
    title: 'Dreißig Jahre auf See: Danke, Henrik!',
    text: [
      'Angefangen hat er als Decksmann auf der Capella, mit geliehenen Stiefeln. Heute fragt ihn jeder Kapitän nach dem Wetter.',
      'Am Freitag gibt es um 15 Uhr Kuchen in der Messe. Die Stiefel hat er übrigens noch.',
    ],
  },
  {
    folderId: 15,
    userId: 133,
    title: 'Family day on board MS Borealis',
    text: [
      'Show those at home where you are when you aren’t there: the bridge, the engine, and the best hiding place on deck 8.',
      'There are pancakes, and life jackets in all sizes.',
    ],
  },
  {
    folderId: 3,
    userId: 71,
    title: 'The club boat is free at weekends',
    text: [
      'She has new sails, a dry cabin, and a list on the door of the boathouse. Write your name on it, take a friend along, and bring her back with full water tanks.',
      'New to sailing? Ask for Goran, who has taught half of the harbour.',
    ],
    photo: 'summer',
    featured: true,
  },
]
