using Engine;
using Game;
using Tools.Matches;
using Tools.Saves;

namespace Tools.Levels;

/// <summary>
/// All kinds of match one after the other, by mouse: men's and women's, some to their end and others left at any moment, by
/// their pause, the window or a kill, and gone on with. Whatever one leaves behind meets the next.
/// </summary>
public sealed class TourTrial : ClickedTrial
{
    private const int Purse = 200_000, MostPages = 30;

    private const string
        ToEnd = "played to its end", Again = "played again from its result", InPause = "left by its pause", AtOnce = "left at once",
        GoneOn = "gone on with", InSuperOver = "gone on with in its super over", Closed = "closed with the window", Killed = "killed";

    /// <summary>Within so many steps from the moment that he has chosen he leaves a match, and within the others any match ends.</summary>
    private const int MostSteps = 3000, MostOfAll = 250_000;

    /// <summary>By their buttons in the menu.</summary>
    private static readonly string[] kinds = ["QuickPlay", "SuperOver", "CrispBucketChallenge", "Tournament", "Zezodadu11"];

    private readonly MousePlayer player = new() { IsDone = true };
    private readonly LastBalls lastBalls = new();

    private readonly Journey journey;

    /// <summary>The record of the match as it was last written, and how the match stood then.</summary>
    private string record = "", stand = "";

    /// <summary>Balls since then.</summary>
    private int unwritten;
    private int balls;

    /// <summary>The game has to be started again.</summary>
    private bool isClosed;

    private TourTrial(Journey journey)
        : base($"tour {journey.Seed}", journey.Folder, journey.Seed + 1000 * journey.Starts++, () => new GroundScene())
    {
        this.journey = journey;
        // As in a new process.
        CONTROLLER.EndSuperOver();
        DraftElevens();
        ChosenMatch.Own(new Draws(journey.Seed + journey.Starts));
        CONTROLLER.Coins = Purse;
        Wallet.SaveCoinGoldDatasToPlayerprefs();
        // The menu has already read how far he is from the league.
        EncryptedPrefs.SetInt("unlockTournament", CONTROLLER.quickplayCount = 3);
        new SceneObject("Player").Add(player).Owner.Keep();
        new SceneObject("LastBalls").Add(lastBalls).Owner.Keep();
    }

    protected override string Where => GroundPlay.Live is { } ground
        ? $"{Match!.GetType().Name} {Match.action}, ground {ground.action}, ball \"{ground.ballStatus}\", scale {Clock.Scale}"
        : base.Where;

