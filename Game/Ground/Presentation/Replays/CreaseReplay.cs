namespace Game;

/// <summary>The crease from the side as the bails come off, so that bat and stumps are in one picture: is he out of his ground?</summary>
internal sealed class CreaseReplay(ReplayedPlay play, ReplayCamera camera)
{
    /// <summary>Seconds before the bails come off at which the ball is taken up, and how long they are watched.</summary>
    private const float SecondsBefore = .6f;
    private const float SecondsAfter = .35f;

    /// <summary>Metres from the stumps from which on a throw is seen.</summary>
    private const float MetresToBall = 9;

    /// <summary>Metres that the picture shows behind the stumps, behind him who runs in, and before him with his bat.</summary>
    private const float BehindStumps = 1.3f;
    private const float BehindRunner = 1.5f;
    private const float BeforeRunner = 1.9f;

    /// <summary>Metres that it shows from side to side.</summary>
    private const float LeastWidth = 5;
    private const float MostWidth = 11;

    /// <summary>How high its middle is, as a part of its height.</summary>
    private const float OverTheCrease = .34f;

    /// <summary>Where the camera may stand: beside the crease, and as far before or behind it as somebody in the way asks for.</summary>
    private static readonly Vector3[] besideTheCrease =
        [.. from along in new[] { -1.1f, -6, 3, -11, 8, -16, 14 } from side in new[] { -20, 20 } select new Vector3(side, 3.4f, along)];

    /// <summary>Seconds from the bails' fall at which nobody shall stand before them.</summary>
    private static readonly float[] aroundTheBails = [-.1f, -.05f, 0, .05f, .1f, .2f, SecondsAfter];

    private Vector3 wicket;

    public void Cut()
    {
        wicket = play.AppealedWicket with { Y = 0 };
        var end = MathF.Sign(wicket.Z);
        play.Tape.Show(play.Tape.Bails);
        var runner = new[] { play.Striker, play.Partner }.MaxBy(man => man.Position.Z * end)!;
        var line = play.SeenPlace(runner) with { Z = FieldOfPlay.creaseEdge * end };
        var people = aroundTheBails.SelectMany(seconds =>
        {
            play.Tape.Show(play.Tape.Bails + seconds);
            return play.Everybody.Select(man => (Place: play.SeenPlace(man), IsRunner: man == runner)).ToArray();
        }).ToArray();
        // Neither who breaks the wicket nor who runs past it must come before it then, nor anybody before the line that his bat may have crossed.
        var eye = besideTheCrease.Select(place => place with { Z = wicket.Z + place.Z * end })
            .MinBy(place => people.Sum(man => ClearView.Hides(man.Place, place, wicket) + (man.IsRunner ? 0 : ClearView.Hides(man.Place, place, line))));
        camera.Cut(new(eye, default, default));
        // The umpire may watch from the same line, with his back to the camera.
        var umpire = play.Umpires[0];
        camera.Lens.Without = umpire.Position.X * eye.X <= 0 ? [] : [umpire];
        var start = Math.Max(0, play.Tape.Bails - SecondsBefore);
        do
        {
            play.Tape.GoTo(start);
            start += Clock.Step;
        }
        while (start < play.Tape.Bails && GroundPlan.Distance(play.Ball.Place, wicket) > MetresToBall);
        KeepCreaseAndRunner();
    }

    /// <summary>Time all but stands still when the bails come off.</summary>
    /// <returns>Whether there is more to see.</returns>
    public bool Follow()
    {
        var since = play.Tape.Now - play.Tape.Bails;
        KeepCreaseAndRunner();
        Clock.Scale = since < .1f ? float.Lerp(.5f, .12f, Math.Clamp((since + .3f) / .2f, 0, 1)) : .4f;
        return since <= SecondsAfter;
    }

    /// <summary>The picture narrows as the batsman comes near who runs to these stumps, and makes room for his bat as he passes them.</summary>
    private void KeepCreaseAndRunner()
    {
        var past = new[] { play.Striker, play.Partner }.Max(man => (man.Position.Z - wicket.Z) * MathF.Sign(wicket.Z));
        var behind = MathF.Max(BehindStumps, past + BeforeRunner);
        var wide = Math.Clamp(BehindRunner - past + behind, LeastWidth, MostWidth);
        var high = wide * App.Size.Y / App.Size.X;
        var middle = wicket with { Y = high * OverTheCrease, Z = wicket.Z - (wide / 2 - behind) * MathF.Sign(wicket.Z) };
        camera.Lens.Owner.LookAt(middle);
        camera.Lens.FieldOfView = LongLens.View(high, GroundPlan.Distance(camera.Lens.Owner.Position, middle));
        if (play.Tape.Now <= play.Tape.Bails)
        {
            camera.TakeIn(play.SeenBall.Position);
        }
    }
}
