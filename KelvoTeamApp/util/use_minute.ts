import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** The current time, for texts such as "5分钟前". Updated every minute, and at once when the user returns to the app. */
export function useMinute(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const update = () => setNow(Date.now());
    const clock = setInterval(update, 60_000);
    // While an Android phone sleeps, its timers stand still.
    const returns = AppState.addEventListener('change', update);
    return () => {
      clearInterval(clock);
      returns.remove();
    };
  }, []);
  return now;
}
