namespace Game;

/// <summary>Replays that show why the umpire decided as he did.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds before the bails come off at which a referred ball is taken up, and how long they are watched.</summary>
    private const float BeforeBails = .6f, AfterBails = .35f;

    /// <summary>Metres that the picture shows behind the stumps, behind him who runs in and before him, and from side to side at least and at most.</summary>
    private const float BehindTheBails = 1.3f, BehindHim = 1.5f, HisBat = 1.9f, NearTheCrease = 5, WithHisRun = 11;

    /// <summary>How high the middle of the picture is, as a part of its height.</summary>
    private const float OverTheCrease = .34f;

    /// <summary>Where a broken wicket may be seen from: beside it, and as far before or behind it as somebody in the way asks for.</summary>
    private static readonly Vector3[] besideTheCrease = [.. from along in new[] { -1.1f, -6, 3, -11, 8, -16, 14 } from side in new[] { -20, 20 } select new Vector3(side, 3.4f, along)];

    /// <summary>Seconds from the bails' fall at which nobody shall stand before them.</summary>
    private static readonly float[] aroundTheBails = [-.1f, -.05f, 0, .05f, .1f, .2f, AfterBails];

    /// <summary>Metres beside the bails within which a man covers them.</summary>
    private const float HalfAMan = .8f;

    /// <summary>The bowler's foot comes down so long before he lets the ball go.</summary>
    private const float FootBeforeRelease = .2f;

    /// <summary>So much later all of it is on the ground: for a second the picture all but stands still, close to heel and line.</summary>
    private const float FootIsDown = .1f, HeldStill = .025f, Still = .025f, Slow = .25f;

    private const float BowlerView = 20, HeelView = 9;

    private Vector3 filmedWicket;

    private readonly SceneObject litCrease = At("LitCrease");

    /// <summary>When a wicket was broken; -1 on most balls.</summary>
    private float wicketBrokenAt = -1;

    private float RecordedBails => wicketBrokenAt < 0 ? float.PositiveInfinity : wicketBrokenAt - ballRecording!.Began;

    /// <summary>Shows the ball again before it is decided; over at once where nothing was recorded.</summary>
    private IEnumerator<Wait> WatchReplay()
    {
        ShowReplay();
        yield return new Wait(Until: () => replayView == ReplayView.Over);
        yield return transitionStart ? transitionTime : 0;
        resetReplayValues();
    }

    /// <summary>Takes the replay up shortly before the wicket was broken.</summary>
    private void ShowBrokenWicket()
    {
        replaySeconds = Math.Max(0, RecordedBails - BeforeBails);
        SetRunoutCamera();
    }

    /// <summary>The bowler's heel and the line, from the side where he runs in.</summary>
    private void ShowTheFoot()
    {
        replaySeconds = Math.Max(0, recordedRelease - 2 * FootBeforeRelease);
        ballRecording!.Show(replaySeconds);
        var view = new Shot(new(-7, 1, -8.7f), new(0, 90, 0), BowlerView);
        Film(ReplayView.NoBallLine, bowlerSide == "left" ? view : view.Mirrored);
        litCrease.On = true;
    }

    /// <summary>Where nothing else came of a no-ball, the foot was all there is to see.</summary>
    private void FilmTheFoot()
    {
        var since = replaySeconds - recordedRelease + FootBeforeRelease;
        if (since <= 2 * FootBeforeRelease)
        {
            var (eye, near) = (replayCamera.Owner, Math.Clamp(since / FootIsDown, 0, 1));
            replayCamera.FieldOfView = float.Lerp(BowlerView, HeelView, near);
            (eye.Position, eye.Angles) = (eye.Position with { Y = 1 - near * .3f }, eye.Angles with { X = near * 4.5f });
            Clock.Scale = since is > FootIsDown and < FootIsDown + HeldStill ? Still : Slow;
            return;
        }
        litCrease.On = false;
        if (!ballOnboundaryLine && savedSummary is not ("bowled" or "catch"))
        {
            SkipReplay();
        }
        else
        {
            ShowWhatCounts();
        }
    }

    /// <summary>Where the crease is seen from the side, so that bat and bails are in one picture.</summary>
    private void SetRunoutCamera()
    {
        // Neither who breaks the wicket nor who runs past it must come before it then.
        var people = aroundTheBails.SelectMany(seconds =>
        {
            ballRecording!.Show(RecordedBails + seconds);
            return Everybody.Select(SeenPlace).ToArray();
        }).ToArray();
        var isBowlersEnd = runOutMadeBy == "bowler" && !isStumpingAppeal;
        var wicket = filmedWicket = (isBowlersEnd ? stump2Spot : stump1Spot).Position with { Y = 0 };
        var eye = besideTheCrease.Select(place => place with { Z = wicket.Z + place.Z * MathF.Sign(wicket.Z) }).MinBy(place => people.Sum(man => Hides(man, place, wicket)));
        Film(ReplayView.AlongTheCrease, new Shot(eye, default, default));
        ShowUmpires(true);
        // He watches from the same line, with his back to the camera.
        mainUmpireTransform.Get<FigureView>()!.Enabled = mainUmpireTransform.Position.X * replayCamera.Owner.Position.X <= 0;
        ballRecording!.Show(replaySeconds);
        KeepCreaseAndRunner();
    }

    /// <summary>The picture narrows as the batsman comes near who runs to these stumps, and makes room for his bat as he passes them.</summary>
    private void KeepCreaseAndRunner()
    {
        var past = Batsmen.Max(man => (man.Position.Z - filmedWicket.Z) * MathF.Sign(filmedWicket.Z));
        var behind = MathF.Max(BehindTheBails, past + HisBat);
        var wide = Math.Clamp(BehindHim - past + behind, NearTheCrease, WithHisRun);
        var high = wide * App.Size.Y / App.Size.X;
        var middle = filmedWicket with { Y = high * OverTheCrease, Z = filmedWicket.Z - (wide / 2 - behind) * MathF.Sign(filmedWicket.Z) };
        replayCamera.Owner.LookAt(middle);
        replayCamera.FieldOfView = LongLens.View(high, GroundDistance(replayCamera.Owner.Position, middle));
    }

    /// <summary>How much of a wicket somebody hides, from 0 to 1.</summary>
    private static float Hides(Vector3 man, Vector3 eye, Vector3 wicket)
    {
        var (way, to) = ((wicket - eye) with { Y = 0 }, (man - eye) with { Y = 0 });
        var sight = Vector3.Normalize(way);
        return Vector3.Dot(to, sight) is > 0 and var along && along < way.Length() ? MathF.Max(0, 1 - (to - sight * along).Length() / HalfAMan) : 0;
    }

    /// <summary>Time all but stands still when the bails come off, close to the crease.</summary>
    private void UltraSlowMotion()
    {
        var since = replaySeconds - RecordedBails;
        KeepCreaseAndRunner();
        Clock.Scale = since switch { < -.2f => .5f, < .1f => .12f, _ => .4f };
        if (since > AfterBails)
        {
            SkipReplay();
        }
    }

    private void Film(ReplayView next, Shot from)
    {
        replayView = next;
        from.Take(replayCamera);
        (replayCamera.Near, replayCamera.Without, replayCamera.Focus) = (.5f, [], null);
    }
}
