using System.Numerics;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>A scene that can be shown by itself.</summary>
/// <param name="Ways">How many ways there are to film it.</param>
internal sealed record StagedScene(string Name, int Ways, Action<StagedScenes> Start, Func<StagedScenes, bool> IsOn)
{
    /// <summary>Steps in which the match takes note of what it is told.</summary>
    private const int Interval = 20;

    public static IReadOnlyList<StagedScene> All { get; } =
    [
        Filmed("walk-out", 4, SceneAction.WalkOut, static director =>
        {
            var match = GroundPlay.Live!.GameModelScript;
            match.Run(director.placeFielders());
            match.Run(director.FieldersEntry());
        }),
        .. new[] { "BatsmanNewExit01", "Exit_DynamicBat_01", "Exit_DynamicBat_02", "BatsmanExit_03" }.Select(static clip =>
            Filmed(clip, WayOut.Own(clip) is null ? WayOut.Count : 1, SceneAction.BatsmanExit, director =>
            {
                ChooseOnly(clip, director.WalkingBatsman.batsmanExitAnimation);
                director.WalkingBatsman.BatsmanExit();
            })),
        .. WayIn.All.Select(static shot => Filmed(shot.Clip, 1, SceneAction.BatsmanEntry, director =>
        {
            ChooseOnly(shot.Clip, director.WalkingBatsman.batsmanEntryAnimation);
            director.WalkingBatsman.BatsmanEntry();
        })),
        Played("four-or-six-fists", Stagings.Fists, director => director.ShowBatsmanFourSixGeneric()),
        Played("four-or-six-gloves", Stagings.Gloves, director => director.ShowBatsmanFourSixHumanoid()),
        Played("trophy", Stagings.Cup, director => director.Ceremony.showTrophyPresentation()),
        Played("award", Stagings.Award, director => director.Ceremony.ShowManOfTheMatch()),
        Played("award-series", Stagings.Award, director => director.Ceremony.ShowManOfTheSeries()),
        .. new[] { Stagings.Huddle, Stagings.JoyCrowd }.Concat(Stagings.Openings).Concat(Stagings.Joys).Concat(Stagings.Reviews).Concat(Stagings.Interludes)
            .Concat(Stagings.AfterMatch).Where(static staging => !IsHandshake(staging))
            .Select(static staging => Played(staging.Name, staging, director => director.Stage.Play(staging, director.bowlNextBall))),
        new("stumping", 3, ShowStumping, static _ => Scene.Current.Find(Who.Keeper)!.Get<Motion>()!.Progress < 1),
        new("winners", 2, static director =>
        {
            (director.Ceremony.wonBy, director.Ceremony._status) = (director.Way % 2 == 0 ? "bowlingTeam" : "battingTeam", "WON BY 24 RUNS");
            director.Ceremony.ShowWinners(director.bowlNextBall);
        }, static director => director.Stage.Running is not null),
        .. Stagings.AfterMatch.Where(IsHandshake).Select(static staging => Played(staging.Name, staging, director =>
        {
            GroundPlay.Live!.GameModelScript.LoadCharacterAssetScript.DressMates(Stagings.Mates);
            director.Stage.Play(staging, director.bowlNextBall);
        })),
        new("toss", 2, static director =>
        {
            var stage = ShowToss();
            if (director.Way == 1)
            {
                stage.ShakeHands();
                stage.HideCoin();
            }
        }, static _ => Scene.Current.Find(Who.Guest)!.Get<Motion>() is { State: "Tarvo_TossCaptain01" or "TossShake", Progress: < 1 }),
    ];

    private static bool IsHandshake(Staging scene) => scene.Name.StartsWith("TS_", StringComparison.Ordinal);

    public static TossStage ShowToss()
    {
        var stage = new TossStage();
        Scene.Current.Find("OneTimeLoading")?.Remove();
        Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!.loadCaptainsAppearance();
        GroundPlay.Live!.Formations.showAllPlayers(false);
        stage.Gather();
        stage.Play();
        return stage;
    }

    /// <summary>The keeper breaks the wicket from any side.</summary>
    private static void ShowStumping(StagedScenes director)
    {
        var ground = GroundPlay.Live!;
        var (keeper, stumps) = (ground.wicketKeeperTransform, ground.stump1.Position);
        ground.Formations.hideBatsmen();
        keeper.Position = stumps + new[] { new Vector3(0, 0, .5f), new Vector3(.6f, 0, .25f), new Vector3(-.5f, 0, -.3f) }[director.Way];
        keeper.LookAt(stumps);
        ground.wicketKeeperAnimation.play($"StumpingNew{director.Way}");
        ground.Cameras.turnOffAllCameraForCutScenes();
        (director.Stage.CutSceneCamera!.Enabled, director.Stage.CutSceneCamera.FieldOfView) = (true, 34);
        director.Stage.CutSceneCamera.Owner.Position = stumps + new Vector3(2.2f, 1.3f, -2.2f);
        director.Stage.CutSceneCamera.Owner.LookAt(stumps + new Vector3(0, .75f, .2f));
    }

    /// <summary>Opens a ground on which a match has begun, and plays until somebody waits for a ball.</summary>
    public static Host Open(string ground, bool window, bool playerBats = true)
    {
        (CONTROLLER.selectedGround, CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (ground, true, playerBats ? 1 : 0);
        var host = new Host("", seed: 1, window, ("Ground", () => new StagedGround()));
        var player = new SceneObject("Player");
        player.Add(new ScriptedPlayer(misses: 0));
        GoToNextBall(host);
        player.Remove();
        return host;
    }

    private static void GoToNextBall(Host host)
    {
        View.RunSlowly(host, 300);
        for (var step = 0; step < 30000 && GroundPlay.Live!.action != GroundAction.BatsmanWaiting; step++)
        {
            host.RunSteps(1);
        }
    }

    /// <summary>Lets the match go on from the scene before, but nobody bowls the next ball.</summary>
    public void Begin(Host host, StagedScenes director)
    {
        var match = GroundPlay.Live!.GameModelScript;
        host.RunSteps(Interval);
        director.bowlNextBall();
        host.RunSteps(Interval);
        GroundPlay.Live.Park();
        foreach (var part in new Component[] { GroundPlay.Live, match })
        {
            part.CancelAll();
            part.HaltAll();
        }
        Scene.Current.Find(Who.Guest)!.On = false;
        match.LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        match.HideAll();
        match.BatsmanSelectionScript.HideMe();
        match.BatsmanRecordScript.HideMe();
        match.BattingScoreCardScript.HideMe();
        match.GameOverScreenScript.HideMe();
        match.MatchEarningsScript.HideMe();
        Start(director);
    }

    private static void ChooseOnly(string clip, List<string> clips)
    {
        clips.Clear();
        clips.Add(clip);
    }

    private static StagedScene Filmed(string name, int ways, int action, Action<StagedScenes> start) =>
        new(name, ways, start, director => director.action == action);

    private static StagedScene Played(string name, Staging staging, Action<StagedScenes> start) =>
        new(name, staging.Takes.Length, start, director => director.Stage.Running is not null);
}

/// <summary>A ground whose director films in turn instead of by chance.</summary>
internal sealed class StagedGround : GroundScene
{
    protected override ScenePlay MakeDirector() => new StagedScenes();
}

internal sealed class StagedScenes : ScenePlay
{
    /// <summary>Which of several ways a scene takes.</summary>
    public int Way { get; set; }

    public override Staging.Take ChooseTake(Staging scene) => scene.Takes[Way % scene.Takes.Length];

    public override int ChooseWay(int count) => Way % count;
}
