namespace Game;

/// <summary>Somebody is seen large, from where his face and what he does are on the near side.</summary>
internal sealed class PersonReplay(ReplayedPlay play, ReplayCamera camera)
{
    /// <summary>Metres from a man to the camera, and how high it stands.</summary>
    public const float MetresAway = 34;
    private const float LensHeight = .85f;

    /// <summary>Metres by which somebody may be nearer to it than he: else he would stand before him, or be cut by the edge.</summary>
    private const float Foreground = 3;

    /// <summary>Metres that somebody may be nearer or farther away and still be as large as he, and from his middle to his sides.</summary>
    private const float AsLarge = 10;
    private const float HalfMan = .55f;

    /// <summary>Seconds by which the camera lags behind a man who moves.</summary>
    private const float LagSeconds = .25f;

    /// <summary>Metres behind him within which somebody else would stick out of him, and how much that counts against a camera.</summary>
    private const float CloseBehind = 25;
    private const float Crowded = .6f;

    /// <summary>How much it counts that the sun is behind the camera.</summary>
    private const float Sunlit = .4f;

    /// <summary>How many times as high as that of him alone a picture is at most worth seeing.</summary>
    private const float Wide = 2;

    /// <summary>How many moments of a picture are looked at before its camera is chosen.</summary>
    private const int Moments = 5;

    /// <summary>Degrees from where he looks to the places from which he may be seen.</summary>
    private static readonly float[] roundHim = [0, 14, -14, 28, -28, 42, -42, 56, -56, 70, -70, 84, -84];

    private SceneObject man = play.Striker;

    /// <summary>Where the picture has its middle, and how high that is above his feet.</summary>
    private Vector3 middle;
    private float height;

    /// <summary>Degrees of the picture of him alone.</summary>
    private float view;

    /// <summary>The ball is so far from him that he is small beside it.</summary>
    public bool IsWide => camera.Lens.FieldOfView > Wide * view;

    /// <param name="picture">Metres from its top to its bottom, and how high its middle is.</param>
    /// <param name="from">The second of the tape with which it begins, and for how many of them it lasts.</param>
    /// <param name="worth">What else speaks for a camera on this side of him.</param>
    /// <param name="room">Metres round him in which he is alone.</param>
    /// <param name="withBall">The ball comes to him, and is in the picture from its beginning on.</param>
    public void Cut(SceneObject who, (float High, float Middle) picture, float from, float seconds, Func<Vector3, float> worth, float room = 0, bool withBall = false)
    {
        var others = play.Everybody.Where(other => other != who).ToArray();
        var moments = Enumerable.Range(0, Moments).Select(moment =>
        {
            play.Tape.Show(from + seconds * moment / (Moments - 1));
            return new Moment(who.Position, Facing.FaceOf(who).Y / Facing.EyeHeight, Facing.Front(who), Array.ConvertAll(others, play.SeenPlace));
        }).ToArray();
        var (place, looks, tall) = (moments[Moments / 2].Position, Vector3.Zero, 0f);
        foreach (var moment in moments)
        {
            (looks, tall) = (looks + moment.Looks, MathF.Max(tall, moment.Tall));
        }
        var (side, most) = (Vector3.Zero, float.MinValue);
        foreach (var turn in roundHim)
        {
            var way = GroundPlan.Direction(GroundPlan.Bearing(default, looks) + turn);
            var speaks = worth(way) + Sunlit * Vector3.Dot(way, GroundPlan.Level(play.SunnySide)) + (Vector3.Dot(way, looks) - Crowded * Behind(way)) / Moments;
            (side, most) = speaks > most ? (way, speaks) : (side, most);
        }
        play.Tape.GoTo(from);
        (man, height) = (who, picture.Middle * tall);
        middle = man.Position + Vector3.UnitY * height;
        var eye = LongLens.Behind(place with { Y = LensHeight }, side, MetresAway);
        view = LongLens.View(picture.High * tall, GroundPlan.Distance(eye, place));
        var (top, edge) = (height + picture.High * tall / 2, picture.High * tall / 2 * App.Size.X / App.Size.Y);
        camera.Cut(new(eye, default, view));
        // Whoever comes before him is never there: he would not vanish unseen.
        camera.Lens.Without = [.. others.Where((_, other) => moments.Any(moment =>
            GroundPlan.Distance(moment.Others[other], moment.Position) < room || ClearView.Hides(moment.Others[other], eye, moment.Position) > 0
            || Vector3.Dot(moment.Others[other] - moment.Position, side) > Foreground || IsCutOff(moment.Others[other] - moment.Position)))];
        Follow(withBall);

        // Half a man at the edge, or one without his head, is all that one would look at.
        bool IsCutOff(Vector3 apart)
        {
            var aside = MathF.Abs(Vector3.Cross(apart, side).Y);
            return MathF.Abs(Vector3.Dot(apart, side)) < AsLarge && aside < edge + HalfMan && (aside > edge - HalfMan || top < Framing.Tall);
        }

        int Behind(Vector3 way)
        {
            var count = 0;
            foreach (var (him, _, _, near) in moments)
            {
                foreach (var other in near)
                {
                    count += GroundPlan.Distance(other, him) < CloseBehind && ClearView.Hides(him, him + way * MetresAway, other) > 0 ? 1 : 0;
                }
            }
            return count;
        }
    }

    /// <summary>How he and the others stand at one time of the tape. A class: lists of those need no code compiled while the replay begins.</summary>
    private sealed record Moment(Vector3 Position, float Tall, Vector3 Looks, Vector3[] Others);

    /// <summary>The man stays in the middle, unless the ball is in the picture too.</summary>
    public void Follow(bool withBall = false)
    {
        middle = Vector3.Lerp(man.Position + Vector3.UnitY * height, middle, MathF.Exp(-Clock.Delta / LagSeconds));
        camera.Lens.Owner.LookAt(middle);
        camera.Lens.FieldOfView = view;
        if (withBall)
        {
            camera.TakeIn(play.SeenBall.Position);
        }
    }
}
