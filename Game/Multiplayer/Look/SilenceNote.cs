namespace Game;

/// <summary>The other player of a room is not heard, and after so many seconds the room closes.</summary>
public sealed class SilenceNote : Widget
{
    /// <summary>Seconds without a word after which the player is told.</summary>
    private const double Quiet = 2.5;

    private readonly WaitNote note = new("");

    public SilenceNote()
    {
        Fill(note);
        On = false;
    }

    /// <summary>Called once in each step.</summary>
    public void Look()
    {
        if (MultiplayerManager.instance is { Link.Silence: > Quiet and var silence } room)
        {
            var left = (int)Math.Max(0, MP_InterruptsHandler.OneSilence - silence);
            note.Value = $"{room.OpponentName} is not heard. The room closes in {PlainNumber.Write(left)} seconds";
            On = true;
        }
        else
        {
            On = false;
        }
    }
}
