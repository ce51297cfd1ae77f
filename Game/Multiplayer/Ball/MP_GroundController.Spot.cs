namespace Game;

/// <summary>While the other machine's bowler runs in, his player moves the spot here.</summary>
public sealed partial class MP_GroundController
{
    private const float SecondsBetweenSpots = .1f;

    private bool wasOpen;
    private float spotSent;

    /// <summary>Another player's balls are hard enough to read.</summary>
    public override bool HidesSpot => false;

    /// <summary>Between two machines the run-up has a moment of its own for this.</summary>
    public override bool IsSpotSettled => fielderScript[10].CanFreezeMPBowlingSpot();

    /// <summary>
    /// Both machines draw the same one, each as its own bowler sets off. A ball that is bowled for an idle player is always the same,
    /// full and beside the off stump; the other machine hears of it as if he had moved the mark.
    /// </summary>
    public override Vector3 ChooseSpot()
    {
        var spot = Bowling.ChooseOwnSpot();
        return CONTROLLER.AutoBall ? spot with { X = ToLeg(-.652f), Z = 7.997f } : spot;
    }

    /// <summary>The batting player's machine tells when the spot may be moved; the other one tells where it is.</summary>
    private void Steer()
    {
        if (told.Decides)
        {
            var isOpen = told.IsLive && action == GroundAction.RunUp && Bowling.userBowlerCanMoveBowlingSpot;
            if (isOpen != wasOpen)
            {
                told.Tell(RoomProperty.isSpotOpen.Is(isOpen));
            }
            wasOpen = isOpen;
            return;
        }
        if (action != GroundAction.RunUp || told.Last(RoomProperty.isSpotOpen) is not { } text)
        {
            return;
        }
        Bowling.OnSpotOpen(RoomProperty.isSpotOpen.Of(text));
        if (Bowling.userBowlerCanMoveBowlingSpot ? Clock.Real > spotSent + SecondsBetweenSpots : wasOpen)
        {
            spotSent = Clock.Real;
            told.Tell(
                RoomProperty.bowlingSpotPosition.Is(bowlingSpotTransform.Position), RoomProperty.isSpotOpen.Is(Bowling.userBowlerCanMoveBowlingSpot));
        }
        wasOpen = Bowling.userBowlerCanMoveBowlingSpot;
    }

    /// <summary>The mark glides after the other player's, and rests once he has settled it. In the end it lies exactly as he has put it.</summary>
    private void FollowSpot()
    {
        if (told is { Decides: true, IsLive: true } && action == GroundAction.RunUp
            && ballStatus.Length == 0 && told.Last(RoomProperty.bowlingSpotPosition) is { } text)
        {
            var (now, then) = (bowlingSpotTransform.Position, RoomProperty.bowlingSpotPosition.Of(text));
            bowlingSpotTransform.Position = Vector3.Lerp(now, then with { Y = now.Y }, Bowling.userBowlerCanMoveBowlingSpot ? Clock.Step / SecondsBetweenSpots : 1);
            if (!RoomProperty.isSpotOpen.Of(text))
            {
                Bowling.bowlingMark.Settle();
            }
        }
    }
}
