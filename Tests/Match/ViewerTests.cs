/*
 * Holds a headless match up to a viewer, which looks at the picture after a step and collects what
 * is wrong with it. One test causes such faults and expects each to be told, another plays the end
 * of an over and expects none. The last does without the viewer and checks when a ball counts as
 * missed. xUnit makes a new instance for each test, so none sees the faults of another.
 */
using System.Numerics;

namespace Tests;

/// <summary>What a trial tells of a match's picture, and balls in which there is nothing to tell.</summary>
public sealed class ViewerTests : IDisposable
{
    private readonly HeadlessMatch match = new(seed: 3);
    private readonly Viewer viewer = new();

    public void Dispose() => match.Dispose();

    [Fact]
    public void A_viewer_tells_of_a_word_that_flashes_of_people_who_leap_or_vanish_and_of_a_ball_bowled_unseen()
    {
        var (ground, note) = (match.Ground, new SceneObject("Note") { On = false });
        note.Add(new Note());
        match.Bowl(eachStep: viewer.Look);
        // A whole ball without a fault comes first, so the faults found below come from what is
        // done after it.
        Faults.AssertNone(viewer.Faults);

        note.On = true;
        Look(steps: 3);
        note.On = false;
        // One unit between two looks is a leap.
        ground.fielder10Transform.Position += Vector3.UnitX;
        Look(steps: 3);
        ground.wicketKeeperTransform.On = false;
        Look(steps: 6);
        ground.wicketKeeperTransform.On = true;
        // The ball must be reported before the next one can be bowled.
        match.PlayUntil(() => ground.report is not null, withinSeconds: 40);
        match.Bowl(eachStep: () =>
        {
            // Switched off again before each look, in case the match has turned it on in between.
            ground.mainCamera.Enabled = false;
            viewer.Look();
        });

        foreach (var fault in new[] { "Note: Text \"Look\" for 3 steps", "Fielder10 leaps", "WicketKeeper disappears", "bowled unseen" })
        {
            Assert.Contains(viewer.Faults, told => told.Contains(fault, StringComparison.Ordinal));
        }
    }

    /// <summary>Then the strip gives way to a page.</summary>
    [Fact]
    public void After_an_overs_last_ball_the_strip_does_not_turn_to_the_batsmen_for_one_picture()
    {
        match.Step();
        var strip = match.Ground.GameModelScript.ScoreBoardScript;
        CONTROLLER.CurrentBall = 5;
        strip.ShowMe();
        strip.ShowBall();
        Look(steps: 9);
        // The hiding is put off from within the first callback, so there can be a picture between
        // the update and the hiding. That is the one the viewer must find nothing wrong with.
        match.Ground.After(0, () =>
        {
            strip.UpdateCurrentBallInfo();
            match.Ground.After(0, strip.HideMe);
        });
        Look(steps: 9);
        Faults.AssertNone(viewer.Faults);
    }

    /// <summary>A ball that has lost pace on the pitch is still on its way when a fast one would be past the bat.</summary>
    [Fact]
    public void No_ball_counts_as_missed_before_it_is_past_the_bat()
    {
        for (var pace = 1; pace < 9; pace += 2)
        {
            match.Bowl(new Vector3(0, .02f, 1), pace);
            var batting = match.Ground.Batting;
            // Stops at whichever comes first: the ball is past the last point of contact, it
            // counts as missed, or play has moved on. Only a miss with the ball still short of
            // that point fails.
            match.PlayUntil(() => match.Ball.Z > Contact.LatestContact || batting.IsMissed || match.Ground.action != GroundAction.BeforeContact);
            Assert.False(batting.IsMissed && match.Ball.Z <= Contact.LatestContact, $"pace {pace}: missed at {match.Ball.Z}");
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        }
    }

    private void Look(int steps)
    {
        for (var step = 0; step < steps; step++)
        {
            // One look for each step, as the viewer's faults are told in steps.
            match.Step();
            viewer.Look();
        }
    }

    private sealed class Note : Screen
    {
        protected override Widget Layout() => new Text("Look");
    }
}
