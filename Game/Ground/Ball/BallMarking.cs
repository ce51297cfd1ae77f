namespace Game;

/// <summary>A ball in the air leaves a trail, or it would be lost in front of a crowd, and a ring shows where a high one comes down.</summary>
public sealed class BallMarking(
    FieldOfPlay play, BallInPlay ballInPlay, Contact contact, FilmedPlay filmed, LiveView liveView, Playback playback)
{
    /// <summary>Metres a second: what is faster was put elsewhere.</summary>
    private const float FastestBall = 80;

    /// <summary>Up to so many metres before it would land a ball is caught: the ring lies there, round the catcher's feet.</summary>
    private const float CaughtBefore = 6;

    /// <summary>Behind a ball that is large enough by itself there is no more than a hint of it.</summary>
    private const float NearBreadth = .6f;

    /// <summary>How much a ball in play is marked at least, how many metres from the batsman not at all, and over how many that fades.</summary>
    private const float MarkingOnItsWay = .7f, NearTheBat = 2, FadingOut = 3;

    private static readonly Vector4 nearColour = new(1, 1, 1, .4f);

    /// <summary>
    /// How long and broad the trail is, and its colour: a fine one to the bat, which shows before pitch and pads and does
    /// not hide them, and a short blur in a replay.
    /// </summary>
    private static readonly (float Seconds, float Breadth, Vector4 Colour)
        bowledTrail = (.22f, 1.1f, new(1, .55f, .05f, 1)),
        replayedTrail = (.05f, .7f, new(1, 1, 1, .45f));

    /// <summary>From the bat on it leads the eye to the ball, in a colour that neither lawn nor crowd has; a high ball draws its whole bow.</summary>
    private static readonly (float Seconds, float Breadth, Vector4 Colour)
        fieldTrail = (.5f, 1.15f, new(1, .86f, .3f, .9f)),
        highTrail = (2.6f, 1.3f, new(1, .8f, .15f, 1));

    private readonly Trail ballTrail = FieldOfPlay.At("Ball/Seen/BallSkin").Get<Trail>()!;
    private readonly SceneObject landingRing = FieldOfPlay.At("BallCatchingSpot/LandingRing");
    private Vector3 ballBefore;

    /// <summary>When it was last held or met the bat: the trail begins there.</summary>
    private float trailBegan;

    /// <summary>Shows the ball as large and bright as it takes to find it, the ring below a high one, and the trail.</summary>
    public void UpdateBallTrail()
    {
        if (Clock.Delta == 0)
        {
            return;
        }
        var (ball, flies) = (play.ballTransform.Position, IsInNoHand);
        var picture = HeightOfThePicture(ball);
        var marking = flies ? MathF.Max(BallLook.Marking(picture), MarkingOnTheWay(ball)) : 0;
        BallLook.Show(play.ballSkin, picture, isInHand: !flies, play.replayModeValue, marking);
        if (!flies)
        {
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.Chosen);
        }
        ShowLandingRing();
        DrawTrail(ball, flies, marking);
    }

    /// <summary>As it is seen: a replay tells it by its tape.</summary>
    private bool IsInNoHand => play.replayModeValue
        ? play.Tape.Now > play.Tape.Release && (contact.savedSummary != "catch" || play.Tape.Now < play.Tape.Outcome)
        : play.Ball.Hand is null;

    private void ShowLandingRing()
    {
        landingRing.On = ballInPlay.IsHighUp && play.ballNoOfBounce == 0 && !ballInPlay.IsLeaving;
        var place = play.ballCatchingSpotTransform.Position;
        if (landingRing.On && filmed.Next is { } catcher && GroundPlan.Distance(catcher.ChasePoint, place) < CaughtBefore)
        {
            place = catcher.ChasePoint;
        }
        landingRing.Position = place with { Y = landingRing.Position.Y };
    }

    /// <summary>No trail in a hand, and none where the ball is put elsewhere.</summary>
    private void DrawTrail(Vector3 ball, bool flies, float marking)
    {
        var isPutElsewhere = Vector3.Distance(ball, ballBefore) / Clock.Delta >= FastestBall;
        var isAtTheBat = play.replayModeValue ? play.Tape.Passes(play.Tape.Contact) : play.seenBall.IsHit;
        if (!flies || isPutElsewhere || isAtTheBat)
        {
            trailBegan = Clock.Now;
        }
        var (seconds, breadth, colour) = play.replayModeValue ? TrailOfReplay : TrailOfPlay;
        (ballTrail.Breadth, ballTrail.Colour) = (float.Lerp(NearBreadth, breadth, marking), Vector4.Lerp(nearColour, colour, marking));
        ballTrail.Seconds = MathF.Min(seconds, Clock.Now - trailBegan);
        ballBefore = ball;
    }

    private (float Seconds, float Breadth, Vector4 Colour) TrailOfReplay => playback.Director.View switch
    {
        ReplayView.Delivery => bowledTrail,
        ReplayView.Flight => fieldTrail,
        _ => replayedTrail,
    };

    private (float Seconds, float Breadth, Vector4 Colour) TrailOfPlay =>
        !liveView.mainCameraOnTopDownView && (!play.ballHitTheBall || play.seenBall.FliesOn) ? bowledTrail
        : ballInPlay.IsLofted ? highTrail
        : fieldTrail;

    /// <summary>The ball is marked on its way to the bat and on from there. Right at the bat a mark would hide how they meet.</summary>
    private float MarkingOnTheWay(Vector3 ball) => play.replayModeValue ? 0
        : MarkingOnItsWay * Math.Clamp((GroundPlan.Distance(play.batsmanTransform.Position, ball) - NearTheBat) / FadingOut, 0, 1);

    /// <summary>Metres from its top to its bottom where something is.</summary>
    private static float HeightOfThePicture(Vector3 place) =>
        Camera.Current is { } lens ? 2 * MathF.Tan(lens.FieldOfView * MathF.PI / 360) * Vector3.Distance(lens.Owner.Position, place) : 0;
}
