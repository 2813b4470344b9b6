/** 75 seconds are "01:15", and an hour and more stay minutes. */
export function minutesAndSeconds(seconds: number) {
  const whole = Math.round(seconds);
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
