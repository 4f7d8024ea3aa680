import {sameInAllLanguages, type CamperRoute} from './model';

export const blackForest: CamperRoute = {
  id: 4,
  title: {
    nl: 'Dwars door het Zwarte Woud',
    en: 'Black Forest Trail',
    de: 'Quer durch den Schwarzwald',
    fr: 'À travers la Forêt-Noire',
  },
  intro: {
    nl: 'Van de baden van Baden-Baden naar de grachten van Colmar.',
    en: 'From the baths of Baden-Baden to the canals of Colmar.',
    de: 'Von den Thermen in Baden-Baden zu den Kanälen von Colmar.',
    fr: 'Des thermes de Baden-Baden aux canaux de Colmar.',
  },
  description: {
    nl: '<p>Van de baden van Baden-Baden over de hoge weg naar de grachten van Colmar. Korte etappes, weidse uitzichten en elke dag iets om voor uit te stappen.<br><br>Elke avond eindigt op een rustige plek, vaak met een bakker op loopafstand. Rijd je liever niet veel? Blijf dan gewoon een dag langer aan het meer.</p>',
    en: '<p>From the baths of Baden-Baden over the high road to the canals of Colmar. Short legs, wide views and every day something worth getting out for.<br><br>Every night has a quiet pitch at its end, most with a baker within walking distance. If you’d rather not drive much, just stay another day by the lake.</p>',
    de: '<p>Von den Thermen in Baden-Baden über die Höhenstraße zu den Kanälen von Colmar. Kurze Etappen, weite Blicke und jeden Tag etwas, wofür sich das Aussteigen lohnt.<br><br>Jeder Abend endet auf einem ruhigen Platz, meist mit einem Bäcker in der Nähe. Du willst nicht viel fahren? Dann bleib einfach einen Tag länger am See.</p>',
    fr: '<p>Des thermes de Baden-Baden aux canaux de Colmar, par la route des crêtes. De courtes étapes, de larges panoramas et, chaque jour, une bonne raison de descendre du camping-car.<br><br>Chaque soir, un emplacement tranquille vous attend, souvent avec une boulangerie à deux pas. Vous préférez rouler moins\u00a0? Restez simplement un jour de plus au bord du lac.</p>',
  },
  extra: {
    nl: '<p><b>Beste tijd</b><br>Mei tot en met oktober. In de winter kan de hoge weg dicht zijn door sneeuw.<br><br><b>Goed om te weten</b></p><ul><li>Voor het centrum van Freiburg heb je een milieusticker nodig.</li><li>Veel overnachtingsplekken geven je een gastenkaart: daarmee reis je gratis met bus en trein.</li></ul>',
    en: '<p><b>When to go</b><br>May to October. In winter, snow can close the high road.<br><br><b>Good to know</b></p><ul><li>You need an emissions sticker for the centre of Freiburg.</li><li>Many places to stay give you a guest card, and buses and trains are free with it.</li></ul>',
    de: '<p><b>Beste Reisezeit</b><br>Mai bis Oktober. Im Winter kann die Höhenstraße wegen Schnee gesperrt sein.<br><br><b>Gut zu wissen</b></p><ul><li>Für die Innenstadt von Freiburg brauchst du eine Umweltplakette.</li><li>Auf vielen Plätzen bekommst du eine Gästekarte, mit der Bus und Bahn kostenlos sind.</li></ul>',
    fr: '<p><b>Quand partir</b><br>De mai à octobre. En hiver, la neige peut fermer la route des crêtes.<br><br><b>Bon à savoir</b></p><ul><li>Une vignette environnementale est nécessaire pour le centre de Fribourg.</li><li>De nombreux lieux d’accueil vous remettent une carte d’hôte\u00a0: bus et trains sont alors gratuits.</li></ul>',
  },
  countries: ['DE', 'FR'],
  photos: 4,
  days: [
    {
      title: {
        nl: 'Over de hoge weg',
        en: 'Over the high road',
        de: 'Über die Höhenstraße',
        fr: 'Par la route des crêtes',
      },
      description: {
        nl: '<p>Achter Baden-Baden klimt de weg meteen het bos in. Boven kijk je bij helder weer tot aan de Vogezen. Neem een trui mee: bij het meer is het vaak tien graden frisser dan in het dal.</p>',
        en: '<p>Behind Baden-Baden the road climbs straight into the forest. On a clear day you can see as far as the Vosges from the top. Take a jumper: it’s often ten degrees cooler by the lake than in the valley.</p>',
        de: '<p>Hinter Baden-Baden steigt die Straße gleich in den Wald hinauf. Oben siehst du an klaren Tagen bis zu den Vogesen. Nimm einen Pullover mit: Am See ist es oft zehn Grad kühler als im Tal.</p>',
        fr: '<p>Dès la sortie de Baden-Baden, la route grimpe dans la forêt. Par temps clair, la vue porte jusqu’aux Vosges. Prévoyez un pull\u00a0: au bord du lac, il fait souvent dix degrés de moins que dans la vallée.</p>',
      },
      from: 'DE Baden-Baden',
      to: 'DE Freudenstadt',
      kilometres: 51,
      sights: [
        {
          title: sameInAllLanguages('Mummelsee'),
          description: {
            nl: '<p>Een donker bergmeer waarin volgens de sage een koning met zijn nimfen woont. Je loopt er in een half uur omheen.</p>',
            en: '<p>A dark mountain lake where, legend has it, a king lives with his nymphs. It takes half an hour to walk around it.</p>',
            de: '<p>Ein dunkler Bergsee, in dem der Sage nach ein König mit seinen Nixen wohnt. In einer halben Stunde bist du einmal herum.</p>',
            fr: '<p>Un sombre lac de montagne où, selon la légende, un roi vit avec ses nymphes. On en fait le tour en une demi-heure.</p>',
          },
          place: 'Seebach',
          at: {lat: 48.598, lon: 8.201},
        },
      ],
    },
    {
      title: {
        nl: 'Molens en watervallen',
        en: 'Mills and waterfalls',
        de: 'Mühlen und Wasserfälle',
        fr: 'Moulins et cascades',
      },
      description: {
        nl: '<p>Door het dal van de Wolf naar de vakwerkhuizen van Wolfach en dan omhoog naar Triberg. Vul je watertank in het dal, daarna klimt de weg flink. Ga pas laat in de middag naar de watervallen: dan zijn de bussen weg.</p>',
        en: '<p>Down the Wolf valley to half-timbered Wolfach, then up to Triberg. Fill the water tank in the valley, because the road climbs from there. Leave the falls for late afternoon, when the coaches have gone.</p>',
        de: '<p>Durch das Wolftal zu den Fachwerkhäusern von Wolfach und dann hinauf nach Triberg. Fülle den Wassertank im Tal, danach geht es kräftig bergauf. Heb dir die Wasserfälle für den späten Nachmittag auf, wenn die Reisebusse weg sind.</p>',
        fr: '<p>Descendez la vallée de la Wolf jusqu’aux maisons à colombages de Wolfach, puis montez vers Triberg. Faites le plein d’eau dans la vallée, car la route grimpe ensuite. Gardez les cascades pour la fin d’après-midi, quand les autocars sont repartis.</p>',
      },
      from: 'DE Freudenstadt',
      to: 'DE Triberg',
      kilometres: 48,
      sights: [
        {
          title: {
            nl: 'Glasblazerij',
            en: 'Glass works',
            de: 'Glashütte',
            fr: 'Verrerie',
          },
          description: {
            nl: '<p>Hier blazen ze nog met de mond. Wie durft, maakt zijn eigen vaas.</p>',
            en: '<p>They still blow glass by mouth here. If you dare, you can make a vase of your own.</p>',
            de: '<p>Hier wird das Glas noch mit dem Mund geblasen. Wer sich traut, macht seine eigene Vase.</p>',
            fr: '<p>Ici, on souffle encore le verre à la bouche. Les plus hardis repartent avec leur propre vase.</p>',
          },
          place: 'Wolfach',
          at: {lat: 48.293, lon: 8.222},
          website: 'https://glass.tarvio.example',
        },
        {
          title: {
            nl: 'Openluchtmuseum met oude boerderijen',
            en: 'Museum of old farms',
            de: 'Freilichtmuseum mit alten Höfen',
            fr: 'Musée des vieilles fermes',
          },
          description: {
            nl: '<p>Zes boerderijen met enorme daken, compleet met varkens, molen en rookkeuken. Reken op twee uur.</p>',
            en: '<p>Six farmhouses under enormous roofs, complete with pigs, a mill and a smoke kitchen. Allow two hours.</p>',
            de: '<p>Sechs Höfe unter riesigen Dächern, samt Schweinen, Mühle und Rauchküche. Plane zwei Stunden ein.</p>',
            fr: '<p>Six fermes aux toits immenses, avec leurs cochons, leur moulin et leur cuisine à fumée. Comptez deux heures.</p>',
          },
          place: 'Gutach',
          at: {lat: 48.269, lon: 8.2},
          website: 'https://farms.tarvio.example',
          phone: '+49 7831 000 10',
        },
        {
          title: {
            nl: 'Watervallen van Triberg',
            en: 'Triberg falls',
            de: 'Triberger Wasserfälle',
            fr: 'Cascades de Triberg',
          },
          description: {
            nl: '<p>Het water valt in zeven trappen naar beneden. Neem de langste van de drie paden, daar is het stil.</p>',
            en: '<p>The water drops in seven steps. Take the longest of the three paths, where it’s quiet.</p>',
            de: '<p>Das Wasser stürzt über sieben Stufen herab. Nimm den längsten der drei Wege, dort ist es ruhig.</p>',
            fr: '<p>L’eau dévale sept paliers. Des trois sentiers, choisissez le plus long\u00a0: il est tranquille.</p>',
          },
          place: 'Triberg',
          at: {lat: 48.129, lon: 8.227},
        },
      ],
    },
    {
      title: {
        nl: 'Van koekoeksklok naar meer',
        en: 'From cuckoo clocks to the lake',
        de: 'Von der Kuckucksuhr zum See',
        fr: 'Des coucous au lac',
      },
      description: {
        nl: '<p>Een rustige rit over de hoogvlakte, langs klokkenmakers en weilanden met bruine koeien. Kom vóór de middag aan, dan heb je nog keuze uit de plekken aan het water.</p>',
        en: '<p>An easy drive across the plateau, past clockmakers and meadows with brown cows. Arrive before noon and you can still choose your spot by the water.</p>',
        de: '<p>Eine ruhige Fahrt über die Hochebene, vorbei an Uhrmachern und Weiden mit braunen Kühen. Komm vor dem Mittag an, dann hast du am Wasser noch die Wahl.</p>',
        fr: '<p>Une étape facile sur le plateau, entre ateliers d’horlogers et prés où paissent des vaches brunes. Arrivez avant midi pour choisir votre emplacement au bord de l’eau.</p>',
      },
      from: 'DE Triberg',
      to: 'DE Titisee-Neustadt',
      kilometres: 30,
      hasPhoto: false,
      sights: [
        {
          title: {
            nl: 'Klokkenmuseum',
            en: 'Clock museum',
            de: 'Uhrenmuseum',
            fr: 'Musée de l’horlogerie',
          },
          description: {
            nl: '<p>Van zonnewijzer tot polshorloge. Kom op het hele uur, dan roepen alle koekoeken tegelijk.</p>',
            en: '<p>From sundials to wristwatches. Come on the hour, when all the cuckoos call at once.</p>',
            de: '<p>Von der Sonnenuhr bis zur Armbanduhr. Komm zur vollen Stunde, dann rufen alle Kuckucke zugleich.</p>',
            fr: '<p>Du cadran solaire à la montre-bracelet. Venez à l’heure pile\u00a0: tous les coucous chantent en même temps.</p>',
          },
          place: 'Furtwangen',
          at: {lat: 48.051, lon: 8.208},
        },
      ],
    },
    {
      title: {
        nl: 'Een dag aan het meer',
        en: 'A day by the lake',
        de: 'Ein Tag am See',
        fr: 'Une journée au bord du lac',
      },
      description: {
        nl: '<p>Vandaag blijft de camper staan. Huur een roeiboot, wandel door het bos of doe gewoon niets.</p>',
        en: '<p>The motorhome stays where it is today. Hire a rowing boat, walk through the woods or simply do nothing.</p>',
        de: '<p>Heute bleibt das Wohnmobil stehen. Miete ein Ruderboot, wandere durch den Wald oder tu einfach nichts.</p>',
        fr: '<p>Aujourd’hui, le camping-car ne bouge pas. Louez une barque, marchez en forêt ou ne faites rien du tout.</p>',
      },
      from: 'DE Titisee-Neustadt',
      to: 'DE Titisee-Neustadt',
      kilometres: 0,
      hasPhoto: false,
      sights: [],
    },
    {
      title: {
        nl: 'Over de Rijn naar de Elzas',
        en: 'Across the Rhine to Alsace',
        de: 'Über den Rhein ins Elsass',
        fr: 'Du Rhin à l’Alsace',
      },
      description: {
        nl: '<p>Door het Höllental omlaag naar Freiburg, koffie op de markt en dan de Rijn over. In Colmar sta je aan de haven, tien minuten lopen van de oude stad.</p>',
        en: '<p>Down through the Höllental to Freiburg, coffee at the market, then across the Rhine. In Colmar you stay by the marina, ten minutes on foot from the old town.</p>',
        de: '<p>Durch das Höllental hinunter nach Freiburg, Kaffee auf dem Markt und dann über den Rhein. In Colmar stehst du am Hafen, zehn Minuten zu Fuß von der Altstadt.</p>',
        fr: '<p>Descendez le Höllental jusqu’à Fribourg, prenez un café au marché, puis passez le Rhin. À Colmar, vous dormez près du port de plaisance, à dix minutes à pied de la vieille ville.</p>',
      },
      from: 'DE Titisee-Neustadt',
      to: 'FR Colmar',
      kilometres: 71,
      sights: [
        {
          title: {
            nl: 'Markt rond de kathedraal',
            en: 'Market around the minster',
            de: 'Markt rund ums Münster',
            fr: 'Marché autour de la cathédrale',
          },
          description: {
            nl: '<p>Elke ochtend behalve op zondag. De lange braadworst eet je staand.</p>',
            en: '<p>Every morning except Sunday. The long sausage is eaten standing up.</p>',
            de: '<p>Jeden Vormittag außer sonntags. Die Lange Rote isst man im Stehen.</p>',
            fr: '<p>Tous les matins sauf le dimanche. La longue saucisse se mange debout.</p>',
          },
          place: 'Freiburg',
          at: {lat: 47.996, lon: 7.853},
        },
        {
          title: {
            nl: 'Klein Venetië',
            en: 'Little Venice',
            de: 'Klein-Venedig',
            fr: 'La Petite Venise',
          },
          description: {
            nl: '<p>Scheve vakwerkhuizen langs het water. ’s Avonds is het hier op zijn mooist.</p>',
            en: '<p>Crooked half-timbered houses along the water. It’s at its best in the evening.</p>',
            de: '<p>Schiefe Fachwerkhäuser am Wasser. Abends ist es hier am schönsten.</p>',
            fr: '<p>Des maisons à colombages de guingois, les pieds dans l’eau. C’est le soir que le quartier est le plus beau.</p>',
          },
          place: 'Colmar',
          at: {lat: 48.074, lon: 7.359},
        },
      ],
    },
  ],
};
