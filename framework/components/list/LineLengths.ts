/** The expected length of a line while none has been measured. */
const guess = 100;

/** Where the lines of a long list lie, though only those near the screen have ever been drawn. */
export class LineLengths {
  private lines: object[] = [];
  private lengths: (number | undefined)[] = [];
  private known = new WeakMap<object, number>();
  /** The expected length of further lines, set by the first ones drawn. If it changed later, all lines below would move. */
  private usual?: number;

  /** Takes an object for each line. A line keeps its length by it when others come and go. */
  setLines(lines: object[]) {
    // If there are as many lines as before, they are most likely the same, loaded anew.
    const former = lines.length === this.lines.length ? this.lengths : [];
    this.lines = lines;
    this.lengths = lines.map((line, index) => this.known.get(line) ?? former[index]);
  }

  setLengths(first: number, lengths: number[]) {
    lengths.forEach((length, index) => {
      this.lengths[first + index] = length;
      this.known.set(this.lines[first + index], length);
    });
    const seen = lengths.filter((length) => length > 0);
    if (seen.length) this.usual ??= seen.reduce((sum, length) => sum + length) / seen.length;
  }

  /** The distance from the start of the first line to the start of this one. */
  offsetOf(index: number) {
    const { lengths, usual = guess } = this;
    let offset = 0;
    for (let line = 0; line < index; line++) offset += lengths[line] ?? usual;
    return offset;
  }

  get total() {
    return this.offsetOf(this.lengths.length);
  }

  /** The lines that reach into this stretch: from `first` up to, but not including, `last`. */
  between(start: number, end: number) {
    const { lengths, usual = guess } = this;
    let offset = 0;
    let index = 0;
    while (index < lengths.length && offset + (lengths[index] ?? usual) <= start) offset += lengths[index++] ?? usual;
    const first = index;
    while (index < lengths.length && offset < end) offset += lengths[index++] ?? usual;
    return { first, last: index };
  }

  /** The line that takes up at least four fifths of this stretch. */
  filling(start: number, end: number) {
    const { first, last } = this.between(start, end);
    for (let line = first, from = this.offsetOf(first); line < last; line++) {
      const to = from + (this.lengths[line] ?? 0);
      if (Math.min(to, end) - Math.max(from, start) >= 0.8 * (end - start)) return line;
      from = to;
    }
    return undefined;
  }
}
