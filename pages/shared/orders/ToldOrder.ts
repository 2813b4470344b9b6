/** What the pages about one order are told by whoever opens them: its number. The checkout takes several, joined by ",". */
export type ToldOrder = { FNUMBER: string };
