namespace Game;

/// <summary>Decides what is said of an event, if anything. It never touches a sound itself.</summary>
public interface ICommentator
{
    /// <param name="code">See <see cref="CueEvent"/>.</param>
    Remark? Pick(int code, int subType);
}

/// <summary>A line, by its clip's name, and how it comes to its turn.</summary>
public sealed record Remark(string Clip, Delivery How = Delivery.Next);

public enum Delivery
{
    /// <summary>After the lines that wait already.</summary>
    Next,

    /// <summary>The present line fades out, the others are dropped.</summary>
    Interrupt,

    /// <summary>The same, but quicker: nothing else matters now.</summary>
    Flush,

    /// <summary>By a second voice, whatever the others say.</summary>
    Apart,
}
