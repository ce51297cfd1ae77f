namespace Game;

/// <summary>What the match asks of the ground on which it is played. One without players plays the same match.</summary>
public interface IMatchGround
{
    /// <summary>What happened in the ball that is being scored.</summary>
    BallFacts Facts { get; }

    /// <summary>The ball's way, for the charts between overs.</summary>
    BallTrace Trace { get; }

    /// <summary>"left" or "right": the side from which the bowler runs in.</summary>
    string bowlerSide { get; }

    bool ballReleased { get; }

    bool isUmpireInAction { get; }

    /// <summary>The ball is a front-foot no-ball.</summary>
    bool getOverStepBall();

    /// <summary>The next ball, or the present one, is a free hit.</summary>
    bool getLineFreeHitBall();

    /// <summary>A saved match goes on with a free hit.</summary>
    bool lineFreeHit { set; }

    /// <summary>Direction of the struck ball in degrees.</summary>
    float ReturnAngle();

    /// <summary>Where the striker stood along the pitch when he was caught: above 0 he had not crossed.</summary>
    float GetStrikerZPos();

    /// <summary>Where the player has put his fielders; null for one of the known fields.</summary>
    Vector3[]? manualFieldPosition { get; set; }

    /// <summary>Null where an older match does not tell it.</summary>
    Learned? Learned { get; set; }

    /// <summary>The ground is shown until a ball is called.</summary>
    void StandBy();

    /// <summary>A scene moves its people as it likes: no ball goes on behind it.</summary>
    void Park();

    /// <summary>The bars stand on it.</summary>
    void ShowBarChart();

    /// <summary>Ends the scene before a ball and goes on to it.</summary>
    void showAnimation();

    /// <param name="batting">Who bats, "user" or "computer".</param>
    /// <param name="bowling">Who bowls.</param>
    void BowlNextBall(string batting, string bowling);

    void StartBowling();

    void ShowReplay();

    void SkipReplay();

    void NewInnings();

    void NewOver();

    void GameIsPaused(bool pause);
}
