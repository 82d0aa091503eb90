import { AppState, type AppStateStatus } from 'react-native';

/** Brings the app into this state, and tells all who listen. */
export function bringApp(currentState: AppStateStatus): void {
  Object.assign(AppState, { currentState });
  for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear(currentState);
}
