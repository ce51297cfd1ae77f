namespace Tools.Squads;

/// <summary>A country of the game's world: where players come from, how they are called and what they look like.</summary>
/// <param name="Skin">From the lightest to the darkest tone found there, of 1 to 11.</param>
/// <param name="Hair">Colours found there, men's and women's lists counting apart.</param>
internal sealed record Homeland(string Name, (int From, int To) Skin, (int[] Men, int[] Women) Hair, int[] Eyes, string[] Towns, string[] Men, string[] Women, string[] Surnames)
{
    private static readonly (int[] Men, int[] Women) fair = ([1, 2, 4, 8, 9, 3, 6], [3, 4, 6, 7, 9, 1, 5]), brown = ([6, 7, 8, 10, 11], [5, 9, 10, 6, 12]), dark = ([11, 11, 10], [12, 12, 5]);
    private static readonly int[] lightEyes = [5, 6, 7, 8, 2], anyEyes = [1, 2, 3, 6, 7], darkEyes = [1, 3, 4, 4];

    public static readonly Homeland[] All =
    [
        new("Merrowmere", (1, 5), fair, lightEyes,
            Split("Cobbleton Sands|Sedgeby|Quay St Osric|Penny Marrow|Lower Whelk|Tidewell"),
            Split("Corvin|Tobrin|Jorey|Perrick|Aldous|Hollin|Wickham|Barnet|Fennick|Gareld|Lowden|Marlen|Osric|Rennick|Sennet"),
            Split("Marrable|Tansy|Ottilie|Wrenna|Isaby|Pellina|Corrabel|Fernley|Hettia|Josslyn|Lirren|Nellory|Sabrielle|Veritty"),
            Split("Tidewell|Marrick|Pellinger|Wrackham|Dunmarrow|Sedgeby|Cobbleton|Quaywright|Ferrisby|Gullick|Saltonstow|Ketterby|Mossgrave|Nettlecote|Oarsby|Pennifold|Rookhope|Sandiver|Thrupple|Underhay|Vennicott|Whelkin|Yarrowby|Brinsey|Copperwaite|Eddystow|Fenwater|Kelpstone|Larkenby")),
        new("Jarnland", (1, 4), fair, lightEyes,
            Split("Smedhaug|Stellvik|Nedre Blix|Hammerdal|Ostvang|Kvisthall"),
            Split("Aksten|Bjorvar|Eivand|Halvik|Jorstein|Ketilan|Leifar|Odvar|Rolvand|Sigmar|Torvik|Ulvar|Vebjorn|Yngvik|Stellan"),
            Split("Astrild|Brynja|Dagnira|Eirlin|Frovild|Gunnvor|Hildra|Ingvara|Jorunn|Kelda|Livira|Ragnild|Solvei|Tyrina"),
            Split("Brakkesen|Hammerdal|Stellvik|Torgrimsby|Ulfsted|Jarnholm|Skarrvold|Grimlund|Eikstrom|Norrhagen|Vargsund|Kvisthall|Rautberg|Soderlok|Halvgard|Myrdalen|Ostvang|Fjeldmark|Brennhov|Dravik|Isakvold|Lokkeberg|Smedhaug|Tindvall|Ylvestad|Ankerlund|Blixhalt|Hestnes|Kolbrandt")),
        new("Lumaria", (4, 8), brown, anyEyes,
            Split("Vespaluna|Porto Nerello|Sant Ilario|Montrivo|Capo Lanterna|Ruvolento"),
            Split("Aurelo|Bastiano|Corradin|Dantello|Elvano|Fabrizo|Gasparo|Ilario|Lucando|Marzio|Nerello|Ottavo|Raniero|Silvano|Tizello"),
            Split("Alessina|Bianora|Chiarella|Delfina|Eloretta|Fiammora|Ginevra|Isotta|Lucilla|Marivella|Nerina|Orsella|Serafine|Vittora"),
            Split("Valmoretti|Caserano|Lumigro|Bescanti|Tardelvio|Orsavento|Montrivo|Fioranza|Piccalume|Sorvelli|Dalmonico|Caprivento|Nottelari|Zampiero|Gavarone|Brunellaro|Estravano|Quirandi|Marescolo|Tramontero|Vespaluna|Albacerro|Corsanigo|Lanternaro|Ruvolento|Serpieco|Olivastro|Fontescura|Mirabosco")),
        new("Carrowen", (1, 4), fair, lightEyes,
            Split("Kilmarrow|Porth Enys|Balquidden|Ardcullen|Trevannow|Glen Farrick"),
            Split("Brannoc|Cathan|Davith|Eogan|Fearghas|Garrin|Iwanek|Jagoe|Kerrin|Lorcan|Mabon|Niallan|Padern|Rhodrin|Tavish"),
            Split("Aelwyn|Brisen|Carysa|Demelza|Eilwen|Fionnara|Gwenora|Islay|Kerensa|Loveday|Morwenna|Niamha|Rhosyn|Senara"),
            Split("Tregarrick|Penhallis|Carrowmoy|Llandervyn|Maddervane|Brannickow|Kilmarrow|Dunvegarry|Roscathal|Trevannow|Corriemuir|Gwellyn|Lochrannie|Morvannick|Ardcullen|Fenmorran|Kerrigow|Strathelvie|Balquidden|Cadwenna|Inverlaish|Nansgarrow|Polwhidden|Rhosgarth|Tullymorran|Glenfarrick|Carnbrose|Dolgarrin|Enyscoe")),
        new("Vashtara", (7, 10), dark, darkEyes,
            Split("Suradhan|Lotus Ghat|Pellawatta|Mirzaban|Chandrelu|Old Karthum"),
            Split("Arvandit|Bhavith|Charun|Devaran|Eshvin|Farzin|Hirendu|Janvir|Kavidhu|Lohan|Mirzan|Niranjo|Omkaran|Praneth|Rudravan"),
            Split("Aarushi|Bhoomira|Charvika|Dilrini|Eshani|Gulnara|Ishvari|Jaimini|Kavindra|Lavanika|Meherin|Nilakshi|Oviyara|Ranithi"),
            Split("Vashrekar|Tamriwala|Suradhani|Kelvatran|Bharonjit|Rajavendri|Nirathoor|Pellawatta|Jhalokar|Mandivaram|Chandrelu|Iravankar|Dhosilwal|Gulrezani|Sithampara|Orandawela|Karthumal|Zarifpuri|Lohitkar|Nayavendra|Pushkarey|Tilakrane|Udavelli|Wimalagoda|Yashpalkar|Barwandi|Mirzaban|Sonaluru|Hemakotte")),
        new("Kwelanda", (10, 11), dark, darkEyes,
            Split("Adebokun|Zimbari Bay|Kipsurgat|New Tendai|Okwunsa|Mbalenzo Heights"),
            Split("Abidemo|Bonganu|Chikezan|Dumisan|Emekaro|Folarin|Gathiru|Itumelo|Kwabenar|Lungisa|Mosiah|Nanakofi|Obafemar|Sipholo|Tendaro"),
            Split("Abenara|Boitumela|Chiamara|Dikeledra|Efuaya|Funmilara|Gugulethi|Ifeomara|Kehindra|Lindiwara|Makena|Nomvulina|Oluchira|Thandora"),
            Split("Adebokun|Okwunsa|Temidaro|Kwabesi|Ndilovar|Zimbarela|Mbalenzo|Owusakwa|Chidumare|Fadekanmi|Ikwerunde|Jabulisa|Kamohadi|Lerumothi|Nkosivane|Obiwadike|Phirakwe|Sefanyano|Tendaimo|Uzondiri|Wanjorogi|Yeboafrim|Amponsidu|Bongwetha|Dlavumane|Etukobong|Gyamerahi|Kipsurgat|Makhuvele")),
        new("Dravonia", (2, 6), brown, lightEyes,
            Split("Novigrodek|Lisnaruk|Upper Vidra|Brezovnik|Mravenec|Gorazdin"),
            Split("Andriko|Bogumir|Casimar|Dobrivoy|Egidar|Feliksan|Gavrilan|Jaromil|Kazimar|Lubomar|Miroslan|Ondrash|Radovik|Stanimir|Vladoren"),
            Split("Anezka|Bozenira|Danuvia|Elzbira|Galinka|Halinora|Jadvyga|Katrenka|Ludmira|Milenka|Oksanira|Radmila|Svetlira|Zdenara"),
            Split("Dravonek|Kostrivan|Belomir|Zalgiretis|Petranko|Vojnarek|Radomilas|Tverskal|Sokolvary|Hrabenko|Jarovec|Lisnaruk|Mravenic|Novigrodek|Ostrovan|Pavluchen|Rudzavelis|Stankovar|Tomaszuk|Vidrasko|Wolanek|Zubravin|Brezovnik|Cernavar|Dubrovchek|Gorazdin|Kalveris|Medvarin|Yarmolec")),
        new("Tavimoa", (5, 9), dark, darkEyes,
            Split("Mahanoa|Isuzuki Harbour|Ngarimotu|Shirobane|Lomavita|Baekdori"),
            Split("Akitaro|Daichiro|Fetulan|Haruvo|Isamaru|Jinwoon|Kaimana|Leotavi|Manaia|Noaraki|Ratahi|Semisi|Tevitan|Wiremo|Yoshiteru"),
            Split("Arohana|Chihana|Eunseol|Fetura|Hinewai|Isuzuko|Jiyurin|Kalanira|Leilua|Mahina|Nanaori|Sakurane|Tiaremoa|Yukihana"),
            Split("Takemoro|Hinoharu|Kaimanua|Tavitamoa|Mahanoa|Rangihuia|Seuvalele|Fetuolani|Isheyama|Kurosuwa|Morizane|Nagatori|Hwansurin|Baekdorim|Tuilagaro|Ngarimotu|Wairepoka|Asanuki|Shirobane|Lomavita|Paeniuore|Matagiloa|Oshikiri|Ueharano|Vakatalau|Yunseolha|Zhenlumei|Hakoraiti|Aotamaki")),
    ];

    private static string[] Split(string names) => names.Split('|');
}
