namespace Game;

/// <summary>His bat meets the ball, or swings on without it.</summary>
public abstract partial class BatsmanPlay
{
    /// <summary>For which the bat swings on after a ball that it missed.</summary>
    private const float SecondsOfFollowThrough = .3f;

    /// <summary>In which the bat comes down to the ball, and in which it runs out.</summary>
    private const float SecondsOfSwing = .35f;

    /// <summary>Where the middle of the bat meets the ball that a stroke is made for.</summary>
    public Vector3 ContactOf(string stroke) =>
        Owner.ToWorld(FigurePlayer.ContactOf((StateClip)CricketClips.Batsmen.For(stroke), anim.Mirrored));

    /// <summary>Plays a stroke that meets the ball at a place.</summary>
    /// <param name="late">Seconds of the stroke for which no time is left.</param>
    /// <param name="angle">Direction in which he hits it; null when he misses.</param>
    public void PlayStroke(string stroke, float late, Vector3 ball, float? angle)
    {
        currentAnimPlaying = stroke;
        Figure?.MeetBall(Owner.ToLocal(ball), angle is { } way ? Owner.ToLocal(Owner.Position + GroundPlan.Direction(way)) : null);
        anim.Fade(stroke, .02f, late / anim.Length(stroke));
    }

    /// <summary>His bat moves too fast for a glance now and then.</summary>
    public bool IsSwinging => anim.Until("contact") is > -SecondsOfSwing and < SecondsOfSwing;

    /// <summary>The keeper has the ball that he played at.</summary>
    public void RueTheMiss() => Figure?.BreakOff(StrokeStates.AfterMiss);

    /// <summary>The ball has dropped off his pads: he does not hold the end of his stroke, but lowers the bat and looks for it.</summary>
    public void RecoverFromStroke()
    {
        anim.Speed = 1;
        Figure?.FinishWithin(SecondsOfFollowThrough);
    }

    /// <summary>His bat swerves out of the way of a ball that it misses, and goes back once that has passed.</summary>
    /// <param name="ball">Where it will be in the next steps, as seen from the bat.</param>
    public void LeadBatPast(IReadOnlyList<Vector3> ball)
    {
        if (NarrowMiss.Aside(ball, Figure!.BatAside) is { } aside)
        {
            Figure.BatAside = aside;
        }
    }

    /// <summary>Bat and ball meet after all: it can look otherwise until shortly before.</summary>
    public void LeadBatBack() => Figure!.BatAside = 0;

    /// <summary>What one would see if he had gone on with his stroke.</summary>
    /// <param name="steps">For so long.</param>
    /// <param name="own">For so long after that, at the stroke's own pace.</param>
    public T LookAhead<T>(int steps, int own, Func<T> look)
    {
        var place = Owner.Position;
        Owner.Position = Owner.ToWorld(Figure!.LookAhead((steps * anim.Speed + own) * Clock.Delta));
        var seen = look();
        Figure.LookAhead(0);
        Owner.Position = place;
        return seen;
    }

    /// <summary>Bat and ball are seen to meet in so many steps. From here on the stroke has its own pace.</summary>
    public void BringBatToBall(int steps)
    {
        LeadBatBack();
        anim.Speed = 1;
        anim.StepTo("contact", steps);
    }
}
