import { byLiSi, byWangWu, byZhangSan } from '#/server/sample/content/articles';
import { comments, recommended, sport, wellness } from '#/server/sample/content/posts';
import type { Scribe } from '#/server/sample/scribe';

const cities = ['上海市', '杭州市', '南京市', '福州市', '成都市', '广州市'];

const pictures = (scribe: Scribe, numbers = '') =>
  numbers ? scribe.files(numbers.split(' ').map((number) => `posts/${number.padStart(2, '0')}`).join(' ')) : null;

/** The mall's own posts, with goods beside them. */
export function addPosts(scribe: Scribe) {
  let days = 0;
  const groups = [['饮食', recommended, true], ['养生', wellness, false], ['运动', sport, false]] as const;
  for (const [category, posts, isRecommended] of groups) {
    posts.forEach(([title, text, numbers, goods, video], index) => {
      const call = scribe.hand(null, scribe.at(days++ % 30, `${8 + (index % 12)}:15`));
      // Members write number their articles by the same rule, with another beginning.
      const number = `JK${call.number('article').slice(2)}`.replace(/\d{5}$/, String(days).padStart(5, '0'));
      call.insert('article', {
        number, title, text, category, goods, pictures: pictures(scribe, numbers), video: video && scribe.files(video),
        recommended: isRecommended, shown: true, pinned: false, deleted: false,
      });
    });
  }
  const { number } = scribe.hand(null).row('select number from article where title = :title', { title: recommended[2][0] });
  comments.forEach((text, index) => {
    const call = scribe.hand(index % 9 === 4 ? 'u2' : `f${index + 1}`, scribe.at(1, `${8 + Math.floor(index / 2)}:${index % 2 ? 42 : 10}`));
    call.insert('comment', { number: call.number('comment'), article: number, text, city: cities[index % cities.length], shown: true, deleted: false });
  });
}

const replies = ['写得真实，学到了。', '我也是这样，坚持了两个月。', '照片拍得真好。', '周末试试看。', '说到心里去了。', '同款做法，我家放得更少。', '原来不止我一个人这样。'];

/** What members write for each other. */
export function addArticles(scribe: Scribe) {
  const authors = { u1: byZhangSan, u2: byLiSi, u3: byWangWu };
  Object.entries(authors).forEach(([owner, topics], author) => {
    for (const [category, articles] of Object.entries(topics)) {
      articles.forEach(([title, text, numbers], index) => {
        const call = scribe.hand(owner, scribe.at(1 + index * 3 + author, `${category === '睡眠' ? 21 : 12}:${10 + index}`));
        const number = call.number('article');
        call.insert('article', {
          number, title, text, category, pictures: pictures(scribe, numbers), recommended: false, city: cities[author], shown: true,
          pinned: false, deleted: false,
        });
        if (index > 4) return;
        for (let reply = 0; reply <= (index + author) % 3; reply++) {
          const reader = scribe.hand(`f${1 + (index * 5 + reply * 3 + author) % 30}`, scribe.at(Math.max(index * 3 + author, 1), `22:${10 + reply * 7}`));
          const text = replies[(index * 2 + reply + author) % replies.length];
          reader.insert('comment', { number: reader.number('comment'), article: number, text, city: cities[(index + reply) % cities.length], shown: true, deleted: false });
        }
      });
    }
  });
}
