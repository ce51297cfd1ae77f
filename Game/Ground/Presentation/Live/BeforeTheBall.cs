namespace Game;

/// <summary>What is seen while the bowler goes back to his mark: he himself, another player at work, the people in the stands or the whole ground.</summary>
internal sealed class BeforeTheBall(FilmedPlay play, Cutaways camera)
{
    /// <summary>Every how manyth ball begins so.</summary>
    private const int FewBalls = 2;

    /// <summary>Metres from his mark from which the bowler walks there, and metres a second.</summary>
    private const float WayToHisMark = 3.6f;
    private const float WalkingPace = 1.4f;

    /// <summary>Metres from the middle to the people in the stands, and above the ground of camera and people.</summary>
    private const float PeoplesDistance = 80;
    private const float LensHeight = 7;
    private const float PeoplesHeight = 5.5f;

    /// <summary>Degrees of their picture, and by which it goes along them in a second.</summary>
    private const float PeoplesView = 7;
    private const float AlongThePeople = 1.1f;

    /// <summary>Degrees by which the picture of the whole ground goes round it in a second.</summary>
    private const float RoundTheGround = 2.5f;

    /// <summary>Bowler and stands come in their turn; the pictures between them change places in each round, and against each club.</summary>
    /// <param name="balls">How many have been bowled in this innings.</param>
    public void LookAround(int balls)
    {
        var (turn, ball) = Math.DivRem(balls, FewBalls);
        if (ball != 1)
        {
            return;
        }
        var (bowler, captain) = (play.Bowler, play.Captain);
        var (round, place) = Math.DivRem(turn, 6);
        switch (place % 2 == 0 ? place : (place + 2 * (round + CONTROLLER.opponentTeamIndex)) % 6)
        {
            case 0:
                camera.LookAt(bowler.Body, () =>
                {
                    bowler.Script.PlayAnimation(Bowling.Shines);
                    (bowler.Body.Get<Motion>()?.Player as FigurePlayer)?.StandAnew();
                    play.Run(FaceTheSun());
                });
                break;
            case 1:
                camera.Show(seconds => WideLens.Over(250 + round * 70 + RoundTheGround * seconds));
                break;
            case 2:
                camera.Show(seconds => OfThePeople(turn * 50 + AlongThePeople * seconds), after: null);
                break;
            case 3 when play.HasFielders:
                var behind = GroundPlan.Bearing(default, captain.Place) + Cutaways.FromTheSide;
                camera.Show(
                    seconds => WideLens.Below(play.SeenPlace(captain.Body), behind + RoundTheGround * seconds),
                    change: () => captain.Script.PlayAnimation("waving"));
                break;
            case 4:
                camera.LookAt(bowler.Body, () => play.Run(WalkToHisMark()));
                break;
            default:
                // Where nobody fields, captain and keeper are not there to be seen.
                camera.LookAt(round % 2 == 0 || !play.HasFielders ? play.Striker : play.Keeper);
                break;
        }
    }

    /// <summary>The bowler polishes the ball with his face in the sun, and turns round unseen.</summary>
    private IEnumerator<Wait> FaceTheSun()
    {
        var (bowler, place) = (play.Bowler, play.Bowler.Place);
        do
        {
            bowler.Script.ShowAt(place, play.SunnySide.Z > 0 ? 0 : 180, 0);
            yield return 0;
        }
        while (camera.IsOn);
        bowler.Script.ShowAt(place, bowler.Body.Angles.Y, 0);
    }

    /// <summary>The bowler is seen on his way; play has him at his mark.</summary>
    private IEnumerator<Wait> WalkToHisMark()
    {
        var (bowler, mark) = (play.Bowler, play.Bowler.Place);
        bowler.Bystander.ComeFrom(mark + Vector3.UnitZ * WayToHisMark, mark, WalkingPace);
        do
        {
            bowler.Bystander.Go(mark, WalkingPace, mark);
            yield return 0;
        }
        while (camera.IsOn);
        bowler.Bystander.Reset();
        bowler.Script.ShowAt(mark, bowler.Body.Angles.Y, 0);
    }

    private static Shot OfThePeople(float bearing)
    {
        var eye = Vector3.UnitY * LensHeight;
        return new(eye, Aim.Angles(eye, GroundPlan.Direction(bearing) * PeoplesDistance + Vector3.UnitY * PeoplesHeight), PeoplesView);
    }
}
