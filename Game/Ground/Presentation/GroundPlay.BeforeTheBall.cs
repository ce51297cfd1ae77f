namespace Game;

/// <summary>What is seen while the bowler goes back to his mark: he himself, another player at work, the people in the stands or the whole ground.</summary>
public abstract partial class GroundPlay
{
    /// <summary>How long it is seen, and every how manyth ball begins so.</summary>
    private const float LookedAt = 2.2f;
    private const int FewBalls = 2;

    /// <summary>Degrees from which who is about to play is seen beside his own look.</summary>
    private const float FromTheSide = 32;

    /// <summary>Metres from his mark from which the bowler walks there, and metres a second.</summary>
    private const float WayToHisMark = 3.6f, WalkingBack = 1.4f;

    /// <summary>Metres from the middle to the people, and above the ground of camera and people; degrees of their picture, and by which it goes along them in a second.</summary>
    private const float ToThePeople = 80, OverTheLawn = 7, PeoplesHeight = 5.5f, PeoplesPicture = 7, AlongThePeople = 1.1f;

    /// <summary>Degrees a second by which the picture of the whole ground goes round it.</summary>
    private const float RoundTheGround = 2.5f;

    /// <summary>The player wants to see the pitch at once.</summary>
    private static bool IsPitchWanted => Input.Touch is not null || Input.PressedKeys.Count > 0;

    /// <summary>The bowler waits for the end of it.</summary>
    private bool IsSomebodyLookedAt => ultraMotionCamera.Enabled;

    /// <summary>The player has nothing to do yet. Each picture comes again after all others.</summary>
    private void LookAround()
    {
        var (turn, ball) = Math.DivRem(BattingTeam.currentMatchBalls, FewBalls);
        if (!UserBats || PersonFields || ball != 1)
        {
            return;
        }
        var captain = Fielders[1];
        switch (turn % 6)
        {
            case 0:
                fielderScript[10].PlayAnimation("BallShining1");
                LookAt(fielder10Transform);
                Run(FaceTheSun());
                break;
            case 1: faces = Run(FilmTheGround(seconds => WideLens.Over(250 + turn / 6 * 70 + RoundTheGround * seconds))); break;
            case 2: faces = Run(Film(seconds => OfThePeople(turn * 50 + AlongThePeople * seconds))); break;
            case 3:
                captain.Script.PlayAnimation("waving");
                var behind = GroundPlan.Bearing(default, captain.Place) + FromTheSide;
                faces = Run(FilmTheGround(seconds => WideLens.Below(captain.Place, behind + RoundTheGround * seconds)));
                break;
            case 4:
                LookAt(fielder10Transform);
                Run(WalkToHisMark());
                break;
            default: LookAt(turn / 6 % 2 == 0 ? batsmanTransform : wicketKeeperTransform); break;
        }
    }

    private void LookAt(SceneObject man) => faces = Run(FilmFaces(0, isWicket: false, (man, LookedAt)));

    /// <summary>He polishes the ball with his face in the sun, and turns round unseen.</summary>
    private IEnumerator<Wait> FaceTheSun()
    {
        var (bowler, place) = (Fielders[10], fielder10Transform.Position);
        do
        {
            bowler.Script.ShowAt(place, SunnySide.Z > 0 ? 0 : 180, 0);
            yield return 0;
        }
        while (IsSomebodyLookedAt);
        bowler.Script.ShowAt(place, fielder10Transform.Angles.Y, 0);
    }

    /// <summary>He is seen on his way; play has him at his mark.</summary>
    private IEnumerator<Wait> WalkToHisMark()
    {
        var (bowler, mark) = (Fielders[10], fielder10Transform.Position);
        bowler.Bystander.ComeFrom(mark + Vector3.UnitZ * WayToHisMark, mark, WalkingBack);
        do
        {
            bowler.Bystander.Go(mark, WalkingBack, mark);
            yield return 0;
        }
        while (IsSomebodyLookedAt);
        bowler.Bystander.Reset();
        bowler.Script.ShowAt(mark, fielder10Transform.Angles.Y, 0);
    }

    private static Shot OfThePeople(float bearing)
    {
        var eye = Vector3.UnitY * OverTheLawn;
        return new(eye, Aim.Angles(eye, GroundPlan.Direction(bearing) * ToThePeople + Vector3.UnitY * PeoplesHeight), PeoplesPicture);
    }

    /// <summary>It begins a step later, as the picture of a face does, and has the umpires in it.</summary>
    private IEnumerator<Wait> FilmTheGround(Func<float, Shot> picture)
    {
        yield return 0;
        faces = Run(Film(picture));
        ShowUmpires(true);
    }

    /// <param name="picture">What is seen after so many seconds.</param>
    private IEnumerator<Wait> Film(Func<float, Shot> picture)
    {
        LeaveThePitch();
        var began = Clock.Now;
        while (Clock.Now < began + LookedAt && !IsPitchWanted && IsSomebodyLookedAt)
        {
            picture(Clock.Now - began).Take(ultraMotionCamera);
            yield return 0;
        }
        if (IsSomebodyLookedAt)
        {
            BackToThePitch();
        }
    }
}
