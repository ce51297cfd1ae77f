using Engine;
using Game;
using Tools.Matches;
using Tools.Saves;

namespace Tools.Levels;

/// <summary>
/// All kinds of match one after the other in one run, by mouse: men's and women's, one to its end and others left at any
/// moment and gone on with. Whatever one leaves behind meets the next.
/// </summary>
public sealed class TourTrial : ClickedTrial
{
    private const int Purse = 200_000, MostPages = 30;

    private const string
        ToEnd = "played to its end", Again = "played again from its result", InPause = "left by its pause", AtOnce = "left at once",
        GoneOn = "gone on with", InSuperOver = "gone on with in its super over";

    /// <summary>Within so many steps from the moment that he has chosen he leaves a match, and within the others any match ends.</summary>
    private const int MostSteps = 9000, MostOfAll = 250_000;

    /// <summary>By their buttons in the menu.</summary>
    private static readonly string[] kinds = ["QuickPlay", "SuperOver", "CrispBucketChallenge", "Tournament", "Zezodadu11"];

    private readonly MousePlayer player = new() { IsDone = true };
    private readonly LastBalls lastBalls = new();

    /// <summary>How the matches stand that were left, by their kind.</summary>
    private readonly Dictionary<string, string> left = [];

    private TourTrial(int seed)
        : base($"tour {seed}", "", seed, () => new GroundScene())
    {
        DraftElevens();
        PHPManager.Instance.Revise_Coins(0, Purse);
        EncryptedPrefs.SetInt("unlockTournament", 3);
        new SceneObject("Player").Add(player).Owner.Keep();
        new SceneObject("LastBalls").Add(lastBalls).Owner.Keep();
    }

    protected override string Where => GroundPlay.Live is { } ground
        ? $"{Match!.GetType().Name} {Match.action}, ground {ground.action}, ball \"{ground.ballStatus}\", scale {Clock.Scale}"
        : base.Where;

    public static void Claim()
    {
        Reached.Claim(kinds.SelectMany(static _ => new[] { ToEnd, InPause, AtOnce }, static (kind, what) => $"{kind}: {what}"));
        // The challenge of sixes begins anew each time.
        Reached.Claim(kinds.Where(static kind => kind != "CrispBucketChallenge").Select(static kind => $"{kind}: {GoneOn}"));
        Reached.Claim($"QuickPlay: {InSuperOver}", $"QuickPlay: {Again}", $"CrispBucketChallenge: {Again}");
    }

    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed)
    {
        using var trial = new TourTrial(seed);
        return trial.Try(trial.PlayAll);
    }

    private void PlayAll()
    {
        foreach (var kind in kinds.Concat(kinds))
        {
            GoHome();
            SignIn(kind == "Zezodadu11");
            Press(kind);
            // A match that waits goes on at once.
            if (IsOffered("Women"))
            {
                Press(Dice.Below(0, 2) == 0 ? "Men" : "Women");
            }
            TakeProposals(() => Match is not null);
            WaitForGround();
            if (left.Remove(kind, out var before))
            {
                Check(Stand() == before, $"{kind} goes on at {Stand()}\ninstead of {before}");
                Reached.Count($"{kind}: {(CONTROLLER.isSuperOver && kind != "SuperOver" ? InSuperOver : GoneOn)}");
            }
            PlayOn(kind);
        }
        GoHome();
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
        ' ', CONTROLLER.genderState, CONTROLLER.currentInnings, CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex, CONTROLLER.TargetToChase,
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
        }
        player.IsDone = true;
        // He lets go of the mouse, and nobody leaves in the middle of a film.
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
            Press(IsOffered("Quit") ? "Quit" : "Menu");
        }
    }

    /// <summary>By the pause where there is one, and otherwise in the middle of whatever there is.</summary>
    private void Leave(MatchPlay match, string kind)
    {
        var (stand, isKept) = (Stand(), AutoSave.HasMatch);
        if (match.CanPauseGame && match.ScoreBoardScript.isPauseBtnActive())
        {
            Do("key Escape");
            Press(Array.Find(Offered, static each => each.Value is "Leave match" or "Main menu" or "Leave")?.Value ?? "the way out of the pause", "YES");
            Reached.Count($"{kind}: {InPause}");
        }
        else
        {
            match.GameQuitted();
            Reached.Count($"{kind}: {AtOnce}");
        }
        GoHome();
        Check(Waits(kind) || !isKept, $"a match of {kind} is lost: {stand}");
        if (Waits(kind))
        {
            left[kind] = stand;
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
}
