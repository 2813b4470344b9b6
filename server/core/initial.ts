/** The first character of each letter's section in a Chinese dictionary. */
const sections = '阿八嚓哒妸发旮哈讥咔垃痳拏噢妑七呥扨它穵夕丫帀';
const letters = 'ABCDEFGHJKLMNOPQRSTWXYZ';
const { compare } = new Intl.Collator('zh-CN');

/** The letter under which an address book lists a name: 张三 under Z. Names of other scripts stand under "#". */
export function initial(name: any): string {
  const first = String(name ?? '').charAt(0).toUpperCase();
  if (/^[A-Z]$/.test(first)) return first;
  if (!/^\p{Script=Han}$/u.test(first)) return '#';
  const next = [...sections].findIndex((section) => compare(first, section) < 0);
  return letters.at(next < 0 ? -1 : Math.max(next - 1, 0))!;
}
