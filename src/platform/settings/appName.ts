/** As the home screen and the system's own sheets show it. */
export const APP_NAME = "Vantaro's"
