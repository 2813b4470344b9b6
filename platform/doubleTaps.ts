/** Nothing to do on a phone: its screens take no taps while they come or go. */
export {};