    public static void Claim()
    {
        Reached.Claim(kinds.SelectMany(static _ => new[] { ToEnd, InPause, Closed, Killed }, static (kind, what) => $"{kind}: {what}"));
        // The challenge of sixes begins anew each time.
        Reached.Claim(kinds.Where(static kind => kind != "CrispBucketChallenge").Select(static kind => $"{kind}: {GoneOn}"));
        Reached.Claim($"QuickPlay: {InSuperOver}", $"QuickPlay: {Again}", $"CrispBucketChallenge: {Again}");
    }

    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed)
    {
        var (journey, faults) = (new Journey(seed), new List<string>());
        while (journey.Kinds.Count > 0 && faults.Count == 0)
        {
            var folder = journey.Folder;
            using (var trial = new TourTrial(journey))
            {
                faults.AddRange(trial.Try(trial.PlayAll));
            }
            if (folder != journey.Folder)
            {
                DataFolder.Remove(folder);
            }
        }
        DataFolder.Remove(journey.Folder);
        return faults;
    }

    private void PlayAll()
    {
        while (!isClosed && journey.Kinds.TryDequeue(out var kind))
        {
            GoHome();
            SignIn(kind == "Zezodadu11");
            Check(Waits(kind) || !journey.Left.ContainsKey(kind), $"a match of {kind} is lost: {journey.Left.GetValueOrDefault(kind)}");
            Press(kind);
            // A match that waits goes on at once.
            if (IsOffered("Women"))
            {
                Press(Dice.Below(0, 2) == 0 ? "Men" : "Women");
            }
            TakeProposals(() => Match is not null);
            WaitForGround();
            if (journey.Left.Remove(kind, out var before))
            {
                Check(before == Stand(), $"{kind} goes on at {Stand()}\ninstead of {before}");
                Reached.Count($"{kind}: {(CONTROLLER.isSuperOver && kind != "SuperOver" ? InSuperOver : GoneOn)}");
            }
            PlayOn(kind);
        }
    }

    /// <summary>How far a match has come: 1 for the second innings, 2 for a super over.</summary>
    private static int Stage => Match is LadderMatch ? 0 : CONTROLLER.isSuperOver ? 2 : CONTROLLER.currentInnings;

    /// <summary>The page with the result is there.</summary>
    private static bool HasEnded => Match switch
    {
        LadderMatch ladder => ladder._SuperOverResult.Owner.Visible,
        BucketMatch buckets => buckets.CrispGameOverScript.Owner.Visible,
        _ => Match?.action == MatchAction.Earnings,
    };

    private static bool Waits(string kind) => AutoSave.FindLeftMatch(Enum.Parse<CONTROLLER.GameMode>(kind)) is not null;

    private static string Stand() => string.Join(
        ' ', CONTROLLER.genderState, CONTROLLER.currentInnings, CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex, CONTROLLER.currentInnings * CONTROLLER.TargetToChase,
        MatchCard.Write().TrimEnd('|'));

    /// <summary>Until some time after a stage has begun, or to the end where it never does.</summary>
    private void PlayOn(string kind)
    {
        var (stage, steps) = (Dice.UpTo(0, 2), Dice.Below(0, MostSteps));
        lastBalls.IsOff = Dice.Below(0, 3) == 0;
        player.IsDone = false;
        for (var all = 0; all < MostOfAll && steps > 0 && Match is not null && !HasEnded; all++)
        {
            RunSteps(1);
            steps -= Stage >= stage ? 1 : 0;
            Note();
        }
        player.IsDone = true;
        // The player lets go of the mouse, and nobody leaves in the middle of a film.
        RunSteps(5);
        if (IsOffered("Close"))
        {
            Press("Close");
        }
        if (HasEnded)
        {
            Reached.Count($"{kind}: {ToEnd}");
            LeaveResult(kind);
        }
        else if (Match is { } match)
        {
            Leave(match, kind);
        }
    }

    private void LeaveResult(string kind)
    {
        WaitFor("the ways on", () => Offered.Length > 0);
        if (Array.Find(Offered, static each => each.Value is "Restart" or "Empty it and go again") is { } again && Dice.Below(0, 2) == 0)
        {
            Press(again.Value);
            if (IsOffered("PAY"))
            {
                Press("PAY");
            }
            WaitForGround();
            Reached.Count($"{kind}: {Again}");
            PlayOn(kind);
        }
        else
        {
            Press(IsOffered("Main menu") ? "Main menu" : "Menu");
        }
    }

    private void Note()
    {
        var now = Sides.UserClub.currentMatchBalls + Sides.OpponentClub.currentMatchBalls
            + Sides.UserClub.currentMatchExtras + Sides.OpponentClub.currentMatchExtras;
        unwritten += now != balls ? 1 : 0;
        balls = now;
        var key = AutoSave.GenerateFileName();
        var written = Preferences.Get($"{key}_SuperOver", Preferences.Get(key, ""));
        if (written != record)
        {
            (record, stand, unwritten) = (written, Stand(), 0);
        }
    }

    /// <summary>In the middle of whatever there is, or by the pause.</summary>
    private void Leave(MatchPlay match, string kind)
    {
        Note();
        var isKept = AutoSave.HasMatch;
        Check(!isKept || unwritten <= 1, $"{unwritten} balls of {kind} are not written");
        // Whoever leaves by a button has written what has changed.
        var left = CONTROLLER.canAutoSave ? Stand() : stand;
        switch (Dice.Below(0, 3))
        {
            case 0:
                // A slow disk may not even have the match yet.
                Preferences.WaitForDisk();
                (journey.Folder, isClosed, left) = (DataFolder.Copy(journey.Folder), true, stand);
                Reached.Count($"{kind}: {Killed}");
                break;
            case 1:
                // A stroke that is played counts.
                Close();
                Note();
                (isClosed, isKept, left) = (true, AutoSave.HasMatch, stand);
                Reached.Count($"{kind}: {Closed}");
                break;
            case 2 when match.Pause.CanPauseGame:
                Do("key Escape");
                Press(Array.Find(Offered, static each => each.Value is "Leave match" or "Main menu" or "Leave")?.Value ?? "the way out of the pause", "YES");
                Reached.Count($"{kind}: {InPause}");
                break;
            default:
                match.GameQuitted();
                Reached.Count($"{kind}: {AtOnce}");
                break;
        }
        // A super over without a ball begins again.
        if (isKept && (!CONTROLLER.isSuperOver || CONTROLLER.isSuperOverStarted))
        {
            journey.Left[kind] = left;
        }
    }

    private void GoHome()
    {
        WaitFor("the menu", () => GameController.instance is not null && !CONTROLLER.isLoadingpage);
        for (var pages = 0; pages < MostPages && !GameController.instance!.IsHome; pages++)
        {
            Do("key Escape");
        }
        Check(GameController.instance!.IsHome, "there is no way back to the menu");
    }

    /// <summary>What lasts when the game is closed: the player's data, where he still wants to go, and how the matches stand that he has left.</summary>
    private sealed class Journey(int seed)
    {
        public int Seed => seed;

        public int Starts { get; set; }

        public string Folder { get; set; } = Directory.CreateTempSubdirectory().FullName;

        public Queue<string> Kinds { get; } = new(kinds.Concat(kinds).Concat(kinds));

        public Dictionary<string, string> Left { get; } = [];
    }
}
