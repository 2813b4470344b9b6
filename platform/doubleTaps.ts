/** On a phone a screen takes no taps while it comes or goes. */
export {};
