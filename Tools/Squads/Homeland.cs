/*
 * Holds the fixed table of countries from which players are made. A Rookie is given one entry: it
 * draws skin between the two bounds, picks hair by sex and eyes from the lists, and writes the
 * country's name into the biography. Picks go by position in a list, so a number that is repeated
 * there comes up more often. The names are kept as bar-separated texts that Split turns into
 * arrays when the type is first used.
 */
namespace Tools.Squads;

/// <summary>A country of the game's world: where players come from, how they are called and what they look like.</summary>
/// <param name="Surnames">At most eight letters: the score strip cuts the initial and name at ten.</param>
/// <param name="Skin">From the lightest to the darkest tone found there, of 1 to 11.</param>
/// <param name="Hair">Colours found there, men's and women's lists counting apart.</param>
internal sealed record Homeland(string Name, (int From, int To) Skin, (int[] Men, int[] Women) Hair,
    int[] Eyes, string[] Towns, string[] Men, string[] Women, string[] Surnames)
{
    /// <summary>
    /// Palettes shared by several countries: a change to fair reaches Merrowmere, Jarnland and
    /// Carrowen at once. Repeats are weights, so in dark a man gets 11 in two of three draws and 10
    /// in one. Men and women have separate lists because their numbers count apart; a number must
    /// not be moved from one list to the other. The drawn colour also serves for eyebrows and
    /// beard. These fields must stay above All, since static fields are set in the order they are
    /// written and All would otherwise take in empty palettes.
    /// </summary>
    private static readonly (int[] Men, int[] Women) fair = ([1, 2, 4, 8, 9, 3, 6], [3, 4, 6, 7, 9, 1, 5]),
        brown = ([6, 7, 8, 10, 11], [5, 9, 10, 6, 12]), dark = ([11, 11, 10], [12, 12, 5]);
    /// <summary>
    /// Weighted like the hair: in darkEyes the 4 stands twice and comes in half of the draws, 1 and
    /// 3 in a quarter each. These arrays too are shared between countries and must be set before
    /// All.
    /// </summary>
    private static readonly int[] lightEyes = [5, 6, 7, 8, 2], anyEyes = [1, 2, 3, 6, 7], darkEyes = [1, 3, 4, 4];

    /// <summary>
    /// The arguments run name, skin, hair, eyes, towns, men, women, surnames. The last four have
    /// the same type, so the compiler does not notice when two are swapped. Skin bounds go from low
    /// to high; Rookie caps women at 10, so Kwelanda's (10, 11) gives its women 10 in each case.
    /// The limit of eight letters for surnames is kept by the texts themselves, as no code here
    /// cuts or checks them.
    /// </summary>
    public static readonly Homeland[] All =
    [
        new("Merrowmere", (1, 5), fair, lightEyes,
            Split("Cobbleton Sands|Sedgeby|Quay St Osric|Penny Marrow|Lower Whelk|Tidewell"),
            Split("Corvin|Tobrin|Jorey|Perrick|Aldous|Hollin|Wickham|Barnet|Fennick|Gareld|Lowden|Marlen|Osric|Rennick|Sennet"),
            Split("Marrable|Tansy|Ottilie|Wrenna|Isaby|Pellina|Corrabel|Fernley|Hettia|Josslyn|Lirren|Nellory|Sabrielle|Veritty"),
            Split("Tidewell|Marrick|Wrackham|Sedgeby|Quaywell|Ferrisby|Gullick|Saltow|Ketterby|Mossgate|Nettleby|Oarsby|Pennigar|Rookhope|Sandiver|Thrupple|Underby|Vennicot|Whelkin|Yarrowby|Brinsey|Copperby|Eddystow|Fenwater|Kelpston|Larkenby|Dunmere|Cobbley|Gorseham")),
        new("Jarnland", (1, 4), fair, lightEyes,
            Split("Smedhaug|Stellvik|Nedre Blix|Hammerdal|Ostvang|Kvisthall"),
            Split("Aksten|Bjorvar|Eivand|Halvik|Jorstein|Ketilan|Leifar|Odvar|Rolvand|Sigmar|Torvik|Ulvar|Vebjorn|Yngvik|Stellan"),
            Split("Astrild|Brynja|Dagnira|Eirlin|Frovild|Gunnvor|Hildra|Ingvara|Jorunn|Kelda|Livira|Ragnild|Solvei|Tyrina"),
            Split("Brakkes|Hammdal|Stellvik|Torgrim|Ulfsted|Jarnholm|Skarvold|Grimlund|Eikstrom|Norrhag|Vargsund|Kvisthal|Rautberg|Soderlok|Halvgard|Myrdalen|Ostvang|Fjelmark|Brennhov|Dravik|Isakvold|Lokkeby|Smedhaug|Tindvall|Ylvestad|Ankerby|Blixhalt|Hestnes|Kolbrand")),
        new("Lumaria", (4, 8), brown, anyEyes,
            Split("Vespaluna|Porto Nerello|Sant Ilario|Montrivo|Capo Lanterna|Ruvolento"),
            Split("Aurelo|Bastiano|Corradin|Dantello|Elvano|Fabrizo|Gasparo|Ilario|Lucando|Marzio|Nerello|Ottavo|Raniero|Silvano|Tizello"),
            Split("Alessina|Bianora|Chiarella|Delfina|Eloretta|Fiammora|Ginevra|Isotta|Lucilla|Marivella|Nerina|Orsella|Serafine|Vittora"),
            Split("Valmoro|Caserano|Lumigro|Bescanti|Tardelvo|Orsavio|Montrivo|Fioranza|Piccadro|Sorvelli|Dalmoni|Caprivo|Nottelli|Zampiero|Gavarone|Brunaro|Estravo|Quirandi|Maresco|Tramonte|Vespuno|Albacino|Corsani|Lanterno|Ruvolo|Serpieco|Olivasco|Fontelmo|Mirabo")),
        new("Carrowen", (1, 4), fair, lightEyes,
            Split("Kilmarrow|Porth Enys|Balquidden|Ardcullen|Trevannow|Glen Farrick"),
            Split("Brannoc|Cathan|Davith|Eogan|Fearghas|Garrin|Iwanek|Jagoe|Kerrin|Lorcan|Mabon|Niallan|Padern|Rhodrin|Tavish"),
            Split("Aelwyn|Brisen|Carysa|Demelza|Eilwen|Fionnara|Gwenora|Islay|Kerensa|Loveday|Morwenna|Niamha|Rhosyn|Senara"),
            Split("Tregarth|Penhalow|Carrowey|Llandery|Madderin|Brannick|Kilmarow|Dunvegar|Roscath|Trevano|Corrimur|Gwellyn|Lochran|Morvanic|Ardcull|Fenmoran|Kerrigow|Strathel|Balquin|Cadwenna|Inverlay|Nansgaro|Polwhin|Rhosgar|Tullymor|Glenfarr|Carnbro|Dolgarin|Enyscoe")),
        new("Vashtara", (7, 10), dark, darkEyes,
            Split("Suradhan|Lotus Ghat|Pellawatta|Mirzaban|Chandrelu|Old Karthum"),
            Split("Arvandit|Bhavith|Charun|Devaran|Eshvin|Farzin|Hirendu|Janvir|Kavidhu|Lohan|Mirzan|Niranjo|Omkaran|Praneth|Rudravan"),
            Split("Aarushi|Bhoomira|Charvika|Dilrini|Eshani|Gulnara|Ishvari|Jaimini|Kavindra|Lavanika|Meherin|Nilakshi|Oviyara|Ranithi"),
            Split("Vashrek|Tamriwa|Suradhan|Kelvatra|Bharonit|Rajveni|Nirathor|Pellawat|Jhalokar|Mandivar|Chandrel|Iravakar|Dhosilal|Gulrezan|Sithamar|Orandela|Karthuma|Zarifpur|Lohitkar|Nayavan|Pushkaro|Tilakren|Udavelli|Wimalako|Yashkar|Barwandi|Mirzaban|Sonaluru|Hemakote")),
        new("Kwelanda", (10, 11), dark, darkEyes,
            Split("Adebokun|Zimbari Bay|Kipsurgat|New Tendai|Okwunsa|Mbalenzo Heights"),
            Split("Abidemo|Bonganu|Chikezan|Dumisan|Emekaro|Folarin|Gathiru|Itumelo|Kwabenar|Lungisa|Mosiah|Nanakofi|Obafemar|Sipholo|Tendaro"),
            Split("Abenara|Boitumela|Chiamara|Dikeledra|Efuaya|Funmilara|Gugulethi|Ifeomara|Kehindra|Lindiwara|Makena|Nomvulina|Oluchira|Thandora"),
            Split("Adebokun|Okwunsa|Temidaro|Kwabesi|Ndilovar|Zimbaro|Mbalenzo|Owusakwa|Chidumar|Fadekan|Ikweru|Jabulisa|Kamohadi|Lerumo|Nkosivan|Obiwadi|Phirakwe|Sefanyo|Tendaimo|Uzondiri|Wanjoro|Yeboafo|Amponsi|Bongweta|Dlavumo|Etukobo|Gyamero|Kipsuro|Makhuve")),
        new("Dravonia", (2, 6), brown, lightEyes,
            Split("Novigrodek|Lisnaruk|Upper Vidra|Brezovnik|Mravenec|Gorazdin"),
            Split("Andriko|Bogumir|Casimar|Dobrivoy|Egidar|Feliksan|Gavrilan|Jaromil|Kazimar|Lubomar|Miroslan|Ondrash|Radovik|Stanimir|Vladoren"),
            Split("Anezka|Bozenira|Danuvia|Elzbira|Galinka|Halinora|Jadvyga|Katrenka|Ludmira|Milenka|Oksanira|Radmila|Svetlira|Zdenara"),
            Split("Dravonek|Kostriva|Belomir|Zalgirek|Petranko|Vojnarek|Radomil|Tverskal|Sokolvar|Hrabenko|Jarovec|Lisnaruk|Mravenic|Novigor|Ostrovan|Pavlurek|Rudzavis|Stankor|Tomazuk|Vidrasko|Wolanek|Zubravin|Brezovik|Cernavar|Dubrovek|Gorazdin|Kalveris|Medvarin|Yarmolec")),
        new("Tavimoa", (5, 9), dark, darkEyes,
            Split("Mahanoa|Isuzuki Harbour|Ngarimotu|Shirobane|Lomavita|Baekdori"),
            Split("Akitaro|Daichiro|Fetulan|Haruvo|Isamaru|Jinwoon|Kaimana|Leotavi|Manaia|Noaraki|Ratahi|Semisi|Tevitan|Wiremo|Yoshiteru"),
            Split("Arohana|Chihana|Eunseol|Fetura|Hinewai|Isuzuko|Jiyurin|Kalanira|Leilua|Mahina|Nanaori|Sakurane|Tiaremoa|Yukihana"),
            Split("Takemoro|Hinoharu|Kaimanua|Tavitao|Mahanoa|Rangihu|Seuvale|Fetuola|Isheyama|Kurosuwa|Morizane|Nagatori|Hwansur|Baekdori|Tuilaro|Ngarito|Wairepo|Asanuki|Shirobe|Lomavita|Paeniu|Matagio|Oshikiri|Ueharano|Vakatala|Yunseol|Zhenlu|Hakorai|Aotamaki")),
    ];

    /// <summary>
    /// The bar separates because towns such as Glen Farrick contain spaces. Pieces are neither
    /// trimmed nor dropped: a space beside a bar stays in the name, and a doubled bar yields an
    /// empty one.
    /// </summary>
    private static string[] Split(string names) => names.Split('|');
}
