/*
 * Writes the sample articles and the comments below them. The mall's posts have no owner and get
 * their comments on a single post, while members' articles belong to their authors and draw
 * replies from other members. Positions in the lists settle dates, cities, readers and words, so
 * each run spreads them in the same way.
 */
import { byLiSi, byWangWu, byZhangSan } from '#/server/sample/content/articles';
import { comments, recommended, sport, wellness } from '#/server/sample/content/posts';
import type { Scribe } from '#/server/sample/scribe';

const cities = ['上海市', '杭州市', '南京市', '福州市', '成都市', '广州市'];

/**
 * Turns '3 12' into 'posts/03 posts/12' before asking for the files; an empty list of numbers
 * gives null.
 */
const pictures = (scribe: Scribe, numbers = '') =>
  numbers ? scribe.files(numbers.split(' ').map((number) => `posts/${number.padStart(2, '0')}`).join(' ')) : null;

const comment = (scribe: Scribe, owner: string, time: string, article: string, text: string, city: number) =>
  scribe.write('comment', owner, time, { article, text, city: cities[city % cities.length], shown: true, deleted: false });

/** The mall's own posts, with goods beside them. */
export function addPosts(scribe: Scribe) {
  // Counts on across all three groups. The date wraps after 30 posts, but the count in the number
  // does not, so posts of the same day still get different numbers.
  let days = 0;
  const groups = [['饮食', recommended, true], ['养生', wellness, false], ['运动', sport, false]] as const;
  for (const [category, posts, isRecommended] of groups) {
    posts.forEach(([title, text, numbers, goods, video], index) => {
      const time = scribe.at(days++ % 30, `${8 + (index % 12)}:15`);
      // The count has already been raised here, so the first post ends in 00001.
      const number = `JK${time.slice(2, 10).replaceAll('-', '')}${String(days).padStart(5, '0')}`;
      scribe.write('article', null, time, {
        number, title, text, category, goods, pictures: pictures(scribe, numbers),
        video: video && scribe.files(`videos/${video}`), thumbnail: video && scribe.files(`posts/${video}`),
        recommended: isRecommended, shown: true, pinned: false, deleted: false,
      });
    });
  }
  // The number contains the date, so the post is looked up by its title.
  const breakfast = scribe.hand(null).row('select number from article where title = :title', { title: recommended[2][0] }).number;
  comments.forEach((text, index) => {
    const time = scribe.at(1, `${8 + Math.floor(index / 2)}:${index % 2 ? 42 : 10}`);
    // Positions 4, 13, 22 and so on fall to u2; the others go to f1, f2, f3 onwards by position,
    // so f5 is passed over.
    comment(scribe, index % 9 === 4 ? 'u2' : `f${index + 1}`, time, breakfast, text, index);
  });
}

const replies = ['写得真实，学到了。', '我也是这样，坚持了两个月。', '照片拍得真好。', '周末试试看。', '说到心里去了。', '同款做法，我家放得更少。', '原来不止我一个人这样。'];

/** What members write for each other. */
export function addArticles(scribe: Scribe) {
  const authors = { u1: byZhangSan, u2: byLiSi, u3: byWangWu };
  // The position in authors also picks the city and shifts the dates, so reordering the keys
  // changes both.
  Object.entries(authors).forEach(([owner, topics], author) => {
    for (const [category, articles] of Object.entries(topics)) {
      articles.forEach(([title, text, numbers], index) => {
        // The article is written at days + 1 and its replies at days, which puts them on the
        // following evening. Index 2 of the second author gives 7: article 8 days ago, replies 7
        // days ago.
        const days = index * 3 + author;
        const article = scribe.write('article', owner, scribe.at(days + 1, `${category === '睡眠' ? 21 : 12}:${10 + index}`), {
          title, text, category, pictures: pictures(scribe, numbers), city: cities[author],
          recommended: false, shown: true, pinned: false, deleted: false,
        });
        // Only the first five articles of a category get replies.
        if (index > 4) return;
        // Gives one to three replies. Index 1 of the second author has 2 as its limit, so three
        // are written, the last by f13, since 1 + (5 + 6 + 1) % 30 is 13.
        for (let reply = 0; reply <= (index + author) % 3; reply++) {
          const reader = `f${1 + (index * 5 + reply * 3 + author) % 30}`;
          const words = replies[(index * 2 + reply + author) % replies.length];
          comment(scribe, reader, scribe.at(days, `22:${10 + reply * 7}`), article, words, index + reply);
        }
      });
    }
  });
}
