namespace Game;

/// <summary>Play as a camera sees it: whoever films it looks on and changes nothing.</summary>
public interface IFilmedPlay
{
    /// <summary>How far the ball has got: one of <see cref="GroundAction"/>.</summary>
    int Stage { get; }

    bool UserBats { get; }

    /// <summary>The player bats and chose to see it from behind his batsman.</summary>
    bool IsBattingView { get; }

    bool IsRightHander { get; }

    /// <summary>On the left of the stumps, as he sees them.</summary>
    bool BowlsFromLeft { get; }

    // The ball.

    LiveBall Ball { get; }

    bool HasMetTheBat { get; }

    /// <summary>When it met the bat.</summary>
    float HitAt { get; }

    /// <summary>The keeper has it, or goes for it and will hold it.</summary>
    bool IsTheKeepers { get; }

    bool IsPastTheKeeper { get; }

    /// <summary>Somebody has it, and it brings nothing more, nor a signal of the umpire, who would be seen next.</summary>
    bool IsSafeInHand { get; }

    /// <summary>It flies over everybody's head.</summary>
    bool IsHigh { get; }

    /// <summary>It was hit into the air and has not come down yet.</summary>
    bool IsLofted { get; }

    /// <summary>It comes down in the stands, and nobody can get to it.</summary>
    bool IsLeaving { get; }

    /// <summary>Where a hit first comes down.</summary>
    Vector3 Landing { get; }

    bool IsOverTheRope { get; }

    bool IsOverTheBoards { get; }

    /// <summary>A batsman is out by a catch.</summary>
    bool IsCaught { get; }

    /// <summary>When the bails fell; -1 while they lie.</summary>
    float BailsFellAt { get; }

    /// <summary>Where the crowd throws a six back to.</summary>
    Vector3? ThrownBackTo { get; }

    // Who has it, and who gets it next.

    /// <summary>Whom a ball on its way comes to.</summary>
    Fielder? Next { get; }

    /// <summary>Who goes for the ball and may still get it: it has not passed him, or he could catch up with it.</summary>
    IEnumerable<SceneObject> Hopefuls { get; }

    /// <summary>Somebody goes for what is hit.</summary>
    bool HasFielders { get; }

    bool IsFielded { get; }

    /// <summary>Who has fielded it, also while his throw is on its way.</summary>
    SceneObject? Holder { get; }

    /// <summary>Who waits for the throw, at the striker's wicket or at the bowler's.</summary>
    SceneObject Receiver { get; }

    /// <summary>Where he waits for it.</summary>
    Vector3 ReceiversPlace { get; }

    /// <summary>Where somebody backs him up, if anybody does.</summary>
    Vector3? PlaceBehindReceiver { get; }

    // Everybody.

    SceneObject Striker { get; }

    SceneObject Partner { get; }

    SceneObject Keeper { get; }

    Fielder Bowler { get; }

    /// <summary>The one behind the bowler's stumps first.</summary>
    IReadOnlyList<SceneObject> Umpires { get; }

    /// <summary>The stumps at both ends, the striker's first.</summary>
    IReadOnlyList<SceneObject> Wickets { get; }

    /// <summary>Players and umpires.</summary>
    IEnumerable<SceneObject> Everybody { get; }

    bool IsAnybodyRunning { get; }

    /// <summary>What the striker runs to, if he does.</summary>
    SceneObject? StrikersGoal { get; }

    /// <summary>Where somebody is seen: whoever does nothing for play may be elsewhere in it.</summary>
    Vector3 SeenPlace(SceneObject person);

    /// <summary>Where all others are seen than who is at this place.</summary>
    List<Vector3> PeopleBeside(Vector3 place);

    /// <summary>Where the sun stands.</summary>
    Vector3 SunnySide { get; }
}
