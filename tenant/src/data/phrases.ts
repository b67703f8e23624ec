/** The client's texts by phrase id: English first, then German. */
const phrases: Record<string, [english: string, german: string]> = {
  about_us: ['About Us', 'Über uns'],
  about_us_blurb: [
    '<p>The crew that keeps the ferries running.</p>',
    '<p>Die Leute, die die Fähren in Fahrt halten.</p>',
  ],
  agree_terms: ['I agree to the ', 'Ich stimme zu: '],
  all_open_select: ['All open', 'Alle offenen'],
  analytics_select: ['Analytics', 'Auswertung'],
  back_arrows: ['<< Back', '<< Zurück'],
  contact_you_shortly: ['Thank you! We will be in contact shortly.', 'Danke! Wir melden uns in Kürze.'],
  dashboard_page: ['Dashboard page', 'Übersichtsseite'],
  details_select: ['Details', 'Details'],
  email: ['Email', 'E-Mail'],
  employee_id_or_email: ['Employee ID or email', 'Personalnummer oder E-Mail'],
  enter_email_reset: [
    "Please enter your email address and we'll email you details to reset your password.",
    'Bitte gib deine E-Mail-Adresse ein: Wir schicken dir, was du zum Zurücksetzen des Passworts brauchst.',
  ],
  enter_password: ['Please enter a password to login.', 'Bitte gib zum Anmelden ein Passwort ein.'],
  enter_valid_username: [
    'Please enter a valid username/email and password',
    'Bitte gib einen gültigen Benutzernamen oder eine E-Mail-Adresse und ein Passwort ein',
  ],
  events_select: ['Events', 'Termine'],
  find_app_empty_list: ['No apps found for this user or email', 'Keine Apps für diesen Benutzer oder diese E-Mail'],
  find_app_list_label: ['Select your address', 'Wähle deine Adresse'],
  find_app_no_apps: [
    'Sorry, we could not find your app. Please try again or contact help@nordlicht.example',
    'Leider haben wir deine App nicht gefunden. Versuche es noch einmal oder schreibe an help@nordlicht.example',
  ],
  find_my_app: ['Find My App', 'Meine App finden'],
  get_access: ['Get Access', 'Zugang erhalten'],
  help_desk_select: ['Help desk', 'Helpdesk'],
  how_can_we_help: ['How can we help?', 'Wie können wir helfen?'],
  invalid_hexadecimal_error: [
    '%{color} is not a colour that can be shown.',
    '%{color} ist keine Farbe, die sich zeigen lässt.',
  ],
  join: ['Join', 'Beitreten'],
  join_now: ['Join Now', 'Jetzt beitreten'],
  log_in: ['Log In', 'Anmelden'],
  login_as_guest: ['Login as Guest', 'Als Gast anmelden'],
  login_confirm_password: ['Confirm your password', 'Passwort bestätigen'],
  login_error_message: [
    'We could not sign you in. Please check your user name and password.',
    'Die Anmeldung ist fehlgeschlagen. Bitte prüfe Benutzername und Passwort.',
  ],
  login_error_remote_password_reset: [
    'We are unable to reset your password. Your account is managed by IT, please contact IT for assistance.',
    'Wir können dein Passwort nicht zurücksetzen. Dein Konto verwaltet die IT: Bitte wende dich dorthin.',
  ],
  login_header: ['Nordlicht Staff', 'Nordlicht-Team'],
  login_msg_email_or_usr: ['Email or Username', 'E-Mail oder Benutzername'],
  login_no_access: ['Forgot Password?', 'Passwort vergessen?'],
  login_password: ['Password', 'Passwort'],
  login_send_pw_reset: ['Send Password Reset', 'Passwort zurücksetzen'],
  name: ['Name', 'Name'],
  offline_message: [
    'Sorry an internet connection is required to use this application.',
    'Diese Anwendung braucht leider eine Internetverbindung.',
  ],
  open_tasks_mine_select: ['My open tasks', 'Meine offenen Aufgaben'],
  or: ['or', 'oder'],
  policy_select: ['Policies', 'Richtlinien'],
  post_list: ['Post list', 'Beitragsliste'],
  return_to_login: ['<< Return', '<< Zurück'],
  room_select: ['All posts', 'Alle Beiträge'],
  save: ['Save', 'Speichern'],
  sign_out: ['Sign out', 'Abmelden'],
  single_button_sign_in: ['Sign in', 'Anmelden'],
  submit: ['Submit', 'Absenden'],
  targeted_select: ['For me', 'Für mich'],
  tasks_select: ['Tasks', 'Aufgaben'],
  training_dashboard: ['Training', 'Schulungen'],
  upcoming_events_select: ['Upcoming events', 'Kommende Termine'],
  waiting: ['Waiting...', 'Bitte warten …'],
}

/**
 * Takes one language out of the table: 0 picks the first text of each pair and 1 the second, so
 * `join` gives 'Join' or 'Beitreten'. Both languages have the same ids, as they come from the same
 * entries, and the pair type lets no phrase go without its German text. Texts come out as they are
 * written: markup as in `about_us_blurb` and placeholders such as `%{color}` are left to whoever
 * shows them. Each call builds a new object, so adding or replacing phrases in a result changes
 * neither the table nor other results.
 */
const column = (index: 0 | 1): Record<string, string> =>
  Object.fromEntries(Object.entries(phrases).map(([phrase, texts]) => [phrase, texts[index]]))

/**
 * The index has to fit the order of the pairs above. If the languages there changed places, both
 * this line and the next would have to follow, and the types would not notice, since both texts
 * are strings.
 */
export const englishPhrases = () => column(0)
/**
 * The phrase test takes the ids of this result as the known ones. Taking an id out of the table
 * while the client still names it therefore makes that test fail, and English is covered along
 * with German because the ids are the same.
 */
export const germanPhrases = () => column(1)
