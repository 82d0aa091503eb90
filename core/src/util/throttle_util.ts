/** Drops repeated taps for a while. What shares one of these cannot follow each other. */
export class ThrottleUtil {
  private ready = true;

  throttle =
    (callback: () => unknown, milliseconds: number): (() => void) =>
    () => {
      if (!this.ready) return;
      this.ready = false;
      setTimeout(() => {
        this.ready = true;
      }, milliseconds);
      callback();
    };
}
