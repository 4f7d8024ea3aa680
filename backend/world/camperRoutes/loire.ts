import type {CamperRoute} from './model';

export const loire: CamperRoute = {
  id: 9,
  title: {
    nl: 'Kastelen langs de Loire',
    en: 'Castles along the Loire',
    de: 'Schlösser an der Loire',
    fr: 'Les châteaux de la Loire',
  },
  intro: {
    nl: 'Vier dagen stroomafwaarts, met elke avond een glas wijn.',
    en: 'Four days downstream, with a glass of wine every evening.',
    de: 'Vier Tage flussabwärts, jeden Abend mit einem Glas Wein.',
    fr: 'Quatre jours au fil de l’eau, un verre de vin chaque soir.',
  },
  description: {
    nl: '<p>De Loire heeft geen haast, en jij deze week ook niet. Tussen Orléans en Saumur staat er om de paar kilometer een kasteel, en vlak ernaast mag je vaak overnachten.<br><br>Neem de fietsen mee: het pad langs de rivier is vlak.</p>',
    en: '<p>The Loire is in no hurry, and this week neither are you. Between Orléans and Saumur there’s a castle every few kilometres, and you can often stay the night right beside it.<br><br>Bring your bikes: the path along the river is flat.</p>',
    de: '<p>Die Loire hat es nicht eilig, und du diese Woche auch nicht. Zwischen Orléans und Saumur steht alle paar Kilometer ein Schloss, und oft kannst du gleich daneben übernachten.<br><br>Nimm die Räder mit: Der Weg am Fluss ist flach.</p>',
    fr: '<p>La Loire prend son temps, et vous aussi cette semaine. D’Orléans à Saumur, un château surgit tous les quelques kilomètres, et l’on peut souvent dormir juste à côté.<br><br>Emportez vos vélos\u00a0: la piste qui longe le fleuve est plate.</p>',
  },
  extra: {
    nl: '<p><b>Goed om te weten</b></p><ul><li>Koop kaartjes voor de grote kastelen vooraf online.</li><li>Wijnboeren laten je vaak gratis overnachten. Koop dan een fles.</li></ul>',
    en: '<p><b>Good to know</b></p><ul><li>Buy tickets for the big castles online beforehand.</li><li>Winegrowers often let you stay for free. Buy a bottle in return.</li></ul>',
    de: '<p><b>Gut zu wissen</b></p><ul><li>Kauf Karten für die großen Schlösser vorher online.</li><li>Bei Winzern stehst du oft kostenlos. Kauf dafür eine Flasche.</li></ul>',
    fr: '<p><b>Bon à savoir</b></p><ul><li>Achetez à l’avance, en ligne, vos billets pour les grands châteaux.</li><li>Les vignerons vous accueillent souvent gratuitement. Achetez-leur une bouteille en retour.</li></ul>',
  },
  countries: ['FR'],
  photos: 3,
  days: [
    {
      title: {
        nl: 'Meer schoorstenen dan kamers',
        en: 'More chimneys than rooms',
        de: 'Mehr Schornsteine als Zimmer',
        fr: 'Plus de cheminées que de chambres',
      },
      description: {
        nl: '<p>Volg de zuidoever, daar is het rustig. Na het kasteel is het nog een halfuur naar Blois, waar je onder de platanen aan de rivier staat.</p>',
        en: '<p>Follow the south bank, where it’s quiet. From the castle it’s half an hour to Blois, where you stay under plane trees by the river.</p>',
        de: '<p>Bleib am Südufer, dort ist es ruhig. Vom Schloss ist es noch eine halbe Stunde nach Blois, wo du unter Platanen am Fluss stehst.</p>',
        fr: '<p>Suivez la rive sud, la plus calme. Du château, il reste une demi-heure jusqu’à Blois, où vous dormez sous les platanes au bord du fleuve.</p>',
      },
      from: 'FR Orléans',
      to: 'FR Blois',
      kilometres: 62,
      sights: [
        {
          title: {
            nl: 'Kasteel van Chambord',
            en: 'Château de Chambord',
            de: 'Schloss Chambord',
            fr: 'Château de Chambord',
          },
          description: {
            nl: '<p>De trap is een dubbele spiraal: wie omhooggaat, komt niemand tegen. Het dak is een stad op zich.</p>',
            en: '<p>The staircase is a double spiral: on your way up you’ll meet nobody coming down. The roof is a town of its own.</p>',
            de: '<p>Die Treppe ist eine Doppelspirale: Wer hinaufgeht, begegnet niemandem. Das Dach ist eine Stadt für sich.</p>',
            fr: '<p>L’escalier est à double révolution\u00a0: en montant, vous ne croiserez personne. Le toit est une ville à lui seul.</p>',
          },
          place: 'Chambord',
          at: {lat: 47.616, lon: 1.517},
          website: 'https://chambord.tarvio.example',
        },
      ],
    },
    {
      title: {
        nl: 'Tuinen boven het water',
        en: 'Gardens above the water',
        de: 'Gärten über dem Wasser',
        fr: 'Des jardins au-dessus de l’eau',
      },
      description: {
        nl: '<p>Een etappe van niets, dus neem de hele ochtend voor de tuinen. In Amboise is het op zondag markt langs de kade.</p>',
        en: '<p>Hardly a drive at all, so take the whole morning for the gardens. On Sundays there’s a market along the quay in Amboise.</p>',
        de: '<p>Kaum der Rede wert, also nimm dir den ganzen Vormittag für die Gärten. In Amboise ist sonntags Markt am Kai.</p>',
        fr: '<p>Une toute petite étape\u00a0: consacrez la matinée aux jardins. À Amboise, le marché s’installe sur le quai le dimanche.</p>',
      },
      from: 'FR Blois',
      to: 'FR Amboise',
      kilometres: 43,
      sights: [
        {
          title: {
            nl: 'Tuinfestival van Chaumont',
            en: 'Chaumont garden festival',
            de: 'Gartenfestival in Chaumont',
            fr: 'Festival des jardins de Chaumont',
          },
          description: {
            nl: '<p>Elk jaar dertig nieuwe tuinen, de ene nog gekker dan de andere. Open van april tot november.</p>',
            en: '<p>Thirty new gardens every year, each madder than the last. Open from April to November.</p>',
            de: '<p>Jedes Jahr dreißig neue Gärten, einer verrückter als der andere. Geöffnet von April bis November.</p>',
            fr: '<p>Chaque année, trente nouveaux jardins, tous plus fous les uns que les autres. Ouvert d’avril à novembre.</p>',
          },
          place: 'Chaumont-sur-Loire',
          at: {lat: 47.479, lon: 1.182},
        },
        {
          title: {
            nl: 'Het laatste huis van Leonardo',
            en: 'Leonardo’s last house',
            de: 'Leonardos letztes Haus',
            fr: 'La dernière demeure de Léonard',
          },
          description: {
            nl: '<p>Zijn machines staan in het park, en je mag eraan draaien.</p>',
            en: '<p>His machines stand in the park, and you’re welcome to turn their handles.</p>',
            de: '<p>Seine Maschinen stehen im Park, und du darfst daran kurbeln.</p>',
            fr: '<p>Ses machines sont dans le parc, et vous pouvez en tourner les manivelles.</p>',
          },
          place: 'Amboise',
          at: {lat: 47.41, lon: 0.992},
        },
      ],
    },
    {
      title: {
        nl: 'Langs de Vienne naar Chinon',
        en: 'Along the Vienne to Chinon',
        de: 'Die Vienne entlang nach Chinon',
        fr: 'Vers Chinon par la Vienne',
      },
      description: {
        nl: '<p>Onderweg liggen de groentetuinen van Villandry. In Chinon drink je rode wijn in een kelder onder de burcht, en sta je aan de overkant van de rivier.</p>',
        en: '<p>The kitchen gardens of Villandry are on the way. In Chinon you can drink red wine in a cellar below the fortress, and stay across the river from it.</p>',
        de: '<p>Unterwegs liegen die Gemüsegärten von Villandry. In Chinon trinkst du Rotwein im Keller unter der Burg und stehst auf der anderen Flussseite.</p>',
        fr: '<p>En chemin, les potagers de Villandry. À Chinon, goûtez le rouge dans une cave sous la forteresse, puis dormez en face, sur l’autre rive.</p>',
      },
      from: 'FR Amboise',
      to: 'FR Chinon',
      kilometres: 74,
      sights: [
        {
          title: {
            nl: 'Groentetuinen van Villandry',
            en: 'Kitchen gardens of Villandry',
            de: 'Gemüsegärten von Villandry',
            fr: 'Potagers de Villandry',
          },
          description: {
            nl: '<p>Kool en prei in strakke patronen. Vanaf het terras zie je het geheel.</p>',
            en: '<p>Cabbages and leeks in perfect patterns. You can see them all from the terrace.</p>',
            de: '<p>Kohl und Lauch in strengen Mustern. Von der Terrasse siehst du das Ganze.</p>',
            fr: '<p>Choux et poireaux en motifs parfaits. De la terrasse, on embrasse le tout.</p>',
          },
          place: 'Villandry',
          at: {lat: 47.34, lon: 0.514},
        },
      ],
    },
    {
      title: {
        nl: 'Wonen in de rotsen',
        en: 'Life in the rocks',
        de: 'Wohnen im Fels',
        fr: 'Vivre dans la roche',
      },
      description: {
        nl: '<p>Het laatste stuk gaat langs witte rotsen vol deuren en ramen. Sluit af met champignons uit de grot en een glas Saumur met bubbels.</p>',
        en: '<p>The last stretch follows white cliffs full of doors and windows. Finish with mushrooms from the caves and a glass of sparkling Saumur.</p>',
        de: '<p>Das letzte Stück führt an weißen Felsen voller Türen und Fenster vorbei. Zum Abschluss gibt es Champignons aus der Höhle und ein Glas Saumur-Sekt.</p>',
        fr: '<p>La dernière étape longe des falaises blanches percées de portes et de fenêtres. Terminez par des champignons de cave et un verre de saumur pétillant.</p>',
      },
      from: 'FR Chinon',
      to: 'FR Saumur',
      kilometres: 31,
      sights: [
        {
          title: {
            nl: 'Grotdorp',
            en: 'Cave village',
            de: 'Höhlendorf',
            fr: 'Village troglodytique',
          },
          description: {
            nl: '<p>Keukens, stallen en een kapel, uit de steen gehakt. Binnen is het altijd twaalf graden.</p>',
            en: '<p>Kitchens, stables and a chapel, carved out of the stone. It’s always twelve degrees inside.</p>',
            de: '<p>Küchen, Ställe und eine Kapelle, aus dem Stein gehauen. Drinnen sind es immer zwölf Grad.</p>',
            fr: '<p>Cuisines, étables et chapelle taillées dans la pierre. À l’intérieur, il fait toujours douze degrés.</p>',
          },
          place: 'Turquant',
          at: {lat: 47.223, lon: 0.031},
        },
      ],
    },
  ],
};
