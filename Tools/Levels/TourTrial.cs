using Engine;
using Game;
using Tools.Matches;

namespace Tools.Levels;

/// <summary>
/// All kinds of match one after the other in one run, by mouse: men's and women's, one to its end and others left at any
/// moment and gone on with. Whatever one leaves behind meets the next.
/// </summary>
public sealed class TourTrial : ClickedTrial
{
    private const int Purse = 200_000, MostPages = 30;

    /// <summary>A match that is left, and the one that is played until it is over.</summary>
    private const int MostSteps = 20_000, StepsOfWhole = 250_000;

    /// <summary>By their buttons in the menu.</summary>
    private static readonly string[] kinds = ["QuickPlay", "SuperOver", "CrispBucketChallenge", "Tournament", "Zezodadu11"];

    private readonly MousePlayer player = new() { IsDone = true };

    private TourTrial(int seed)
        : base($"tour {seed}", "", seed, () => new GroundScene())
    {
        CONTROLLER.Coins = Purse;
        EncryptedPrefs.SetInt("unlockTournament", 3);
        Draft(isMen: true);
        Draft(isMen: false);
        new SceneObject("Player").Add(player).Owner.Keep();
    }

    protected override string Where => GroundPlay.Live is { } ground
        ? $"{Match!.GetType().Name} {Match.action}, ground {ground.action}, ball \"{ground.ballStatus}\", scale {Clock.Scale}"
        : $"{base.Where}: {string.Join(", ", Offered.Select(static each => each.Value))}";

    private static Button[] Offered => [.. InputScript.Offered.Select(static each => each.Control).OfType<Button>()];

    private static bool IsOffered(string name) => InputScript.Offered.Any(each => each.Control.Name == name);

    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed)
    {
        using var trial = new TourTrial(seed);
        return trial.Try(trial.PlayAll);
    }

    /// <summary>An eleven of his own, some from each club.</summary>
    private static void Draft(bool isMen)
    {
        var (eleven, user) = (new OwnEleven(isMen), CONTROLLER.totalUserData.userData);
        foreach (var player in (isMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen).BioData.Where(static each => each.Pid is 2 or 8 or 11))
        {
            (isMen ? user.Tarvo : user.WTarvo).UnlockPlayer(player.Mid);
            if (!eleven.IsFull)
            {
                eleven.Draft(player, eleven.Players.Count);
            }
        }
        eleven.MakeCaptain(eleven.Players[0]);
        eleven.MakeKeeper(eleven.Players.First(OwnEleven.CanKeep));
    }

    private void PlayAll()
    {
        var whole = Dice.Below(0, 2 * kinds.Length);
        foreach (var (place, kind) in kinds.Concat(kinds).Index())
        {
            GoHome();
            // Own elevens need an account.
            (CONTROLLER.ud_uID, CONTROLLER.LoginBy) = ("somebody", 2);
            Press(kind);
            // A match that waits goes on at once.
            if (IsOffered("Women"))
            {
                Press(Dice.Below(0, 2) == 0 ? "Men" : "Women");
            }
            GoIn();
            player.IsDone = false;
            for (var steps = place == whole ? StepsOfWhole : Dice.Below(0, MostSteps); steps > 0 && Match is not null; steps--)
            {
                RunSteps(1);
            }
            player.IsDone = true;
            // He lets go of the mouse, and nobody leaves in the middle of a film.
            RunSteps(5);
            if (IsOffered("Close"))
            {
                Press("Close");
            }
            Match?.GameQuitted();
        }
        GoHome();
    }

    /// <summary>Takes whatever the pages propose until he stands on the ground.</summary>
    private void GoIn()
    {
        for (var pages = 0; pages < MostPages && !CONTROLLER.isLoadingpage && Match is null; pages++)
        {
            Press((Array.Find(Offered, static each => each.Value == "ACCEPT") ?? Offered.First(static each => each.Main)).Value);
        }
        WaitForGround();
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
