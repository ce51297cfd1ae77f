using Engine;
using Game;

namespace Tools.Views;

/// <summary>The pages of the ladder, and a level in play.</summary>
internal static class LadderViews
{
    public static IEnumerable<View> All =>
    [
        Of("ladder", 7, _ => { }),
        Of("ladder-begins", 0, _ => { }),
        Of("ladder-ends", 17, _ => { }, isWomen: true),
        Of("ladder-won", 18, _ => { }),
        Of("level", 7, match => match._SuperOverResult.SetLevelInfoOnContinue(7)),
        Of("level-count", 7, match => match._SOLevelSelectionPage.LevelOnStart(7, shouldChargeCoin: true)),
        InPlay("level-strip", 7, _ => { }),
        InPlay("level-runs", 10, _ => { }),
        InPlay("level-pause", 7, match => match.Pause.GamePaused(true)),
        InPlay("level-passed", 7, match => match._SuperOverResult.ShowSuperOverResultScreen(passed: true)),
        InPlay("level-failed", 7, match => match._SuperOverResult.ShowSuperOverResultScreen(passed: false)),
        InPlay("level-offer", 7, match => match.SuperVideo.StartVideoCountDown(() => { }, () => { })),
    ];

    /// <summary>A level with some balls behind it.</summary>
    private static View InPlay(string name, int level, Action<LadderMatch> show) => Of(name, level, match =>
    {
        match._SOLevelSelectionPage.LevelOnStart(level, shouldChargeCoin: true);
        match.After(1, () =>
        {
            (Sides.BattingClub.currentMatchScores, Sides.BattingClub.currentMatchWickets, Sides.BattingClub.currentMatchBalls) = (13, 1, 4);
            Sides.BattingClub.ballByBallUpdate = ["6", "W", "6", "1"];
            match.ScoreBoardScript.ShowMe();
            show(match);
        });
    });

    private static View Of(string name, int level, Action<LadderMatch> show, bool isWomen = false) => new(
        name,
        () =>
        {
            (CONTROLLER.gameMode, CONTROLLER.genderState) =
                (CONTROLLER.GameMode.SuperOver, isWomen ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men);
            (CONTROLLER.Coins, CONTROLLER.Gold, CONTROLLER.myTeamIndex) = (48_250, 340, isWomen ? 2 : 3);
            JSONReader.LoadAllBios();
            JSONReader.GetTarvoTeams();
            SuperOverManager.Prepare();
            for (var below = 0; below < level; below++)
            {
                Ladder.LevelOnComplete(below,
                    below == 2 ? SuperOverLevelStatus.levelUnlockedIncompleted : SuperOverLevelStatus.levelUnlockedCompleted, senAnalytics: false);
            }
            return new GroundScene();
        },
        Steps: 600,
        () => new SceneObject("Opener").Add(new Opener(show)));

    /// <summary>Goes on from the levels as soon as they show.</summary>
    private sealed class Opener(Action<LadderMatch> show) : Component
    {
        protected override void Begin() => Run(Open);

        private IEnumerator<Wait> Open()
        {
            var match = Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!;
            yield return new Wait(Until: () => match._SOLevelSelectionPage.Owner.Visible);
            yield return .5f;
            show(match);
        }
    }
}
