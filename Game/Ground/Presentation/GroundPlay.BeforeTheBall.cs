namespace Game;

/// <summary>What is seen while the bowler goes back to his mark: he himself, another player at work, or the people in the stands.</summary>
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
            case 1: LookAt(batsmanTransform); break;
            case 2: faces = Run(FilmTheStands(turn)); break;
            case 3:
                captain.Script.PlayAnimation("waving");
                LookAt(captain.Body);
                break;
            case 4:
                LookAt(fielder10Transform);
                Run(WalkToHisMark());
                break;
            default: LookAt(wicketKeeperTransform); break;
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

    /// <param name="turn">Different people are seen each time.</param>
    private IEnumerator<Wait> FilmTheStands(int turn)
    {
        LeaveThePitch();
        ultraMotionCamera.FieldOfView = PeoplesPicture;
        var (until, bearing) = (Clock.Now + LookedAt, turn * 50f);
        while (Clock.Now < until && !IsPitchWanted && IsSomebodyLookedAt)
        {
            bearing += AlongThePeople * Clock.Delta;
            ultraMotionCamera.Owner.Position = Vector3.UnitY * OverTheLawn;
            ultraMotionCamera.Owner.LookAt(GroundPlan.Direction(bearing) * ToThePeople + Vector3.UnitY * PeoplesHeight);
            yield return 0;
        }
        if (IsSomebodyLookedAt)
        {
            BackToThePitch();
        }
    }
}
