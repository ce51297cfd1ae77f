namespace Game;

/// <summary>Decides what is said of an event, if anything. It never touches a sound itself.</summary>
public interface ICommentator
{
    Remark? Pick(CueEvent told);
}

/// <summary>A line, by its clip's name, and how it comes to its turn.</summary>
public sealed record Remark(string Clip, RemarkTurn How = RemarkTurn.Next, Topic Topic = Topic.Other);

public enum RemarkTurn
{
    /// <summary>After the lines that wait already.</summary>
    Next,

    /// <summary>The present line fades out, the others are dropped.</summary>
    Interrupt,

    /// <summary>After the present line, the others are dropped: nothing else matters now.</summary>
    Flush,

    /// <summary>By a second voice, whatever the others say.</summary>
    Apart,
}

/// <summary>A remark on a stroke ends where one tells what became of it.</summary>
public enum Topic { Other, Stroke, Outcome }
