namespace Game;

/// <summary>A wicket once more, slowly and from low down: the ball at the bat, and then the stumps or the hands that hold it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds before the ball meets the bat or the stumps, which a wipe still covers at first, and after it, and before it is caught.</summary>
    private const float BeforeTheEdge = .38f, AfterTheEdge = .12f, BeforeHands = .32f;

    private const float EdgePace = .22f, HandsPace = .25f;

    /// <summary>Metres from the camera to the bat and to the catcher, how high it stands, and what it shows there from top to bottom.</summary>
    private const float NearTheBat = 6.5f, NearHands = 13, KneeHigh = .75f, BatPicture = 2.3f, HandsPicture = 2.6f;

    private SceneObject? catcherAgain;

    private bool IsWicketShownNear => recordedOutcome > 0 && !overStepBall && !lineFreeHit && !lbwAppeal && !savedUltraEdgeAppeal && (savedSummary == "bowled" || ballResult == "wicket");

    private void ShowTheWicketAgain()
    {
        var isBowled = savedSummary == "bowled";
        replaySeconds = Math.Max(0, (isBowled ? recordedOutcome : recordedContact) - BeforeTheEdge);
        ballRecording!.Show(replaySeconds);
        ShowUmpires(false);
        if (isBowled)
        {
            FilmTheStumps();
            return;
        }
        var (side, middle) = (IsRightHander ? -1 : 1, batsmanTransform.Position with { X = 0, Y = 1 });
        FilmNear(ReplayView.NearTheBat, middle + new Vector3(side * NearTheBat, KneeHigh - 1, -1.6f), middle, BatPicture / NearTheBat);
        replayCamera.Owner.MoveTo(replayCamera.Owner.Position + new Vector3(0, 0, 1), 2.5f);
        Clock.Scale = EdgePace;
    }

    private void FilmNearTheBat()
    {
        if (replaySeconds > recordedContact + AfterTheEdge)
        {
            ShowTheHands();
        }
    }

    private void ShowTheHands()
    {
        ballRecording!.Show(recordedOutcome);
        var ball = ballTransform.Position;
        catcherAgain = fielderTransform[1..].Append(wicketKeeperTransform).MinBy(man => GroundDistance(SeenPlace(man), ball))!;
        var eye = ClearView.Of(ball, StandsBehind(ball), NearHands, KneeHigh, PeopleBeside(ball));
        replaySeconds = Math.Max(replaySeconds, recordedOutcome - BeforeHands);
        ballRecording.Show(replaySeconds);
        replayView = ReplayView.Hands;
        replayHand.CutToBoth(eye, ballTransform.Position, SeenPlace(catcherAgain), HandsPicture);
        Clock.Scale = HandsPace;
    }

    private void FilmTheHands() => replayHand.FollowBoth(ballTransform.Position, SeenPlace(catcherAgain!), HandsPicture);

    private void FilmNear(ReplayView next, Vector3 eye, Vector3 at, float height) =>
        Film(next, new Shot(eye, Aim.Angles(eye, at), 2 * MathF.Atan(height / 2) / DEG2RAD));
}
