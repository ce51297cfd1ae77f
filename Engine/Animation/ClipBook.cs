namespace Engine;

/// <summary>Knows which clip each state plays and which state a changed parameter starts.</summary>
public abstract class ClipBook
{
    public abstract ClipFacts For(string state);

    public virtual string? Choose(Motion motion, string parameter) => null;

    /// <summary>Makes what poses one figure; without a body it only travels.</summary>
    public virtual IClipPlayer NewPlayer() => new TravelPlayer();
}
