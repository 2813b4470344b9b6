/** Part of the server's list. If the post `FGUID` does not stand at `index` any more, the part moves along with it. */
export interface Part {
  pageNum: number;
  pageSize: number;
  FGUID?: string;
  index?: number;
}

export interface Answer<Post> {
  posts: Post[];
  /** Where the part begins by now. */
  pageNum?: number;
}

/** How many posts come at once, and how many of them stand on either side of the one that was tapped. */
const size = 5;
const beside = 2;

/**
 * The part of the server's list that a feed has loaded, around the post that was tapped: the list may hold thousands. Posts
 * above it are held back until they are pulled down, one at a time. Meanwhile posts may come, go and move in the list: each
 * new part is joined to a post that is known already, and no post comes twice.
 */
export class FeedWindow<Post extends { FGUID: string }> {
  /** The posts above the first one that is shown. */
  private held: Post[] = [];
  private shown: Post[] = [];
  /** The place of the first known post in the server's list. */
  private first = 0;
  private hasMore = true;
  private moved = new Set<string>();
  private asking: { above?: Promise<void>; below?: Promise<Post[]> } = {};

  constructor(private readonly ask: (part: Part) => Promise<Answer<Post>>) {}

  /** The tapped post and what follows it. `index` is its place in the list that led here. */
  async open(FGUID?: string, index = 0) {
    const pageNum = Math.max(index - beside, 0);
    const answer = await this.ask({ pageNum, pageSize: index + beside + 1 - pageNum, FGUID, index });
    const { posts } = answer;
    this.first = answer.pageNum ?? pageNum;
    const tapped = posts.findIndex((post) => post.FGUID === FGUID);
    // The tapped post has gone: the one that has taken its place is the next best.
    const start = tapped < 0 ? Math.max(Math.min(index - this.first, posts.length - 1), 0) : tapped;
    this.held = posts.slice(0, start);
    this.shown = posts.slice(start);
    return this.shown;
  }

  /** Whether it is time to fetch more posts. `index` is the place of the post on screen, among those shown. */
  isNearEnd = (index: number) => this.hasMore && index >= this.shown.length - 2;

  /** The place in the server's list of a shown post. `index` is its place among those shown. */
  placeOf = (index: number) => this.first + this.held.length + index;

  /** Fetches the posts that follow. A second call while they are on their way gets none. */
  async below(): Promise<Post[]> {
    if (this.asking.below || !this.hasMore) return [];
    this.asking.below = this.askBelow();
    return this.asking.below.finally(() => (this.asking.below = undefined));
  }

  private async askBelow() {
    const { known } = this;
    const joint = known.findLastIndex(this.isInPlace);
    const pageSize = known.length - joint - 1 + size;
    const { posts } = await this.ask({ pageNum: this.first + joint + 1, pageSize, ...this.at(joint) });
    this.hasMore = posts.length === pageSize;
    const fresh = posts.filter(this.isNew);
    this.shown = [...this.shown, ...fresh];
    return fresh;
  }

  /** The post above the first one that is shown, if there is any. More are fetched in time for the next pulls. */
  async above(): Promise<Post | undefined> {
    const more = this.held.length <= beside && this.first > 0 ? this.askAbove() : undefined;
    if (this.held.length) more?.catch(() => {});
    else await more;
    const post = this.held.pop();
    if (post) this.shown = [post, ...this.shown];
    return post;
  }

  private askAbove() {
    const load = async () => {
      const { known } = this;
      const joint = Math.max(known.findIndex(this.isInPlace), 0);
      const pageNum = Math.max(this.first - size + 1, 0);
      const answer = await this.ask({ pageNum, pageSize: this.first + joint + 1 - pageNum, ...this.at(joint) });
      this.held = [...answer.posts.filter(this.isNew), ...this.held];
      this.first = answer.pageNum ?? pageNum;
    };
    return (this.asking.above ??= load().finally(() => (this.asking.above = undefined)));
  }

  /** Notes that a post may stand elsewhere in the list now, as a favourite does that was removed and added again. */
  move({ FGUID }: Post) {
    this.moved.add(FGUID);
  }

  private get known() {
    return [...this.held, ...this.shown];
  }

  private isInPlace = ({ FGUID }: Post) => !this.moved.has(FGUID);

  private isNew = ({ FGUID }: Post) => !this.known.some((post) => post.FGUID === FGUID);

  private at = (joint: number) => ({ FGUID: this.known[joint]?.FGUID, index: this.first + joint });
}
