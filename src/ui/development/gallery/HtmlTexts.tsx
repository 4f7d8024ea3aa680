import {View} from 'react-native';
import {ExpandableText} from '../../html/ExpandableText';
import {HTMLText} from '../../html/HTMLText';
import {Section, Example} from './parts';

const sampleHtml = `
  <h1>Along the Moselle</h1>
  <p>From <b>Koblenz</b> to <i>Trier</i> the river takes its time, and so do we.<br>Fill up with water first.</p>
  <h2>Heading 2</h2><h3>Heading 3</h3><h4>Heading 4</h4><h5>Heading 5</h5>
  <ul>
    <li>Vineyards right at the pitch, with a view that makes up for the climb</li>
    <li>Markets:<ol><li>Cochem on Friday</li><li>Bernkastel on Saturday</li></ol></li>
  </ul>
  Ask the <a href="https://tarvio.example">host</a>, <a href="mailto:host@tarvio.example">write</a> or
  <a href="tel:+4912345">call</a>. <a href="javascript:alert(1)">This</a> is no link.
  <script>alert('Never')</script><unknown>Unknown tags</unknown> do no harm: 5 &lt; 6 &amp; caf&eacute;.`;

const short = '<p>One quiet night beside the lake.</p>';
const long = `<p>${'The road climbs through beech woods, then opens to the plateau. '.repeat(8)}</p>`;

export const HtmlTexts = () => (
  <>
    <Section title="HTML from outside">
      <Example name="HTMLText">
        <OnWhite>
          <HTMLText text={sampleHtml} />
        </OnWhite>
      </Example>
    </Section>
    <Section title="Descriptions">
      <Example name="ExpandableText">
        <OnWhite>
          <ExpandableText content={long} />
        </OnWhite>
      </Example>
      <Example name="ExpandableText, short">
        <OnWhite>
          <ExpandableText content={short} />
        </OnWhite>
      </Example>
    </Section>
  </>
);

const OnWhite = (props: {children: React.ReactNode}) => (
  <View className="rounded-[20px] bg-white p-4" {...props} />
);
