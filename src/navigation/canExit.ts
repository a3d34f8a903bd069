const exitRoutes = ['home']

/** Whether Android's back button leaves the app on this route. */
export const canExit = (routeName: string) => exitRoutes.includes(routeName)
