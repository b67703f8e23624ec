/**
 * Supplies the wording of the crew's posts, as pairs with the title first and the text second.
 * `createTeller` returns a function that keeps a count for each folder, picks the next pair from
 * it, and fills the placeholders with places that move on from round to round. Nothing is left to
 * chance: the same calls in the same order give the same posts, and a call more or less for a
 * folder shifts what follows there. The folder's name must be a key of `postTexts`, letter for
 * letter.
 */
type Text = [title: string, text: string]

/**
 * What the crew writes about, by the name of the folder. `{port}`, `{ship}`, `{day}` and `{date}` stand for the same in the
 * title and in the text, and change from post to post.
 */
export const postTexts: Record<string, Text[]> = {
  General: [
    [
      'Harbour notes of {date}',
      'All berths in {port} are in use, and the crane is back. Two coaches come at noon: please keep lane 1 free.',
    ],
    [
      'New check-in desk in {port}',
      'It stands next to the lifts and takes passengers with bicycles. The old one stays open until {day}.',
    ],
    [
      'Berth 4 in {port} closed until {day}',
      'The harbour is dredged there. {ship} moves to berth 6, which is five minutes further on foot.',
    ],
    [
      'Fog off {port}: expect delays',
      'Until {day} we reckon with up to forty minutes. Please tell passengers the new time, never just “soon”.',
    ],
    [
      'The staff car park in {port} moves',
      'From {day} it is behind the terminal. Your badge opens the barrier as before.',
    ],
    [
      'Thank you, {port}: 2,400 cars in one night',
      'Nobody waited longer than half an hour. Whoever was on shift has a breakfast coming.',
    ],
    [
      'Three new colleagues in {port}',
      'They start on {day} at the ticket desk. Say hello, and show them where the good coffee is.',
    ],
    ['Shore power for {ship}', 'In {port} she now switches her engines off. The neighbours have already sent flowers.'],
    [
      'Storm warning for {port}',
      'On {day} it blows with force nine. Loose things on the quay go inside the evening before.',
    ],
    [
      'New jackets arrive in {port}',
      'They are warmer, and have a pocket for the radio. Pick up yours from {day} on, with your old one.',
    ],
    [
      'The lift in {port} is out of order',
      'A part has to come from abroad. Until {day} colleagues in reception help passengers with the ramp.',
    ],
    [
      'Visitors from the ministry in {port}',
      'Twelve people want to see how we load lorries. They come on {day} and wear yellow vests.',
    ],
  ],
  Timetables: [
    [
      '{ship} leaves {port} 20 minutes earlier',
      'This holds from {day} on, so that she meets the tide. Check-in closes earlier by as much.',
    ],
    ['Extra sailings to {port}', 'Over the holidays {ship} sails twice a day. The crew list is with the duty office.'],
    [
      'Night ferry to {port} pauses',
      'For two weeks she is in the yard. Passengers who have booked get a cabin on {ship}.',
    ],
    [
      'The afternoon ferry waits for the train to {port}',
      'Up to a quarter of an hour, if the guard calls us. The number is on the bridge of {ship}.',
    ],
  ],
  Policies: [
    [
      'Rest hours on board {ship}',
      'Ten hours in any day, and one stretch of at least six. Whoever swaps a watch writes it into the list.',
    ],
    [
      'Passenger data at the desk in {port}',
      'We ask for what the booking needs, and for nothing else. Lists on paper go into the locked bin.',
    ],
    [
      'Pets on the car deck of {ship}',
      'Dogs may stay in the car for an hour. After that a steward takes their owners down.',
    ],
    ['Lost property in {port}', 'We keep it for three months. Keys, papers and teddy bears are looked after first.'],
    ['Travel expenses between {port} and home', 'Keep the receipt, take a photo of it, and send it within a month.'],
  ],
  Drills: [
    [
      'Fire drill on {ship}',
      'We start on the car deck and finish with coffee. New colleagues go with somebody who knows the way.',
    ],
    [
      'Man overboard: exercise off {port}',
      'The dummy is called Olaf and weighs eighty kilos. The record stands at four minutes.',
    ],
    [
      'Lifeboat drill with the coastguard of {port}',
      'Both boats of {ship} go into the water. Dress warmly, and leave your phone on board.',
    ],
    ['First aid evening in {port}', 'A doctor shows what to do until she comes. There is soup afterwards.'],
  ],
  Courses: [
    [
      'Basic safety for {ship}',
      'The refresher for everybody who has sailed for more than two years. It takes 40 minutes.',
    ],
    [
      'Leading passengers to the lifeboats of {ship}',
      'Where to stand, what to say, and how to stay calm when nobody else does.',
    ],
    [
      'Dangerous goods on the car deck of {ship}',
      'What the orange plates mean, and which lorries never stand side by side.',
    ],
    ['Radio operation off {port}', 'Channels, call signs, and the words that everybody understands.'],
    ['Lifting without back pain on {ship}', 'Ten exercises, and a better way to carry crates up the stairs.'],
  ],
  Noticeboard: [
    [
      'Who found a blue thermos on {ship}?',
      'It has a dent and my name in it. I left it on deck 7, and miss it every morning.',
    ],
    [
      'Two rowing machines for {ship}',
      'They stand in the gym, next to the window. Rowing at sea feels odd for a minute, then it is great.',
    ],
    [
      'Photos of the summer party in {port}',
      'There are 140 of them on the screen in the mess. If you would like one taken down, tell me.',
    ],
    [
      'Carpool from {port} for the early shift?',
      'I drive at a quarter to five and have three seats free. Music is up to whoever sits in front.',
    ],
    ['The coffee machine in {port} is back', 'It now makes tea as well, whether you have asked for it or not.'],
    [
      'Swap: my {day} night on {ship} for any morning',
      'My daughter has a concert. I take two of your mornings, if you like.',
    ],
    ['Best fish soup in {port}?', 'My parents come to visit, and the place on the quay has closed. I count on you.'],
    [
      'Ten years on {ship}: congratulations, Goran!',
      'There is cake in the mess from three o’clock, and a song that we have practised.',
    ],
    [
      'Children’s bicycle to give away in {port}',
      'Red, with a bell, for about six years. It has been around the harbour a hundred times.',
    ],
    [
      'Language evening on {ship}',
      'Danish for those who speak German, and the other way round. Every {day}, with biscuits.',
    ],
    ['Book shelf in the mess of {ship}', 'Take one, leave one. Somebody has already left eleven about submarines.'],
    ['Moving to {port}: who can lend a trolley?', 'Just for {day}, and for one very heavy sofa. Pizza is on me.'],
    [
      'A seal on the slipway in {port}',
      'She is healthy, says the vet, and just likes it there. Please walk around her.',
    ],
    ['Running group in {port}', 'Five kilometres along the water, slow enough to talk. We start at the gate on {day}.'],
    ['New plants for the bridge of {ship}', 'They need water once a week, and no advice. The list hangs next to them.'],
    ['Found: one left glove in {port}', 'Grey wool, hand-knitted, clearly loved. It waits at reception.'],
  ],
  Clubs: [
    [
      'The sailing club is in {port} again',
      'Two boats, twelve places, and a cook who gets seasick. Write below if you would like to come.',
    ],
    ['Chess on {ship}, who is in?', 'The board is magnetic, so the weather is no excuse.'],
    ['The book club meets in {port}', 'On {day} we talk about the one with the whale. Having read half of it is fine.'],
  ],
  Choir: [
    ['Rehearsal in {port} moves to {day}', 'The hall is taken by the dentists. Same time, warm voices.'],
    [
      'Sea shanties: vote for {port}',
      'Three songs fit into the programme. Write down your favourite, and which voice you sing.',
    ],
    ['We sing on {ship}', 'On {day} at six, on the stairs of the main hall. Dark clothes, something red.'],
  ],
  Football: [
    ['Five-a-side against {port}', 'They have a new goalkeeper, we have new shirts. Kick-off is on {day} at six.'],
    ['Who drives to {port} on {day}?', 'We need two more cars, or one very patient bus driver.'],
    ['Training moves to the hall in {port}', 'The small pitch is under water. Bring shoes with light soles.'],
  ],
  'Get-togethers': [
    ['Crew barbecue in {port}', 'We bring the fire and the salads, you bring what goes on the grill.'],
    ['Quiz night on {ship}', 'Teams of four. The questions are about the sea, the ports, and the boatswain’s dog.'],
    ['Family day in {port}', 'Show your family where you work. There are life jackets in all sizes.'],
    ['Board games on {ship}', 'From seven until the last one has won. New games are welcome.'],
    ['Breakfast for the night shift of {port}', 'Pancakes from six o’clock, for everybody who is still awake.'],
  ],
  'Rooms to let': [
    ['Sunny room near the harbour in {port}', 'Quiet, furnished, ten minutes by bike from the terminal.'],
    ['Holiday flat in {port} for colleagues', 'It sleeps four, and the sauna takes six. Weekends go first.'],
    ['Shared house in {port} has a room free', 'We are three, all at sea in turns. You will mostly live with the cat.'],
  ],
  'IT help': [
    [
      'The printer on {ship} is offline',
      'It worked yesterday, and I have restarted it twice. The bill of lading has to be on paper.',
    ],
    ['The duty roster in {port} shows last week', 'On my phone it is right, on the screen in the mess it isn’t.'],
    ['No Wi-Fi in the crew mess of {ship}', 'The cabins are fine. It stopped after the storm on {day}.'],
    ['Cash desk 3 in {port} wants a new password', 'It wants one every morning, and then forgets it.'],
  ],
  'Route news': [
    [
      'The {port} line in numbers, {date}',
      'Nine in ten ferries were on time. Bicycles are up by a third, and so is cake.',
    ],
    [
      '{ship} takes over the {port} line',
      'From {day} she sails there every day. She has forty cabins more, and a quieter dining room.',
    ],
    [
      'What passengers say about the {port} line',
      'They like the view and the crew, in this order. They would like breakfast earlier.',
    ],
    [
      'School classes on the way to {port}',
      'Six of them sail with us on {day}. {ship} has opened the small cinema for them.',
    ],
    ['A new quay for the {port} line', 'It saves us two turns and seven minutes. {ship} tries it first.'],
    ['More room for lorries to {port}', 'On {day} the lower deck of {ship} is theirs alone. Cars go up the ramp.'],
    ['Fewer plastic cups on the {port} line', 'Passengers get a mug and bring it back, nearly always.'],
  ],
  Films: [
    ['Into {port} in 90 seconds', 'Filmed from the bridge of {ship}, on a morning without a cloud.'],
    ['One night on the bridge of {ship}', 'Four people, two thermos flasks, and the lights of {port}.'],
    ['How {ship} is loaded', 'Three hundred cars in forty minutes, seen from above.'],
    ['A winter morning in {port}', 'Ice on the ropes, steam on the water, and the first ferry.'],
  ],
  Talks: [
    [
      'Batteries at sea: lessons from {port}',
      'What a ferry needs to cross without a drop of oil, and what she still lacks.',
    ],
    [
      'Reading the ice off {port}',
      'White, grey or black: a pilot tells which one carries, and which one only looks so.',
    ],
    ['The lights of {port}', 'Why each lighthouse has a rhythm of its own, and who once had to count it.'],
    ['Whales off {port}', 'Who they are, where they go, and what to do when one swims ahead of us.'],
    [
      'Sleep on shifts: an evening in {port}',
      'A doctor explains why four hours can be enough, and when they never are.',
    ],
  ],
  Orders: [
    ['Update the sea charts of {ship}', 'The corrections are on the server. The sandbank off {port} has moved again.'],
    [
      'Confirm the watch list for {day}',
      'Two names are still missing. {ship} sails with three officers or not at all.',
    ],
    ['Renew the pilot permit for {port}', 'It ends this month. The form is in the blue folder.'],
  ],
  'Port calls': [
    ['{ship} calls at {port}', 'Two hours for fuel and stores. The agent waits on the quay.'],
    ['Pilot change off {port}', 'The boat comes to the port side. Please rig the ladder on {ship} in time.'],
    ['{ship} shelters in {port}', 'She waits there for the wind to drop, and leaves with the next tide.'],
  ],
  Logs: [
    ['{ship}, night to {date}', 'Calm sea, wind from the south-west, nothing out of the ordinary.'],
    ['{ship} to {port}, {date}', 'Left on time, arrived five minutes early. Two dolphins off the bow.'],
  ],
  Private: [
    ['Your shifts on {ship}', 'I have put you down for the mornings, as you asked. Is {day} all right, too?'],
    ['Keys for the office in {port}', 'They are in the drawer below the map. The small one is for the letter box.'],
    ['Thank you for {day}', 'Without you {ship} would still lie in {port}. I owe you a dinner.'],
    ['Can you stand in on {day}?', 'It is the early watch on {ship}. I could take yours next week.'],
  ],
  Repairs: [
    ['Bow thruster of {ship} vibrates', 'Only above half power, and only to port. We can sail, but not for long.'],
    ['Car deck lift on {ship} is stuck', 'It stops a hand’s breadth too low. The ramp still works.'],
    ['Cold store on {ship} too warm', 'Plus six since last night. The fish has moved to the galley.'],
    ['Door 7 on {ship} leaks', 'A cup of water on each crossing. The seal looks older than I am.'],
  ],
  Maintenance: [
    ['Change the oil filters of {ship}', 'The new ones are in store 2. Please write the hours on the old ones.'],
    ['Parts list for the dry dock in {port}', 'Everything that {ship} needs has to be on it by {day}.'],
    ['Test the fire pumps of {ship}', 'Both of them, ten minutes each, with the hoses out.'],
  ],
}

