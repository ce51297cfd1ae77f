/*
 * Checks the walks onto the ground and off it: the batsman's through Scenes.WalkingBatsman, the
 * fielders' through placeFielders and FieldersEntry. A change of Scenes.action marks the end of a
 * walk, so loops remember the action or name it and stop when it is another. When a batsman is
 * out, a scene of the fielders runs on Stage first, and tests that look at his walk wait until
 * Running is null.
 */
using System.Numerics;

namespace Tests;

/// <summary>Fielders and batsmen come onto the ground and leave it.</summary>
public sealed class WalkTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    private static ScenePlay Scenes => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    private MatchPlay Match => match.Ground.GameModelScript;

    public void Dispose() => match.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_walking_batsman_stays_in_the_picture(bool goes)
    {
        var seen = new HashSet<string>();
        // One match plays 45 walks and collects their clips; the count at the end wants exactly
        // five, so each must have come up by then and no sixth may.
        for (var scene = 0; scene < 45; scene++)
        {
            match.Step();
            if (goes)
            {
                match.Ground.Formations.hideBatsmen(); // as a wicket's scene may leave them
                Scenes.WalkingBatsman.BatsmanExit();
                // The fielders are seen first.
                match.PlayUntil(() => Scenes.Stage.Running is null, withinSeconds: 5);
            }
            else
            {
                Scenes.WalkingBatsman.BatsmanEntry();
            }
            var batsman = (goes ? Scenes.WalkingBatsman.BatsmanWicketExit : Scenes.WalkingBatsman.BatsmanEnter)!;
            var clip = batsman.Get<Motion>()!.State;
            seen.Add(clip);
            // The action is remembered once the walk has begun; reading it earlier would end the
            // loop below at its first step.
            var (running, start, end) = (Scenes.action, batsman.Position, default(Vector3));
            match.PlayUntil(() => Scenes.action != running, eachStep: () =>
            {
                var place = Scenes.Stage.CutSceneCamera!.OnScreen(batsman.Position + new Vector3(0, 1.3f, 0));
                // The step that changes the action is still passed to this check, but the picture
                // is no longer his then. On his way out, he is judged only while the panel with
                // his figures is on.
                var isHis = Scenes.action == running && (!goes || Match.BatsmanInfoScript.Owner.On);
                // The point lies 1.3 above his feet and must be before the camera and well inside
                // the picture: 640, 400 passes, 640, 150 does not.
                Assert.True(!isHis || (place.Z > 0 && place.X is > 60 and < 1220 && place.Y is > 200 and < 700), $"{seen.Last()}: {place} at {Clock.Now}");
                Assert.True(!isHis || batsman.Get<Visual>()!.Enabled, $"{seen.Last()}: he is not shown at {Clock.Now}");
                // Holds the last place of the walk itself; where he is put after the change of
                // action must not count as distance walked.
                end = Scenes.action == running ? batsman.Position : end;
                // Only visible fielders are measured, and none at all in the step that ends the
                // walk, when the filter lets nobody through.
                Assert.All(
                    match.Ground.fielderTransform[1..].Where(each => Scenes.action == running && each.Get<Visual>()!.Enabled),
                    static each => Assert.InRange(GroundPlan.Distance(each.Position, Scenes.Stage.CutSceneCamera!.Owner.Position), .5f, float.MaxValue));
            });
            // The lower bound catches a batsman who walks on the spot, the upper one a jump to
            // another place.
            Assert.InRange(Vector3.Distance(start, end), 4.5f, 14);
        }
        Assert.Equal(5, seen.Count);
    }

    [Theory]
    [InlineData("L")]
    [InlineData("R")]
    public void Who_is_out_carries_his_bat_in_his_own_hand(string battingHand)
    {
        match.Step();
        Sides.Batter(0).BattingHand = battingHand;
        var seen = new HashSet<string>();
        for (var way = 0; way < 5; way++)
        {
            Scenes.WalkingBatsman.BatsmanExit();
            match.PlayUntil(() => Scenes.Stage.Running is null, withinSeconds: 5);
            match.Wait(1);
            Assert.Equal(battingHand, HeadlessMatch.HandWithBat(Scenes.WalkingBatsman.BatsmanWicketExit!));
            seen.Add(Scenes.WalkingBatsman.BatsmanWicketExit!.Get<Motion>()!.State);
        }
        // Five ways out must give five different clips, so none may come twice within these five.
        Assert.Equal(5, seen.Count);
    }

    /// <summary>Who was still seen on his way after the last ball stood before the lens.</summary>
    [Fact]
    public void Nobody_is_seen_beside_his_place_in_a_scene()
    {
        match.Step();
        var (man, place) = (match.Ground.Fielders[4], new Vector3(3, 0, 3));
        man.Bystander.ComeFrom(place, default, running: 2);
        Assert.InRange(GroundPlan.Distance(Seen(), place), 0, .5f);

        Scenes.Stage.Play(Stagings.Joys[2], static () => { });

        // No step lies between Play and this check, so starting the scene must itself put him back
        // in his place.
        Assert.InRange(GroundPlan.Distance(Seen(), man.Body.Position), 0, .5f);

        // Turns the pose, which is relative to his body, into a place on the ground, so that an
        // offset from the body shows.
        Vector3 Seen() => man.Body.ToWorld(man.Body.Get<Motion>()!.Player.PoseOf(0).Place);
    }

    /// <summary>Those who already held each other ran to each other once more.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_fielders_meet_anew_only_after_a_replay(int replays, bool meet)
    {
        match.Step();
        CONTROLLER.ActionReplayToggle = replays;
        var seen = new HashSet<string>();
        // No time passes between the wickets: each exit starts its scene while that of the last
        // one is still running, and the name is read at once.
        for (var wicket = 0; wicket < 6; wicket++)
        {
            Scenes.WalkingBatsman.BatsmanExit();
            seen.Add(Scenes.Stage.Running!.Name);
        }
        // After a replay, three scenes take turns, the high five among them; without one, only the
        // two others do.
        Assert.Equal((meet ? 3 : 2, meet), (seen.Count, seen.Contains("JoyHighFive")));
    }

    /// <summary>After a catch or a run-out, he may come to either end.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 2)]
    public void Who_walks_is_who_is_named_and_nobody_is_there_twice(int striker, int nonStriker)
    {
        match.Step();
        (Match.Wickets.NewBatsmanIndex, CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (2, striker, nonStriker);
        // The new batsman has index 2 and is one of the pair, so the sum less 2 is the other man:
        // 2 and 1 give 1, 0 and 2 give 0.
        var (staying, dress) = (striker + nonStriker - 2, Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!);
        for (var scene = 0; scene < WayIn.All.Length; scene++)
        {
            Scenes.WalkingBatsman.BatsmanEntry();
            Assert.Equal((Shirt(2), Shirt(staying)), (dress.LookOf(Scenes.WalkingBatsman.BatsmanEnter!.Name).ShirtName, dress.LookOf("Runner").ShirtName));
        }

        static string Shirt(int player) => PlayerLook.ShirtName(Sides.Batting.PlayerList[player].PlayerName);
    }

    /// <summary>The striker stayed in, and his own figure and the runner's are there as the sides shake hands.</summary>
    [Fact]
    public void Nobody_is_there_twice_after_a_match_that_the_runner_has_ended_by_his_wicket()
    {
        match.Step();
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        for (var way = 0; way < 5; way++)
        {
            // Set anew in each round: batsman 0 is dressed as the runner, and the indices below
            // then name 1 and 2 as the pair, so 0 is the one who is out.
            dress.loadStrikerAppearance(1);
            dress.loadNonStrikerAppearance(0);
            (Match.Wickets.NewBatsmanIndex, CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (2, 1, 2);
            Scenes.WalkingBatsman.BatsmanExit();
            match.PlayUntil(() => Scenes.Stage.Running is null, withinSeconds: 5);
            match.Wait(1);
            dress.DressMates(Stagings.Mates);

            string[] side = ["Batsman", "Runner", .. Stagings.Mates];
            // Two figures in the same shirt would make the number of distinct names smaller than
            // the number of figures.
            Assert.Equal(side.Length, side.Select(figure => dress.LookOf(figure).ShirtName).Distinct().Count());
        }
    }

    [Fact]
    public void Nobody_walks_out_through_somebody_else()
    {
        match.Step();
        Match.Run(Scenes.placeFielders());
        Match.Run(Scenes.FieldersEntry());
        match.PlayUntil(() => Scenes.action == SceneAction.WalkOut);
        var side = match.Ground.fielderTransform[1..GroundPlay.noOfFielders].Append(match.Ground.wicketKeeperTransform).ToArray();
        // Each man is compared only with those before him, so each pair is measured once; three
        // men give 0, 1 and 2 comparisons. The action is asked again because the step that ends
        // the walk is checked too.
        match.PlayUntil(() => Scenes.action != SceneAction.WalkOut, eachStep: () =>
            Assert.All(side.Index(),
                one =>
                    Assert.All(side[..one.Index],
                        other => Assert.True(Scenes.action != SceneAction.WalkOut || GroundPlan.Distance(one.Item.Position, other.Position) > .8f))));
    }

    /// <summary>A tap is quicker than the scene, but it must not end twice.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void The_fielders_walk_out_once(float tapAfter)
    {
        match.Step();
        Match.Run(Scenes.placeFielders());
        Match.Run(Scenes.FieldersEntry());
        match.PlayUntil(() => Scenes.action == SceneAction.WalkOut);
        var start = match.Ground.fielderTransform[7].Position.X;
        match.Wait(.5f);
        // 1.4 in half a second is 2.8 a second, towards smaller X, with .1 to spare either way.
        Assert.Equal(start - 1.4f, match.Ground.fielderTransform[7].Position.X, .1f); // he jogs

        // With 1 the tap comes early in the walk. With 20 the walk may end by itself first, and
        // then there is no tap.
        match.PlayUntil(() => Scenes.action != SceneAction.WalkOut || Clock.Now > tapAfter);
        if (Scenes.action == SceneAction.WalkOut)
        {
            Scenes.fieldersEntryNextScene();
        }
        Assert.Equal(SceneAction.WalkedOut, Scenes.action);
        Assert.InRange(match.Ground.fielderTransform[7].Position.X, -68, 68);
        // Long enough for the scene's own ending to come after the tap; it must not move the
        // action on again.
        match.Wait(9);
        Assert.Equal(SceneAction.WalkedOut, Scenes.action);
    }
}
