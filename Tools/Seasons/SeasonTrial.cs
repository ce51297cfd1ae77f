using Engine;
using Game;

namespace Tools.Seasons;

/// <summary>
/// A league from its entry fee to its end. The game is killed after each step and goes on from the disk; a second book
/// knows what must stand in the table.
/// </summary>
public sealed class SeasonTrial
{
    private const int CoinsAtStart = 1_000_000;

    /// <summary>After one match of so many the game is killed before it has paid.</summary>
    private const int KilledOnceIn = 8;

    private static readonly string[] stages = ["the league", "a semi-final", "a final"], ends = ["missed the play-offs", "lost a semi-final", "lost a final", "a trophy"];

    private readonly int seed, strength;
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly CONTROLLER.GameMode mode;
    private readonly CONTROLLER.GenderState gender;
    private readonly SeasonBook book = new();
    private (int Coins, int Gold) owned;

    private SeasonTrial(int seed)
    {
        this.seed = seed;
        strength = seed % 5;
        mode = seed % 3 == 0 ? CONTROLLER.GameMode.Zezodadu11 : CONTROLLER.GameMode.Tournament;
        // Every club in both leagues.
        gender = seed / 8 % 2 == 0 ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;
    }

    public List<string> Faults => book.Faults;

    /// <summary>How far the player came.</summary>
    public string End { get; private set; } = "";

    /// <summary>What some of many seasons must have had.</summary>
    public static void Claim()
    {
        ClaimEnds();
        Reached.Claim(stages.SelectMany(static stage => new[] { Tie(stage), Kill(stage) }));
    }

    public static SeasonTrial Play(int seed)
    {
        var season = new SeasonTrial(seed);
        season.Play();
        Directory.Delete(season.folder, recursive: true);
        return season;
    }

    public static void ClaimEnds() => Reached.Claim(
        new[] { CONTROLLER.GameMode.Tournament, CONTROLLER.GameMode.Zezodadu11 }.SelectMany(static _ => ends, static (mode, end) => $"{mode}: {end}"));

    /// <returns>How far the player came.</returns>
    public static string CountEnd(LeagueNews news)
    {
        var end = news.IsChampion ? ends[^1] : ends[news.Season!.Stage];
        Reached.Count($"{CONTROLLER.gameMode}: {end}");
        return end;
    }

    private static string Tie(string stage) => $"a tie in {stage}";

    private static string Kill(string stage) => $"killed before a match of {stage} was paid";

    private void Play()
    {
        Start(step: 0);
        Wallet.Revise_Coins(Wallet.Earn, CoinsAtStart);
        LeagueEntry.SetGroundParameters();
        (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex) = (new[] { "easy", "medium", "hard" }[Dice.Below(0, 3)], Dice.Below(0, 4));
        owned = (CONTROLLER.Coins - TournamnetCost.GetEntryFee(), CONTROLLER.Gold);
        LeagueRecord.Open();
        LeagueEntry.Pay();
        book.Begin();
        for (var step = 1; End.Length == 0 && Faults.Count == 0; step++)
        {
            Start(step);
            PlayNextMatch();
        }
    }

    /// <summary>The program anew. The one before is never closed: what it has not put on the disk is gone.</summary>
    private void Start(int step)
    {
        _ = new Host(folder, seed * 100 + step, window: false);
        LeagueRecord.ClearFields();
        LeagueRecord.pointsTable = [];
        (CONTROLLER.gameMode, CONTROLLER.genderState) = (mode, gender);
        CONTROLLER.tournamentType = (mode == CONTROLLER.GameMode.Zezodadu11 ? "U11" : "") + (gender == CONTROLLER.GenderState.Men ? "Tarvo" : "WTarvo");
        CONTROLLER.myTeamIndex = mode == CONTROLLER.GameMode.Zezodadu11 ? Sides.OwnEleven : seed % Sides.Clubs;
        CONTROLLER.ResetOvers();
        JSONReader.GetTarvoTeams();
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
    }

    private void PlayNextMatch()
    {
        LeagueEntry.SetGroundParameters();
        book.Expect(LeagueEntry.IsPaid && LeagueRecord.Exists, "the paid league is gone");
        book.Expect(LeagueRecord.Open(), "the stored league makes no sense");
        book.Expect((CONTROLLER.Coins, CONTROLLER.Gold) == owned, $"there are {CONTROLLER.Coins} coins and {CONTROLLER.Gold} gold instead of {owned}");
        book.CheckBefore();
        var (stage, played) = (CONTROLLER.tournamentStage, PaperPlayer.Play(strength));
        var news = LeagueProgress.UpdateTournamentData(played.Result, played.Winner);
        if (Dice.Below(0, KilledOnceIn) == 0)
        {
            // Killed before the match was paid: it must be as if it had not ended.
            Reached.Count(Kill(stages[stage]));
            return;
        }
        book.CheckAfter(stage, played.Winner, news);
        if (played.Result is "" or " WON VIA SUPER OVER")
        {
            Reached.Count(Tie(stages[stage]));
        }
        owned = (owned.Coins + CONTROLLER.coinsWon, owned.Gold + CONTROLLER.goldWon);
        Wallet.Revise_Coins(Wallet.Earn, CONTROLLER.coinsWon);
        Wallet.Revise_Gold(Wallet.Earn, CONTROLLER.goldWon);
        if (news.IsChampion || news.KnockOut.Length > 0)
        {
            End = CountEnd(news);
            book.Expect(!LeagueRecord.Exists && !LeagueEntry.IsPaid, "the ended league is still there");
        }
    }
}
