/*
 * Follows one toss through a headless match and measures the coin in the hand, high in the air,
 * held still at speed 0 and on the grass. The waits add up to one course of time, so changing one
 * of them shifts every later check.
 */
using System.Numerics;

namespace Tests;

public sealed class TossCoinTests
{
    /// <summary>It waits in the air as long as the scene stands still.</summary>
    [Fact]
    public void The_coin_flies_from_the_captains_hand_to_the_grass()
    {
        using var match = new HeadlessMatch();
        match.Step();
        match.Ground.Park();
        var toss = new TossStage();
        toss.Gather();
        toss.Play();
        var coin = Scene.Current.Find("TossCoin")!;

        match.Wait(.7f);
        var hand = (FigurePlayer)Scene.Current.Find(Who.Guest)!.Get<Motion>()!.Player;
        hand.PoseOf(0);
        Assert.InRange(hand.Missed.Y, 0, .03f);
        Assert.InRange(coin.Position.Y, 1.1f, 1.4f);

        match.Wait(.95f);
        toss.SetSpeed(0);
        match.Wait(.1f);
        var high = coin.Position;
        Assert.InRange(high.Y, 1.8f, 2.5f);
        match.Wait(1);
        Assert.Equal(high, coin.Position);

        toss.SetSpeed(1);
        match.Wait(1.5f);
        Assert.InRange(coin.Position.Y, 0, .02f);

        // What it shows stands upright in its picture.
        toss.FilmTheCoin();
        var camera = Scene.Current.Find("IntroCamera")!;
        // The difference of two points leaves out where the camera is and keeps the coin's X axis
        // as the camera sees it: hardly any sideways part, and a clear part upwards.
        var up = camera.ToLocal(coin.ToWorld(Vector3.UnitX)) - camera.ToLocal(coin.Position);
        Assert.InRange(up.X, -.05f, .05f);
        Assert.InRange(up.Y, .3f, 1);

        // The captains do something else, and it stays there.
        toss.Rest();
        match.Wait(.3f);
        Assert.InRange(coin.Position.Y, 0, .02f);
        toss.HideCoin();
        match.Step();
        Assert.Null(Scene.Current.Find("TossCoin"));
    }
}
