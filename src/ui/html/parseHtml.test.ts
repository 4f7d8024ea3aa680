import {parseHtml, toSafeLink, type Block} from './parseHtml';

/** One line a block: indented by its lists, with marker, tag and marked text. */
const toLine = ({tag, depth, marker, segments}: Block) => {
  const text = segments.map(({text, format}) => {
    const marks = [format.isBold && '*', format.isItalic && '_', format.link && `(${format.link})`];
    const mark = marks.filter(Boolean).join('');
    return mark ? `${mark}${text}${mark}` : text;
  });
  return `${'  '.repeat(depth)}${marker ? `${marker} ` : ''}${tag}: ${text.join('')}`;
};

it.each([
  ['plain text', 'A &amp; B,\n  caf&eacute; &lt;b&gt;', ['body: A & B, café <b>']],
  [
    'headings and paragraphs',
    '<h1>Day 1</h1>\n<p>Up <b>the <i>hill</i></b> .</p> Loose <h6>End</h6>',
    ['h1: Day 1', 'p: Up *the **_hill*_ .', 'body: Loose', 'h5: End'],
  ],
  ['breaks', '<br>One<br/> two<br><br>three<br>', ['body: One\ntwo\n\nthree']],
  [
    'lists in lists, with and without paragraphs in them',
    '<ul><li><p>Water</p><p>warm</p><li>Markets<ol><li>Friday<li>Sunday</ol></ul><p>End</p>',
    [
      '  • p: Water',
      '  p: warm',
      '  • li: Markets',
      '    1. li: Friday',
      '    2. li: Sunday',
      'p: End',
    ],
  ],
  ['an empty entry, whose bullet goes nowhere', '<ul><li></li></ul>Text', ['body: Text']],
  ['cells', '<table><tr><th>Toll</th><td>€5</td></tr></table>', ['body: *Toll*', 'body: €5']],
  [
    'links',
    '<a href="https://a.example">a</a> <a href="javascript:alert(1)">b</a>',
    ['body: (https://a.example)a(https://a.example) b'],
  ],
  [
    'scripts and other hidden content',
    'A<script>alert(1)</script><style>p{}</style><svg><text>x</text></svg><iframe src="x">y</iframe>B',
    ['body: AB'],
  ],
  ['unknown and broken markup', '<x-y onclick="a()">A</b> <p>B</x> < C', ['body: A', 'p: B < C']],
  ['nothing', ' <p> </p>\n<div><br></div>', []],
])('reads %s', (_, html, lines) => {
  expect(parseHtml(html).map(toLine)).toEqual(lines);
});

it('parses any depth of nesting', () => {
  expect(parseHtml(`${'<div><b>'.repeat(50_000)}deep`).map(toLine)).toEqual(['body: *deep*']);
});

it.each([
  ['https://a.example/?q=1', true],
  [' HTTP://a.example ', true],
  ['mailto:a@a.example', true],
  ['tel:+31612345678', true],
  ['javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['data:text/html,<script>alert(1)</script>', false],
  ['file:///etc/hosts', false],
  ['intent://scan/#Intent;end', false],
  ['tarvio://menu', false],
  ['/page', false],
])('%j is a link: %s', (href, isLink) => expect(!!toSafeLink(href)).toBe(isLink));
