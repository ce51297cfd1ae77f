namespace Game;

/// <summary>One way to film the ball once the delivery is over. It begins with a cut and goes on step by step.</summary>
internal abstract class FollowingShot
{
    /// <summary>Something has come before the camera: the shot has to begin anew.</summary>
    public virtual bool IsLost => false;

    /// <summary>Metres up to which everything is sharp; without them the lens finds the people by itself.</summary>
    public virtual float? Focus => null;

    public abstract void Cut(Subject subject);

    public abstract void Follow(Subject subject);
}
