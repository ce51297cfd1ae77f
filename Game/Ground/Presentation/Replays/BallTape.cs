namespace Game;

/// <summary>A ball as it was recorded while it was played. Its moments are in seconds of the tape, and -1 where nothing of that kind happened.</summary>
public sealed class BallTape(IEnumerable<SceneObject> things)
{
    private const float LongestSeconds = 30;

    private readonly Recording recording = new(things);
    private bool isOver;

    /// <summary>The bowler lets the ball go.</summary>
    public float Release { get; private set; } = -1;

    public float Pitch { get; private set; } = -1;

    /// <summary>The ball is seen to meet the bat.</summary>
    public float Contact { get; private set; } = -1;

    /// <summary>The ball comes to the rope, a catcher's hands, the pads or the stumps.</summary>
    public float Outcome { get; private set; } = -1;

    public float Bails { get; private set; } = -1;

    public float Seconds => recording.Seconds;

    /// <summary>The second that is on show.</summary>
    public float Now { get; private set; }

    private float Recorded => Clock.Now - recording.Began;

    public void Clear()
    {
        recording.Clear();
        Release = Pitch = Contact = Outcome = Bails = -1;
        isOver = false;
    }

    /// <param name="always">Something turns round in this step, and must not be missed.</param>
    public void Record(FilmedPlay play, bool always)
    {
        if (isOver || Recorded > LongestSeconds)
        {
            return;
        }
        recording.Add(always);
        var isOutcome = play is { IsOverTheRope: true } or { IsCaught: true } or { Ball.Status: BallStatus.Bowled or BallStatus.OnPads };
        Release = Release < 0 && play.Stage >= GroundAction.BeforeContact ? Recorded : Release;
        // A six ends among the spectators.
        Outcome = (Outcome < 0 && isOutcome) || play is { IsOverTheBoards: true, Ball.IsHeld: false } ? Recorded : Outcome;
    }

    /// <summary>What comes now is no part of the ball any more.</summary>
    public void End() => isOver = true;

    public void NotePitch() => Pitch = Recorded;

    public void NoteContact() => Contact = Recorded;

    public void NoteBails() => Bails = Recorded;

    /// <summary>Puts everything as it was then, and goes on from there.</summary>
    public void GoTo(float second)
    {
        Now = second;
        Show(second);
    }

    /// <summary>Puts everything as it was at another moment, to look at it.</summary>
    public void Show(float second) => recording.Show(second);

    /// <summary>Whether a moment has come in this step.</summary>
    public bool Passes(float moment) => Now >= moment && Now - Clock.Delta < moment;

    /// <summary>Hands everybody back to play.</summary>
    public void Stop() => recording.Stop();
}
