using Engine;
using Game;

namespace Tools.Squads;

/// <summary>Invents all players of both leagues and writes the documents that the game ships.</summary>
internal sealed class SquadsCommand : Command
{
    private const int MenInASquad = 15, WomenInASquad = 14, Eleven = 11;

    public override string Usage => "squads FOLDER [--seed N]        writes all clubs, squads and biographies into a folder, such as Content/JSON";

    public override int? Run(string[] words)
    {
        if (words.Length == 0)
        {
            return null;
        }
        using var host = new Host("", Number(words, "--seed", 11), window: false);
        var surnames = Homeland.All.ToDictionary(home => home, home => new Deck<string>(home.Surnames));
        WriteLeague(words[0], isMen: true, surnames);
        WriteLeague(words[0], isMen: false, surnames);
        return 0;
    }

    private static void WriteLeague(string root, bool isMen, Dictionary<Homeland, Deck<string>> surnames)
    {
        var (folder, letter) = (Directory.CreateDirectory(Path.Combine(root, isMen ? "Men" : "Women")).FullName, isMen ? "" : "W");
        var names = Homeland.All.ToDictionary(home => home, home => new Deck<string>(isMen ? home.Men : home.Women));
        var writer = new Biographer(Path.Combine("Tools", "Squads"));
        var bios = new List<BioData>();
        for (var club = 0; club < Club.All.Length; club++)
        {
            var squad = MakeSquad(club, isMen, home => $"{names[home].Deal()} {surnames[home].Deal()}");
            foreach (var player in squad)
            {
                (player.Bio.Tid, player.Bio.Mid) = (club, (club + 1) * 100 + player.Bio.Pid);
                player.Bio.LocalClub = player.Homeland.Towns[Dice.Below(0, player.Homeland.Towns.Length)];
                player.Bio.Bio = writer.Write(player, Club.All[club], Career.Fill(player));
                bios.Add(player.Bio);
            }
            Write(folder, Club.All[club].Code, DocumentOf(club, isMen, squad));
        }
        Write(folder, letter + "Tarvo_Bios", new Bios { BioData = [.. bios] });
        var teams = Club.All.Select((club, place) =>
            new Team { Name = club.Name, Abbr = club.Code, Ranking = $"{club.Ranks[isMen ? 0 : 1]}", Id = place + 1 }).ToArray();
        Write(folder, letter + "TarvoTeam", new Tournament { Teams = teams });
        Write(folder, $"U11{letter}TarvoTeam", new Tournament { Teams = [.. teams, new Team { Name = "Zezodadu 11", Abbr = "U11", Ranking = "8", Id = 9 }] });
    }

    /// <summary>Half of a squad comes from the club's own country, the others from one other country each.</summary>
    private static Rookie[] MakeSquad(int club, bool isMen, Func<Homeland, string> name)
    {
        var size = isMen ? MenInASquad : WomenInASquad;
        var homes = new Deck<Homeland>([.. Homeland.All, .. Enumerable.Repeat(Homeland.All[club], size - Homeland.All.Length)]);
        var numbers = new Deck<int>(Enumerable.Range(1, 99));
        var reserves = new Deck<string>(["BAT", "BOW0", "A-R1", "BOW3", "A-R2"]);
        var roles = Club.All[club].Eleven.Split(' ').Append("WK").Concat(Enumerable.Range(0, size - Eleven - 1).Select(_ => reserves.Deal()));
        Rookie[] squad = [.. roles.Select(role => new Rookie(role, isMen, homes.Deal()))];
        for (var place = 0; place < size; place++)
        {
            squad[place].Fill(place, place + 1, name(squad[place].Homeland), numbers.Deal());
        }
        var rank = Club.All[club].Ranks[isMen ? 0 : 1];
        var eleven = squad.Take(Eleven).ToArray();
        Level(655 - rank, [.. eleven.Select(player => new Skill(player.BattingRange, () => player.Detail.BatAvg, skill => player.Detail.BatAvg = skill))]);
        Level(350 - rank,
        [
            .. eleven.Where(player => player.Detail.IsBowler).OrderByDescending(player => player.Detail.BowlAvg).Take(5).Select(
                player => new Skill(Rookie.BowlingRange(player.Role), () => player.Detail.BowlAvg!.Value, skill => player.Detail.BowlAvg = skill)),
        ]);
        return squad;
    }

    /// <summary>Raises or lowers skills by one in turn until they make the wanted sum: the clubs are equally strong.</summary>
    private static void Level(int sum, Skill[] skills)
    {
        for (var turn = 0; turn < 1000 && skills.Sum(skill => skill.Get()) is var now && now != sum; turn++)
        {
            var (range, get, set) = skills[turn % skills.Length];
            set(Math.Clamp(get() + MathF.Sign(sum - now), range.Least, range.Most));
        }
    }

    private static TeamDetails DocumentOf(int club, bool isMen, Rookie[] squad)
    {
        var colours = ClubColours.Of(club);
        var captain = squad.Take(Eleven).Where(player => player.Role is "BAT" or "A-R").MaxBy(player => player.Age)!.Detail;
        var keepers = squad.Where(player => player.Role.StartsWith("WK", StringComparison.Ordinal)).Select(player => player.Detail).ToList();
        captain.IsCaptain = true;
        keepers.ForEach(keeper => keeper.IsKeeper = true);
        return new TeamDetails
        {
            Name = Club.All[club].Name,
            Abbr = Club.All[club].Code,
            Tcol = JSONWriter.SetColor(colours.Main),
            Pcol = JSONWriter.SetColor(colours.Second),
            Hcol = JSONWriter.SetColor(colours.Main),
            Ranking = Club.All[club].Ranks[isMen ? 0 : 1],
            CaptainIndex = captain.Pid,
            KeeperIndex = keepers[0].Pid,
            PlayerDetails = [.. squad.Select(player => player.Detail)],
        };
    }

    /// <summary>A line for each player, so that changes show.</summary>
    private static void Write<T>(string folder, string name, T document)
    {
        var lines = JSONWriter.Write(document).Replace("[{", "[\n{").Replace("},{", "},\n{").Replace("}]", "}\n]");
        File.WriteAllText(Path.Combine(folder, name + ".json"), lines + "\n");
    }

    private sealed record Skill((int Least, int Most) Range, Func<float> Get, Action<float> Set);
}