/**
 * The lengths 8, 7 and 5 have no common divisor, and that matters because one number picks from
 * all three lists. Port and ship therefore meet again as a pair after 8 × 7 = 56 steps, and all
 * three together after 280. With eight ships, Kiel would be tied to MS Polaris for good. The keys
 * are the words that stand in braces in the texts, so a new placeholder needs a list here.
 * `{date}` has none, since it comes from the time of the post.
 */
const places = {
  port: ['Kiel', 'Gothenburg', 'Oslo', 'Turku', 'Klaipeda', 'Bergen', 'Rostock', 'Visby'],
  ship: ['MS Polaris', 'MS Aurora', 'MS Vega', 'MS Capella', 'MS Sirius', 'MS Borealis', 'MS Altair'],
  day: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'],
}
/**
 * Gives a day and a month without the year, such as “5 March”. No time zone is set, so the one of
 * the runtime applies, and a post from around midnight can show a different date on another
 * machine. It is made once and shared, since setting up a formatter costs far more than using it.
 */
const dates = new Intl.DateTimeFormat('en-GB', { day: 'numeric', month: 'long' })

/** Goes through the texts of each folder in turn, each time about other places: hardly a title comes twice. */
export function createTeller() {
  // How many posts have been told so far, by folder. It belongs to one teller: a second call of
  // `createTeller` starts from zero and tells the same stories again, so posts that shouldn't
  // repeat one another have to come from the same teller. Folders don't influence each other, and
  // posts in one leave the sequence of another as it was.
  const told: Record<string, number> = {}
  // The time is in seconds and is multiplied by 1000 for the formatter. It touches nothing but
  // `{date}`: which text comes next depends on the number of calls, not on how old the post is.
  // Posts may thus be told in an order other than that of their dates.
  return (folderName: string, time: number) => {
    // The exclamation mark is a promise to the compiler and checks nothing at run time. For a
    // folder without texts this is undefined, and the call fails a few lines below, where the
    // length is read. An empty list fails as well: a remainder by zero is no number, and there is
    // no text at such a place. A new folder therefore needs at least one pair before a post can be
    // told in it.
    const texts = postTexts[folderName]!
    const count = told[folderName] ?? 0
    // Stored before the text is put together, so the next call for this folder goes on with the
    // following pair. `count` keeps the old value, which the lines below work with; the first post
    // of a folder thus has 0 and gets the first pair.
    told[folderName] = count + 1
    // Goes through the list from the start and begins again at its end. With the twelve texts of
    // General, the posts 0 to 11 take one each, and post 12 returns to the harbour notes.
    const topic = count % texts.length
    // Moves the places on by one for each text and by one more for each round. Without the first
    // part, all posts of a round would name the same port; without the second, a text would come
    // back word for word. The storm warning is topic 8 of General: post 8 has turn 8 and warns
    // Kiel, as 8 % 8 is 0, and post 20 has turn 9 and warns Gothenburg. Kiel has its turn again 96
    // posts later. Titles with nothing but a day repeat sooner: the watch list in Orders, a folder
    // of three, does so after 15 posts.
    const turn = topic + Math.floor(count / texts.length)
    // Title and text are filled with the same `turn`, so a ship named in both is the same ship.
    // The pattern takes whatever word stands in braces, and the type given to `place` is not
    // checked against the texts: a misspelt placeholder finds no list in `places` and throws.
    // `{day}` comes from its list like the ports do and has nothing to do with the time, so it
    // need not fit the `{date}` beside it. The replacement is a function, and what it returns is
    // inserted literally.
    const [title, text] = texts[topic]!.map((each) =>
      each.replace(/\{(\w+)\}/g, (_, place: keyof typeof places | 'date') =>
        place === 'date' ? dates.format(1000 * time) : places[place][turn % places[place].length]!,
      ),
    )
    // `map` turns the pair into an ordinary array, so the compiler no longer knows that two
    // strings are in it; the pairs in `postTexts` see to that. The text is wrapped in an array of
    // one. `topic` is the place of the pair in its folder's list and stays the same whichever port
    // or ship was filled in, so it tells which story a post is about, but just together with the
    // folder's name. Reordering a list changes it.
    return { title: title!, text: [text!], topic }
  }
}
