namespace Game;

/// <summary>The delivery: from the bowler to the keeper, or from behind the player's own batsman.</summary>
internal sealed class PitchShot(FilmedPlay play, LiveCamera camera)
{
    /// <summary>Metres behind the bowler where the picture begins: he is seen from his feet up, and it closes in with him as he runs.</summary>
    private const float MetresBehindBowler = .4f;

    /// <summary>Where it begins from when he is at his stumps.</summary>
    private const float StartOfDelivery = -10.2f;

    /// <summary>From behind the bat the player looks out for the ball in the bowler's hand, far beyond the striker.</summary>
    public float? Focus => play.IsBattingView ? GroundPlan.Distance(camera.Lens.Owner.Position, play.Bowler.Place) : null;

    public void Begin()
    {
        camera.Rig.ResetMainCam(play.IsBattingView, play.IsRightHander);
        // The umpire's back would be the largest thing in the picture from behind the bowler.
        camera.LeaveOut(play.IsBattingView ? [] : [play.Umpires[0]]);
        Follow();
    }

    /// <summary>One step with the bowler.</summary>
    public void Follow()
    {
        if (!play.IsBattingView)
        {
            var start = MathF.Min(play.Bowler.Place.Z - MetresBehindBowler, StartOfDelivery);
            camera.Rig.ShowPitch(start, play.Keeper.Position.Z, play.BowlsFromLeft, isBehindHim: play.BowlsFromLeft != play.IsRightHander, play.UserBats);
        }
    }
}
