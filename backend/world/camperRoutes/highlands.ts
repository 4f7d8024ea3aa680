import {sameInAllLanguages, type CamperRoute} from './model';

export const highlands: CamperRoute = {
  id: 7,
  title: {
    nl: 'Schotse Hooglanden en Skye',
    en: 'Highlands and Skye',
    de: 'Highlands und Skye',
    fr: 'Highlands et île de Skye',
  },
  intro: {
    nl: 'Acht dagen langs lochs, kastelen en smalle wegen.',
    en: 'Eight days of lochs, castles and narrow roads.',
    de: 'Acht Tage zwischen Lochs, Burgen und schmalen Straßen.',
    fr: 'Huit jours de lochs, de châteaux et de petites routes.',
  },
  description: {
    nl: '<p>Van Edinburgh naar het noorden, met de veerboot naar Skye en door de bergen terug. De etappes zijn kort, want onderweg wil je steeds stoppen.<br><br>Op smalle wegen geldt: de auto die het dichtst bij een uitwijkplek is, wacht. Even zwaaien hoort erbij.</p>',
    en: '<p>North from Edinburgh, by ferry to Skye and back through the mountains. The legs are short, because you’ll want to stop all the time.<br><br>On single-track roads, whoever is closest to a passing place waits. A wave is part of it.</p>',
    de: '<p>Von Edinburgh nach Norden, mit der Fähre nach Skye und durch die Berge zurück. Die Etappen sind kurz, denn unterwegs willst du ständig anhalten.<br><br>Auf einspurigen Straßen wartet, wer der Ausweichstelle am nächsten ist. Ein kurzer Gruß gehört dazu.</p>',
    fr: '<p>D’Édimbourg vers le nord, en ferry jusqu’à Skye, puis retour par les montagnes. Les étapes sont courtes, car vous aurez sans cesse envie de vous arrêter.<br><br>Sur les routes à une voie, c’est le plus proche d’une aire de croisement qui attend. Un petit signe de la main est de rigueur.</p>',
  },
  extra: {
    nl: '<p><b>Beste tijd</b><br>Mei en juni: lange avonden en nog weinig muggen.<br><br><b>Goed om te weten</b></p><ul><li>Tank vol voordat je Inverness verlaat.</li><li>Neem een muggennet mee voor de westkust.</li><li>Op Skye zijn de plekken in juli en augustus weken vooruit vol.</li></ul>',
    en: '<p><b>When to go</b><br>May and June: long evenings and few midges yet.<br><br><b>Good to know</b></p><ul><li>Fill up before you leave Inverness.</li><li>Take a midge net for the west coast.</li><li>In July and August, places on Skye are full weeks ahead.</li></ul>',
    de: '<p><b>Beste Reisezeit</b><br>Mai und Juni: lange Abende und noch kaum Mücken.<br><br><b>Gut zu wissen</b></p><ul><li>Tanke voll, bevor du Inverness verlässt.</li><li>Nimm für die Westküste ein Mückennetz mit.</li><li>Auf Skye sind die Plätze im Juli und August Wochen im Voraus belegt.</li></ul>',
    fr: '<p><b>Quand partir</b><br>En mai et juin\u00a0: les soirées sont longues et les moucherons encore rares.<br><br><b>Bon à savoir</b></p><ul><li>Faites le plein avant de quitter Inverness.</li><li>Emportez une moustiquaire de tête pour la côte ouest.</li><li>En juillet et août, tout est complet à Skye des semaines à l’avance.</li></ul>',
  },
  countries: ['GB'],
  photos: 6,
  days: [
    {
      title: {
        nl: 'Door de heuvels naar het noorden',
        en: 'North through the hills',
        de: 'Durch die Hügel nach Norden',
        fr: 'Cap au nord par les collines',
      },
      description: {
        nl: '<p>Verlaat Edinburgh na de ochtendspits. Achter Perth wordt het snel groener, en in Pitlochry wandel je ’s avonds langs de rivier naar de stuwdam.</p>',
        en: '<p>Leave Edinburgh after the morning rush. Beyond Perth it soon turns green, and in Pitlochry you can end the day with a walk along the river to the dam.</p>',
        de: '<p>Verlass Edinburgh nach dem Berufsverkehr. Hinter Perth wird es schnell grün, und in Pitlochry spazierst du abends am Fluss entlang zum Staudamm.</p>',
        fr: '<p>Quittez Édimbourg après l’heure de pointe. Passé Perth, le paysage verdit vite et, à Pitlochry, une promenade le long de la rivière mène le soir jusqu’au barrage.</p>',
      },
      from: 'GB Edinburgh',
      to: 'GB Pitlochry',
      kilometres: 170,
      sights: [
        {
          title: {
            nl: 'Bos van de reuzen',
            en: 'Forest of giants',
            de: 'Wald der Riesen',
            fr: 'La forêt des géants',
          },
          description: {
            nl: '<p>Douglassparren van zestig meter, en daaronder een waterval met een uitkijkhuisje. Een rondje duurt een uur.</p>',
            en: '<p>Douglas firs sixty metres tall, and a waterfall below them with a folly to watch it from. The loop takes an hour.</p>',
            de: '<p>Sechzig Meter hohe Douglasien und darunter ein Wasserfall mit Aussichtshäuschen. Die Runde dauert eine Stunde.</p>',
            fr: '<p>Des sapins de Douglas de soixante mètres et, à leurs pieds, une cascade et son belvédère. La boucle prend une heure.</p>',
          },
          place: 'Dunkeld',
          at: {lat: 56.565, lon: -3.586},
        },
      ],
    },
    {
      title: {
        nl: 'Dwars door de Cairngorms',
        en: 'Through the Cairngorms',
        de: 'Durch die Cairngorms',
        fr: 'À travers les Cairngorms',
      },
      description: {
        nl: '<p>Een brede weg over de kale hoogte. Aan beide kanten staan herten, vooral vroeg en laat. Stop halverwege voor soep en een wandeling naar de ruïne.</p>',
        en: '<p>A wide road across the bare tops, with deer on both sides, mostly early and late in the day. Stop halfway for soup and a walk to the ruin.</p>',
        de: '<p>Eine breite Straße über kahle Höhen, links und rechts Hirsche, vor allem früh und spät. Mach auf halbem Weg halt für eine Suppe und einen Spaziergang zur Ruine.</p>',
        fr: '<p>Une large route sur des hauteurs dénudées, avec des cerfs de part et d’autre, surtout tôt et tard. Arrêtez-vous à mi-chemin pour une soupe et une marche jusqu’aux ruines.</p>',
      },
      from: 'GB Pitlochry',
      to: 'GB Inverness',
      kilometres: 97,
      sights: [
        {
          title: {
            nl: 'Kazerne op de heuvel',
            en: 'Barracks on the hill',
            de: 'Kaserne auf dem Hügel',
            fr: 'La caserne sur la colline',
          },
          description: {
            nl: '<p>Vier muren, geen dak en uitzicht over het hele dal. Altijd open en gratis.</p>',
            en: '<p>Four walls, no roof and a view of the whole valley. Always open and free.</p>',
            de: '<p>Vier Mauern, kein Dach und ein Blick über das ganze Tal. Immer offen und kostenlos.</p>',
            fr: '<p>Quatre murs, pas de toit et une vue sur toute la vallée. Toujours ouvert et gratuit.</p>',
          },
          place: 'Kingussie',
          at: {lat: 57.072, lon: -4.04},
        },
      ],
    },
    {
      title: {
        nl: 'Van kust tot kust',
        en: 'Coast to coast',
        de: 'Von Küste zu Küste',
        fr: 'D’une côte à l’autre',
      },
      description: {
        nl: '<p>Je steekt Schotland over en bent er nog vóór de thee. Ullapool heeft witte huisjes, een veerboot en de beste fish and chips van de route.</p>',
        en: '<p>You’ll cross Scotland and still be there in time for tea. Ullapool has white cottages, a ferry and the best fish and chips of this route.</p>',
        de: '<p>Du durchquerst Schottland und bist noch vor dem Tee da. Ullapool hat weiße Häuschen, eine Fähre und die besten Fish and Chips dieser Route.</p>',
        fr: '<p>Vous traversez l’Écosse et arrivez avant l’heure du thé. Ullapool a ses maisons blanches, son ferry et le meilleur fish and chips du circuit.</p>',
      },
      from: 'GB Inverness',
      to: 'GB Ullapool',
      kilometres: 94,
      sights: [
        {
          title: {
            nl: 'Springende zalmen',
            en: 'Leaping salmon',
            de: 'Springende Lachse',
            fr: 'Le saut des saumons',
          },
          description: {
            nl: '<p>In augustus en september springen ze hier tegen de waterval op. Wacht op de hangbrug tot er een komt.</p>',
            en: '<p>In August and September they leap up the falls here. Wait on the footbridge until one comes.</p>',
            de: '<p>Im August und September springen sie hier den Wasserfall hinauf. Warte auf der Hängebrücke, bis einer kommt.</p>',
            fr: '<p>En août et septembre, ils remontent ici la cascade. Attendez sur la passerelle qu’il en passe un.</p>',
          },
          place: 'Contin',
          at: {lat: 57.589, lon: -4.601},
        },
      ],
    },
    {
      title: {
        nl: 'Met de veerboot naar Skye',
        en: 'By ferry to Skye',
        de: 'Mit der Fähre nach Skye',
        fr: 'En ferry jusqu’à Skye',
      },
      description: {
        nl: '<p>Boek de overtocht met de lengte van je camper erbij. Doe boodschappen in Ullapool: op het eiland zijn de winkels klein.</p>',
        en: '<p>Give the length of your motorhome when you book the crossing. Do your shopping in Ullapool: shops on the island are small.</p>',
        de: '<p>Gib beim Buchen der Überfahrt die Länge deines Wohnmobils an. Kauf in Ullapool ein: Auf der Insel sind die Läden klein.</p>',
        fr: '<p>Pour réserver la traversée, indiquez la longueur de votre camping-car. Faites vos courses à Ullapool\u00a0: sur l’île, les magasins sont petits.</p>',
      },
      from: 'GB Ullapool',
      to: 'GB Portree',
      kilometres: 87,
      sights: [
        {
          title: {
            nl: 'Dolfijnen bij de boeg',
            en: 'Dolphins off the bow',
            de: 'Delfine vor dem Bug',
            fr: 'Des dauphins à la proue',
          },
          description: {
            nl: '<p>Waar ze zijn, weet niemand van tevoren. Ga op het voordek staan en neem een muts mee.</p>',
            en: '<p>Nobody knows beforehand where they’ll be. Stand on the foredeck, and bring a hat.</p>',
            de: '<p>Wo sie sind, weiß vorher niemand. Stell dich aufs Vorderdeck und nimm eine Mütze mit.</p>',
            fr: '<p>Personne ne sait d’avance où ils seront. Installez-vous à l’avant du pont, avec un bonnet.</p>',
          },
          hasPhoto: false,
        },
      ],
    },
    {
      title: {
        nl: 'Een dag op Skye',
        en: 'A day on Skye',
        de: 'Ein Tag auf Skye',
        fr: 'Une journée à Skye',
      },
      description: {
        nl: '<p>Laat de camper staan en neem de bus naar de rotsen. Regent het? Wacht een kwartier.</p>',
        en: '<p>Leave the motorhome where it is and take the bus to the rocks. Is it raining? Wait a quarter of an hour.</p>',
        de: '<p>Lass das Wohnmobil stehen und nimm den Bus zu den Felsen. Es regnet? Warte eine Viertelstunde.</p>',
        fr: '<p>Laissez le camping-car et prenez le bus jusqu’aux rochers. Il pleut\u00a0? Attendez un quart d’heure.</p>',
      },
      from: 'GB Portree',
      to: 'GB Portree',
      kilometres: 0,
      sights: [
        {
          title: sameInAllLanguages('Old Man of Storr'),
          description: {
            nl: '<p>Een naald van basalt boven de zee. De klim duurt een uur; trek stevige schoenen aan.</p>',
            en: '<p>A needle of basalt above the sea. The climb takes an hour, so wear sturdy shoes.</p>',
            de: '<p>Eine Nadel aus Basalt hoch über dem Meer. Der Aufstieg dauert eine Stunde, zieh feste Schuhe an.</p>',
            fr: '<p>Une aiguille de basalte au-dessus de la mer. La montée dure une heure\u00a0: prévoyez de bonnes chaussures.</p>',
          },
          place: 'Portree',
          at: {lat: 57.507, lon: -6.183},
        },
      ],
    },
    {
      title: {
        nl: 'Terug naar het vasteland',
        en: 'Back to the mainland',
        de: 'Zurück aufs Festland',
        fr: 'Retour sur le continent',
      },
      description: {
        nl: '<p>De langste dag, maar de helft ervan zit je op de boot. In Beauly koop je brood en eet je het op tussen de ruïnes.</p>',
        en: '<p>The longest day, but you’ll spend half of it on the boat. Buy bread in Beauly and eat it among the ruins.</p>',
        de: '<p>Der längste Tag, aber die Hälfte davon sitzt du auf dem Schiff. In Beauly kaufst du Brot und isst es zwischen den Ruinen.</p>',
        fr: '<p>La plus longue journée, mais vous en passerez la moitié sur le bateau. Achetez du pain à Beauly et mangez-le au milieu des ruines.</p>',
      },
      from: 'GB Portree',
      to: 'GB Inverness',
      kilometres: 174,
      sights: [
        {
          title: {
            nl: 'Klooster zonder dak',
            en: 'Priory without a roof',
            de: 'Kloster ohne Dach',
            fr: 'Le prieuré sans toit',
          },
          description: {
            nl: '<p>Rode muren, hoge bomen en bijna nooit iemand.</p>',
            en: '<p>Red walls, tall trees and hardly ever anyone there.</p>',
            de: '<p>Rote Mauern, hohe Bäume und fast nie jemand da.</p>',
            fr: '<p>Des murs rouges, de grands arbres et presque jamais personne.</p>',
          },
          place: 'Beauly',
          at: {lat: 57.484, lon: -4.461},
        },
      ],
    },
    {
      title: {
        nl: 'Het uitzicht van de koningin',
        en: 'The queen’s view',
        de: 'Die Aussicht der Königin',
        fr: 'Le panorama de la reine',
      },
      description: {
        nl: '<p>Over de hoogte terug naar het zuiden. Sla bij Pitlochry af naar het meer: vanaf de rots zie je er het hele dal in liggen.</p>',
        en: '<p>South again across the tops. Turn off at Pitlochry for the loch: from the rock you can see all the way up the valley.</p>',
        de: '<p>Über die Höhen zurück nach Süden. Bieg bei Pitlochry zum See ab: Vom Felsen siehst du das ganze Tal hinauf.</p>',
        fr: '<p>Retour vers le sud par les hauteurs. À Pitlochry, bifurquez vers le lac\u00a0: du rocher, la vue remonte toute la vallée.</p>',
      },
      from: 'GB Inverness',
      to: 'GB Callander',
      kilometres: 166,
      sights: [
        {
          title: {
            nl: 'Uitzichtpunt boven Loch Tummel',
            en: 'Viewpoint above Loch Tummel',
            de: 'Aussichtspunkt über dem Loch Tummel',
            fr: 'Belvédère du loch Tummel',
          },
          description: {
            nl: '<p>Vijf minuten lopen vanaf de parkeerplaats. Kom tegen de avond, dan kleurt het water goud.</p>',
            en: '<p>Five minutes on foot from the car park. Come towards evening, when the water turns gold.</p>',
            de: '<p>Fünf Minuten zu Fuß vom Parkplatz. Komm gegen Abend, dann wird das Wasser golden.</p>',
            fr: '<p>À cinq minutes à pied du parking. Venez en fin de journée, quand l’eau se dore.</p>',
          },
          place: 'Pitlochry',
          at: {lat: 56.717, lon: -3.858},
        },
      ],
    },
    {
      title: {
        nl: 'Een burcht als toegift',
        en: 'A castle for an encore',
        de: 'Eine Burg als Zugabe',
        fr: 'Un château en rappel',
      },
      description: {
        nl: '<p>Nog één keer vroeg op, dan heb je de burcht voor jezelf. Vóór de avondspits ben je in Glasgow.</p>',
        en: '<p>Get up early one last time and you’ll have the castle to yourself. You’ll be in Glasgow before the evening rush.</p>',
        de: '<p>Steh noch einmal früh auf, dann hast du die Burg für dich. Vor dem Feierabendverkehr bist du in Glasgow.</p>',
        fr: '<p>Levez-vous tôt une dernière fois, et le château sera à vous. Vous serez à Glasgow avant l’heure de pointe.</p>',
      },
      from: 'GB Callander',
      to: 'GB Glasgow',
      kilometres: 67,
      sights: [
        {
          title: {
            nl: 'Kasteel van Stirling',
            en: 'Stirling Castle',
            de: 'Stirling Castle',
            fr: 'Château de Stirling',
          },
          description: {
            nl: '<p>Hoog op de rots, met in de keuken gasten van was. De toegang is het waard.</p>',
            en: '<p>High on its rock, with guests of wax in the kitchens. Worth the price of a ticket.</p>',
            de: '<p>Hoch auf dem Felsen, mit Gästen aus Wachs in der Küche. Den Eintritt ist sie wert.</p>',
            fr: '<p>Haut sur son rocher, avec des convives de cire dans les cuisines. Il vaut le prix du billet.</p>',
          },
          place: 'Stirling',
          at: {lat: 56.124, lon: -3.948},
          website: 'https://castle.tarvio.example',
          phone: '+44 1786 000 010',
        },
      ],
    },
  ],
};
