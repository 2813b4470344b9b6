/** Seconds as players show them: 75 is "01:15", and an hour and more stay minutes. */
export function playTime(seconds: number) {
  const whole = Math.round(seconds);
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
