using Engine;
using Game;

namespace Tools.Matches;

/// <summary>A whole match in milliseconds: the real course of play on a ground that only reports balls.</summary>
public sealed class MatchTrial : IDisposable
{
    private const float Fast = 30;
    private const int MostSteps = 60_000;

    private readonly string dataFolder;
    private readonly int seed;
    private Host host;
    private int starts;
    private readonly Func<PlayedBall> next;
    private readonly bool resumes;
    private readonly Func<MatchPlay> makeMatch;
    private int inningsSeen = -1;
    private Recount? recount;

    /// <param name="overs">Place of the match's length among 2, 5, 10 and 20 overs.</param>
    /// <param name="resumes">Goes on with the match that was left in the data folder; it is not counted again.</param>
    /// <param name="match">Makes another match than that against the computer.</param>
    public MatchTrial(int seed, int overs = 0, Func<PlayedBall>? next = null, string dataFolder = "", bool resumes = false, Func<MatchPlay>? match = null)
    {
        (this.seed, this.dataFolder) = (seed, dataFolder);
        (this.next, this.resumes, makeMatch) = (next ?? PlayedBall.Random, resumes, match ?? (static () => new GameModel()));
        if (!resumes)
        {
            QuickMatch.Enter(overs);
        }
        CONTROLLER.GameStartsFromSave = resumes;
        host = Open();
    }

    /// <summary>A match of any length and either league, with replays or without.</summary>
    public static MatchTrial AtRandom(int seed, Func<PlayedBall>? next = null, string dataFolder = "")
    {
        var match = new MatchTrial(seed, overs: seed % 4, next, dataFolder);
        CONTROLLER.genderState = seed / 4 % 2 == 0 ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;
        CONTROLLER.ActionReplayToggle = seed / 8 % 2;
        return match;
    }

    /// <summary>What the match and the recount disagree about.</summary>
    public List<string> Faults { get; } = [];

    public int Balls { get; private set; }

    /// <summary>Game time runs as for a player.</summary>
    public bool IsSlow { get; init; }

    /// <summary>The bowlers take turns in their order, where two matches are to be alike.</summary>
    public bool HasFixedBowlers { get; init; }

    public static MatchPlay Match => MatchPlay.Live!;

    public static bool IsOver => Match.action == MatchAction.Earnings;

    /// <summary>Plays to the end of the match, or until something has happened.</summary>
    public bool PlayUntil(Func<bool>? done = null)
    {
        for (var step = 0; step < MostSteps; step++)
        {
            if (done?.Invoke() ?? IsOver)
            {
                return true;
            }
            Clock.Scale = IsSlow ? 1 : Fast;
            host.RunSteps(1);
            Choosing.Answer(Match);
        }
        Faults.Add($"the match stands still at step {Match.action}, innings {CONTROLLER.currentInnings}, ball {Balls}");
        return false;
    }

    /// <summary>Closes the game in the middle of the match and opens it again. Its books are counted on.</summary>
    public void Reopen()
    {
        host.Dispose();
        // What is not kept would be of another match now.
        QuickMatch.Enter(++starts % 4, CONTROLLER.genderState);
        CONTROLLER.GameStartsFromSave = true;
        host = Open();
    }

    /// <summary>Lets some steps pass.</summary>
    public void Wait(int steps) => host.RunSteps(steps);

    public void Dispose() => host.Dispose();

    internal int? Bowler => HasFixedBowlers ? 6 + Sides.BattingClub.currentMatchBalls / 6 % 5 : null;

    internal PlayedBall NextBall()
    {
        var innings = CONTROLLER.currentInnings + (CONTROLLER.isSuperOver ? 2 : 0);
        if (innings != inningsSeen)
        {
            recount = resumes && inningsSeen == -1 ? null : new Recount();
            inningsSeen = innings;
        }
        return next();
    }

    /// <summary>Counts a ball, and looks at the books once the match has done so too.</summary>
    internal void Note(PlayedBall ball, int striker, int bowler)
    {
        Balls++;
        if (recount?.Add(ball, striker, bowler) is { } fault)
        {
            Faults.Add(fault);
        }
    }

    internal void Check() => Faults.AddRange((recount?.Faults() ?? []).Where(fault => fault.Length > 0).Select(fault => $"after ball {Balls}, {fault}"));

    private Host Open() => new(
        dataFolder, seed + starts * 1000, window: false,
        ("Ground", () => new TrialScene(this)), ("W_Ground", () => new TrialScene(this)), ("MainMenu", () => new TrialMenu()));

    private sealed class TrialScene(MatchTrial trial) : Scene
    {
        public override void Build()
        {
            var match = new SceneObject("GameModelScript", Root).Add(trial.makeMatch());
            MatchPages.Place(match);
            new SceneObject("OneTimeLoading", Root).Add(new OneTimeLoading(match));
            new SceneObject("GroundController", Root).Add(new ScriptedGround(trial));
            new SceneObject("CutScenes", Root).Add(new CutScenes());
            new SceneObject("Intro", Root).Add(new Intro());
            new SceneObject("LoadCharacterAssets", Root).Add(new LoadCharacterAssets());
            new SceneObject("NewAutoSave", Root).Add(new NewAutoSave());
        }
    }

    private sealed class TrialMenu : Scene
    {
        public override void Build()
        {
        }
    }
}
